namespace Thornvale.Heroes.Index.Details;

/// <summary>A small portrait of somebody who is a click away.</summary>
public sealed class HeroesTopBarIconPresenter : Component
{
    [SceneField] Button _button = null!;
    [SceneField] Image _ground = null!, _frame = null!;
    [SceneField] ImageFromBundle2 _portrait = null!;
    [SceneField] SceneObject _halo = null!, _missing = null!;
    [SceneField] DotNotificationComponent _news = null!;
    /// <summary>One for each tile colour, and one for each rarity.</summary>
    [SceneField] Sprite[] _grounds = [], _frames = [];
    Action? _clicked;

    protected override void Awake() => _button.Subscribe(() => _clicked?.Invoke());

    public void Setup(HeroState hero, bool selected, Action clicked)
    {
        _clicked = clicked;
        _ground.Sprite = _grounds.For(hero.Config.Color);
        _frame.Sprite = _frames.For(hero.Config.Rarity);
        _portrait.Setup(AssetPaths.AvatarIcon(hero.Config.AppearanceId));
        _halo.SetActive(selected);
        _missing.SetActive(!hero.Unlocked);
        _news.Setup(hero.IsNew && !selected);
    }
}
