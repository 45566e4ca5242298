using Thornvale.Heroes.Sections;

namespace Thornvale.Heroes.Relics;

public sealed class HeroesRelicsPanelPresenter : PanelBase<HeroesRelicsPanel>
{
    [SceneField] HeroStage _hero = null!;
    [SceneField] ActionButton _changeHero = null!;
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] HeroRelicComponent _equipped = null!;
    [SceneField] SceneObject _choose = null!, _details = null!;
    [SceneField] RelicInfo _selected = null!;
    [SceneField] LongPressButton _selectedButton = null!;
    [SceneField] Wearer _wearer = null!;
    [SceneField] ListHeader _header = null!;
    [SceneField] DropdownPresenter _sort = null!;
    [SceneField] SceneObject _empty = null!;
    [SceneField] ItemSectionList _list = null!;
    [Inject] LocalizationManager _texts = null!;

    public override void Initialize()
    {
        base.Initialize();
        RegisterPresenter(model => model.WebContent, _help);
    }

    protected override void BindModel()
    {
        DisposeOnUnbind(_changeHero.Subscribe(Model.SwitchToHeroSelection));
        DisposeOnUnbind(_header.Filter.Subscribe(Model.OpenFilterWindow));
        DisposeOnUnbind(_equipped.Button.Subscribe(Model.SelectEquippedRelic));
        DisposeOnUnbind(_equipped.Button.SubscribeLongPress(() =>
        {
            if (Model.EquippedRelic is { } relic) Model.OpenRelicDetailsWindow(relic.CollectionId);
        }));
        DisposeOnUnbind(_selectedButton.Subscribe(() => Model.OpenRelicDetailsWindow(Model.SelectedRelicId)));
        DisposeOnUnbind(_selectedButton.SubscribeLongPress(() => Model.OpenRelicDetailsWindow(Model.SelectedRelicId)));
        _sort.Setup("", [.. RelicSorter.Labels.Select((label, sort) =>
            new DropdownChoice(label, () => Model.SortOptionChanged((SortRelicBy)sort)))], (int)Model.SortingOption);
        (_list.Clicked, _list.LongPressed, _list.TitleClicked) = (Model.SelectRelicAction, Model.OpenRelicDetailsWindow, Model.Fold);
        Follow(Model, Refresh);
    }

    protected override void UnbindModel() => _hero.CleanUp();

    void Refresh()
    {
        if (Model.Hero is not { } hero) return;
        _hero.Setup(hero);
        _equipped.Setup(Model.EquippedRelic, Model.CanEquipRelic);
        _choose.SetActive(Model.SelectedRelic == null);
        _details.SetActive(Model.SelectedRelic != null);
        if (Model.SelectedRelic is { } relic) ShowDetails(relic);
        _header.SetCount(_texts.FormatAsScope(Model.Count, Model.Capacity));
        _header.Filter.On = Model.AreFiltersEnabled;
        _empty.SetActive(Model.Sections.Count == 0);
        _list.Show(Model.Sections);
    }

    void ShowDetails(RelicData relic)
    {
        _selected.Setup(relic);
        _wearer.Setup(relic.UsedBy == Model.HeroId ? null : Model.GetHero(relic.UsedBy));
    }
}

/// <summary>The hero's own relic, or why he has none.</summary>
public sealed class HeroRelicComponent : Component
{
    [SceneField] LongPressButton _button = null!;
    [SceneField] RelicInfo _relicInfo = null!;
    [SceneField] SceneObject _emptySection = null!, _lockIcon = null!;
    [SceneField] LocalizableText _emptySlotDescription = null!;

    public LongPressButton Button => _button;

    public void Setup(RelicData? relic, bool canEquip)
    {
        _relicInfo.Object.SetActive(relic != null);
        _emptySection.SetActive(relic == null);
        _lockIcon.SetActive(!canEquip);
        _emptySlotDescription.IDS = canEquip ? "hero.relics.no_relic_assigned.label" : "hero.relics.hero_too_weak.label";
        if (relic is { } worn) _relicInfo.Setup(worn);
    }
}
