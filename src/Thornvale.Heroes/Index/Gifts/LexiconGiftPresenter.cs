using static Thornvale.Heroes.Index.LexiconService;

namespace Thornvale.Heroes.Index.Gifts;

/// <summary>What a find brings, with the button that claims it.</summary>
public sealed class LexiconGiftPresenter : Component
{
    [SceneField] ItemIcon _item = null!;
    [SceneField] ActionButton _claim = null!;
    [SceneField] SceneObject _claimed = null!;
    LexiconGift? _gift;

    protected override void Awake()
    {
        _item.Clicked = () => _gift?.ShowItem() ?? Task.CompletedTask;
        _claim.Subscribe(() => _gift!.Click());
    }

    /// <param name="gift">Nothing leaves the place empty.</param>
    public void Setup(LexiconGift? gift)
    {
        _gift = gift;
        Object.SetActive(gift != null);
        if (gift == null) return;
        _item.Setup(gift.Item);
        _claimed.SetActive(gift.State == RewardState.CLAIMED);
        _claim.Object.SetActive(gift.State != RewardState.CLAIMED);
        _claim.Off = gift.State == RewardState.WAITING;
    }
}
