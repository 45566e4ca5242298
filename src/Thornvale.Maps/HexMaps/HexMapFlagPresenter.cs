namespace Thornvale.Maps.HexMaps;

/// <summary>Where the player stands on the map: as the hero of his portrait, or else the strongest of those who fought last.</summary>
public sealed class HexMapFlagPresenter : Component
{
    [SceneField] PrefabFromBundle _hero = null!;
    [Inject] Gamestate _gamestate = null!;
    [Inject] AssetBundleMap _bundles = null!;
    string _shown = "";
    Tween? _hops;

    protected override void OnEnable()
    {
        var avatar = _gamestate.SpecialItems.FindByAvatarId(_gamestate.Commander.AvatarId);
        var portrait = avatar == null ? "" : PlayerIconPresenter.FigureName(avatar);
        var look = _bundles.HasPrefab(portrait) ? portrait : _gamestate.HeroCollection.UsedLast.FirstOrDefault()?.AppearanceId;
        if (look == null || look == _shown || _bundles.GetBundlePrefab(look) is not { } bundle) return;
        _shown = look;
        _hero.Setup(bundle, look);
    }

    /// <summary>Drops onto the map from above.</summary>
    public void Land()
    {
        _hops?.Kill();
        _hops = _hero.Rect.MoveYTo(0, .3f).From(1000).Ease(Eases.InQuad).Delay(.2f);
    }

    /// <summary>Hops along, turned to where it goes.</summary>
    public void Walk(bool left, float seconds)
    {
        _hops?.Kill();
        _hero.Rect.Scale = new(left ? -MathF.Abs(_hero.Rect.Scale.X) : MathF.Abs(_hero.Rect.Scale.X), _hero.Rect.Scale.Y);
        _hero.Rect.AnchoredPosition = default;
        _hops = _hero.Rect.MoveYTo(16, .1f).Loops(2 * (int)(seconds / .2f), LoopKind.Yoyo);
    }
}
