namespace Thornvale.Heroes.Index.Catalogue;

/// <summary>A relic in the book, a printed shadow until the player has found it.</summary>
public sealed class RelicsIndexCardItemPresenter : CatalogueCard<RelicState>
{
    [SceneField] Button _button = null!;
    [SceneField] ItemIcon _icon = null!;
    [SceneField] ImageFromBundle2 _shadow = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] SceneObject _missing = null!;
    [SceneField] DotNotificationComponent _news = null!;
    [Inject] ItemLooks _looks = null!;
    Action? _clicked;

    protected override void Awake() => _button.Subscribe(() => _clicked?.Invoke());

    public override void Setup(RelicState relic, Action<RelicState> clicked)
    {
        _clicked = () => clicked(relic);
        _icon.Object.SetActive(relic.Unlocked);
        _missing.SetActive(!relic.Unlocked);
        if (relic.Unlocked) _icon.Setup(_looks.Of(relic.Id));
        else _shadow.Setup(AssetPaths.RelicIcon(relic.Config.Icon));
        _name.IDS = LocalizationHelper.RelicName(relic.Config.Name);
        _news.Setup(relic.IsNew);
    }
}
