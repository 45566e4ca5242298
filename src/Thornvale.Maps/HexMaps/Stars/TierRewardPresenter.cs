namespace Thornvale.Maps.HexMaps.Stars;

/// <summary>A chest on the bar of stars. One that is ready glows until it is opened.</summary>
public sealed class TierRewardPresenter : Component, IClickable
{
    [SceneField] Image _icon = null!, _glow = null!;
    [SceneField] SceneObject _claimedMark = null!, _dot = null!;
    [SceneField] ParticleEmitter _burst = null!;
    [SceneField] Sprite _closed = null!, _opened = null!;
    StarsRewardsPanel.Chest? _shown;
    Tween? _pulse;

    public Button Button => Object.Get<Button>()!;

    public void Refresh(StarsRewardsPanel.Chest chest)
    {
        if (chest == _shown) return;
        if (chest.Claimed && _shown is { Claimed: false } && _shown.Stars == chest.Stars) _burst.Play();
        _shown = chest;
        _icon.Sprite = chest.Claimed ? _opened : _closed;
        _icon.Grey = !chest.Ready;
        _claimedMark.SetActive(chest.Claimed);
        var waits = chest is { Ready: true, Claimed: false };
        _glow.Object.SetActive(waits);
        _dot.SetActive(waits);
        _pulse?.Kill();
        _icon.Rect.Scale = new(1);
        if (waits) _pulse = _icon.Rect.ScaleTo(.85f, .8f).Loops(-1, LoopKind.Yoyo);
    }

    protected override void OnDisable()
    {
        _pulse?.Kill();
        _shown = null;
    }
}
