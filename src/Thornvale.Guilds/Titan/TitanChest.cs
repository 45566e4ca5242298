namespace Thornvale.Guilds;

public sealed class TitanChest : Component
{
    [SceneField] Image _chest = null!;
    [SceneField] SceneObject _tick = null!;
    [Inject] IAssets _assets = null!;
    (int Tier, bool IsReached)? _shown;

    public void Setup(float place, int tier, bool isReached)
    {
        (Rect.AnchorMin, Rect.AnchorMax) = (new(place, .5f), new(place, .5f));
        _chest.Sprite = _assets.Get<Sprite>(TitanRewards.GetPicture(tier));
        _tick.SetActive(isReached);
        if (isReached && _shown == (tier, false)) _chest.Rect.Punch(new(0, 30), .5f);
        _shown = (tier, isReached);
    }
}
