using SkiaSharp;
using Thornvale.Heroes.Index.Catalogue;

namespace Thornvale.Heroes.Index.Factions;

/// <summary>The banner of a faction, with one of its heroes, or the shadow of one as long as the player has met nobody. Banners rise along the diagonal.</summary>
public sealed class HeroesFactionIconPresenter2 : Component
{
    const float Rise = .25f, Later = .05f;
    static readonly SKColor Shadow = new(0xff240e04);

    [SceneField] Button _button = null!;
    [SceneField] ImageFromBundle2 _banner = null!;
    [SceneField] PrefabFromBundle _figure = null!;
    [SceneField] CanvasGroup _figureGroup = null!;
    [SceneField] SceneObject _faction = null!, _label = null!, _locked = null!;
    [SceneField] CanvasGroup _group = null!;
    [SceneField] RectTransform _content = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] Text _counter = null!;
    [SceneField] DotNotificationComponent _news = null!;
    [Inject] LocalizationManager _texts = null!;
    Action? _clicked;
    bool _isMet;

    protected override void Awake()
    {
        _button.Subscribe(() => _clicked?.Invoke());
        _figure.OnReady += Shade;
    }

    public void Setup(HeroesFactionIcon icon, Action clicked)
    {
        _clicked = clicked;
        _faction.SetActive(icon.Faction != null);
        _locked.SetActive(icon.Faction == null);
        _label.SetActive(!icon.IsTeaser);
        _news.Setup(icon.Faction is { HasNewHeroes: true } && !icon.IsTeaser);
        if (icon.Faction is not { } faction) return;
        _banner.Setup(AssetPaths.FactionIcon(faction.Faction, small: false, icon.IsTeaser));
        _name.IDS = LocalizationHelper.CreatureFactionName(faction.Faction);
        _counter.Value = _texts.FormatAsScope(faction.Counter.Current, faction.Counter.Max);
        _counter.Color = PaperInk.Of(faction.Counter);
        _isMet = faction.Counter.Current > 0;
        if (icon.IsTeaser || faction.Heroes.Count == 0) _figure.CleanUp();
        else _figure.Show(faction.Heroes.OrderByDescending(hero => hero.Unlocked).First().Config.AppearanceId);
        Shade();
    }

    /// <summary>Of strangers only the shadow is printed.</summary>
    void Shade()
    {
        _figureGroup.Alpha = _isMet ? 1 : .4f;
        if (_isMet) _figure.Figure?.Material.Clear();
        else _figure.Figure?.Material.SetColor("_Color", Shadow);
    }

    public void Appear(int index)
    {
        var delay = (index / HeroesIndexFactionsListPanel2.Columns + index % HeroesIndexFactionsListPanel2.Columns) * Later;
        _group.FadeTo(1, Rise).From(0).Delay(delay);
        _content.MoveTo(default, Rise).From(new(0, -40)).Ease(Eases.OutCubic).Delay(delay);
    }
}
