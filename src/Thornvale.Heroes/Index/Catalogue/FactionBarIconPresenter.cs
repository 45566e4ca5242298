namespace Thornvale.Heroes.Index.Catalogue;

/// <summary>The tab of a chapter.</summary>
public sealed class FactionBarIconPresenter : Component
{
    [SceneField] Button _button = null!;
    [SceneField] Image _image = null!;
    [SceneField] ImageFromBundle2 _icon = null!;
    [SceneField] DotNotificationComponent _news = null!;
    Action? _clicked;

    public Sprite Ground { set => _image.Sprite = value; }

    protected override void Awake() => _button.Subscribe(() => _clicked?.Invoke());

    public void Setup(FactionState faction, Action<CreatureFaction> clicked)
    {
        _clicked = () => clicked(faction.Faction);
        _icon.Setup(AssetPaths.FactionIcon(faction.Faction, small: true));
        _news.Setup(faction.HasNewHeroes);
    }
}
