namespace Thornvale.Guilds.War;

/// <summary>A kind of chests, and what may be in them.</summary>
public sealed class ChestContents : Component
{
    [SceneField] Image _picture = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] PrizeList _prizes = null!;
    [Inject] IAssets _assets = null!;

    /// <param name="name">A key.</param>
    public void Setup(string picture, string name, IReadOnlyList<RewardItem> prizes, Action<RewardItem> clicked)
    {
        _picture.Sprite = _assets.Get<Sprite>(picture);
        _name.IDS = name;
        _prizes.SetPrizeList(prizes, clicked);
    }
}
