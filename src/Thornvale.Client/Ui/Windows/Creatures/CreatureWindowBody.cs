using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Switches;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

/// <summary>What stands in a creature's window: who he is, what he has left, his gear, and tabs with numbers, skills and effects.</summary>
public sealed class CreatureWindowBody : Component
{
    const int StarPlaces = 6;

    [SceneField] HeroCard _card = null!;
    [SceneField] ImageFromBundle2 _picture = null!;
    [SceneField] ItemIcon _relic = null!;
    [SceneField] LocalizableText _name = null!, _rarity = null!, _class = null!, _faction = null!;
    [SceneField] Text _rarityText = null!;
    [SceneField] ImageFromBundle2 _classIcon = null!, _factionIcon = null!;
    [SceneField] SceneObject _vitality = null!, _shieldGroup = null!, _dead = null!, _equipment = null!, _empty = null!;
    [SceneField] ChangePreviewBarPresenter _health = null!, _shield = null!, _mana = null!;
    [SceneField] ItemIcon[] _gear = [];
    [SceneField] SceneObject[] _emptySlots = [];
    /// <summary>In the order of <see cref="CreatureWindow.Tab"/>.</summary>
    [SceneField] TabBarButton[] _tabs = [];
    [SceneField] SceneObject _tabBar = null!;
    [SceneField] ScrollView _scroll = null!;
    [SceneField] RectTransform _rows = null!;
    [SceneField] Template _stat = null!, _skill = null!, _status = null!;
    /// <summary>One for each tile colour.</summary>
    [SceneField] Sprite[] _healthBars = [];
    [Inject] LocalizationManager _localizationManager = null!;
    [Inject] ItemLooks _looks = null!;
    [Inject] DetailCards _cards = null!;
    [Inject(Optional = true)] ActiveFeaturesService? _activeFeaturesService = null;
    CreatureWindow _model = null!;

    protected override void Awake()
    {
        _relic.Clicked = () => _model.RelicClicked(_cards.Of(_model.Details.Relic!.Value));
        foreach (var (index, tab) in _tabs.Index()) tab.Subscribe(() => _model.PressTabButton((CreatureWindow.Tab)index));
        foreach (var (index, icon) in _gear.Index())
            icon.Clicked = () =>
            {
                _model.GearClicked(_model.Equipment[index]);
                return Task.CompletedTask;
            };
    }

    public void Show(CreatureWindow model)
    {
        _model = model;
        Show(model.Details);
        Show(model.Vitality, model.Details.Color);
        _equipment.SetActive(model.Equipment.Count > 0);
        foreach (var (index, gear) in model.Equipment.Index())
        {
            _gear[index].Object.SetActive(gear != null);
            _emptySlots[index].SetActive(gear == null);
            if (gear != null) _gear[index].Setup(gear);
        }
        ShowTab();
    }

    void Show(CreatureDetails who)
    {
        _picture.Setup(AssetPaths.Avatar(who.AppearanceId));
        (_card.TileColor, _card.Rarity, _card.Level) = (who.Color, who.Rarity, who.Level);
        (_card.Stars, _card.Awakened, _card.StarPlaces) = (who.Ascension, who.Awakening, StarPlaces);
        _card.BloodStars = _activeFeaturesService?.IsFeatureActive(Features.HERO_SKILL_TREE) == true ? who.BloodStars : 0;
        _card.State = who.IsDead ? CardState.Off : CardState.Normal;
        _dead.SetActive(who.IsDead);
        _name.IDS = who.Name;
        _rarity.IDS = _localizationManager.SaidOf(who.Name, LocalizationHelper.Rarity(who.Rarity));
        _rarityText.Color = RarityColorSet.GetColor(who.Rarity);
        Show(_class, _classIcon, who.Class != CreatureClass.UNDEFINED,
            _localizationManager.SaidOf(who.Name, LocalizationHelper.CreatureClass(who.Class)), "class_" + who.Class.ToString().ToLowerInvariant());
        Show(_faction, _factionIcon, who.Faction != CreatureFaction.UNDEFINED,
            LocalizationHelper.CreatureFactionName(who.Faction), AssetPaths.FactionIcon(who.Faction, small: true));
        _relic.Object.SetActive(who.Relic != null);
        if (who.Relic is { } relic) _relic.Setup(_looks.OfRelic(relic.Config.RelicId, relic.Level));
    }

    static void Show(LocalizableText text, ImageFromBundle2 icon, bool shown, string ids, string picture)
    {
        text.Object.Parent!.SetActive(shown);
        if (!shown) return;
        text.IDS = ids;
        icon.Setup(picture);
    }

    void Show(CreatureVitality? left, TileColor color)
    {
        _vitality.SetActive(left != null);
        if (left == null) return;
        _health.Normal = _healthBars.For(color);
        Show(_health, left.Health, left.MaxHealth);
        Show(_shield, left.Shield, left.MaxShield);
        Show(_mana, left.Mana, CreatureVitality.MaxMana);
        _shieldGroup.SetActive(left.MaxShield > 0);
    }

    void Show(ChangePreviewBarPresenter bar, int value, int most)
    {
        bar.Reset(most > 0 ? (float)value / most : 0);
        bar.Label = _localizationManager.FormatAsScope(value, most);
    }

    public void ShowTab()
    {
        var tabs = _model.Tabs.ToList();
        _tabBar.SetActive(tabs.Count > 1);
        foreach (var (index, tab) in _tabs.Index())
        {
            tab.Object.SetActive(tabs.Contains((CreatureWindow.Tab)index));
            tab.Setup(index == (int)_model.ActiveTab);
        }
        foreach (var row in _rows.Object.Children.ToArray()) row.Destroy();
        switch (_model.ActiveTab)
        {
            case CreatureWindow.Tab.STATS:
                foreach (var stat in _model.Stats) _stat.Instantiate<CreatureStatRow>(_rows.Object).Setup(stat);
                break;
            case CreatureWindow.Tab.SKILLS:
                foreach (var skill in _model.Skills) _skill.Instantiate<CreatureSkillRow>(_rows.Object).Setup(skill);
                break;
            default:
                foreach (var status in _model.Statuses ?? []) _status.Instantiate<CreatureStatusRow>(_rows.Object).Setup(status);
                break;
        }
        _empty.SetActive(_rows.Object.Children.Count == 0);
        _scroll.NormalizedPosition = new(0, 1);
    }
}
