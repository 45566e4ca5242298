using Thornvale.Client.Contracts.Heroes;
using Thornvale.Client.Services.Heroes;
using Thornvale.Heroes.Details;
using Thornvale.Heroes.Relics;
using Thornvale.Heroes.Sections;

namespace Thornvale.Heroes;

public sealed class ChangeHeroPanelPresenter : PanelBase<ChangeHeroPanel>
{
    [SceneField] HeroStage _hero = null!;
    [SceneField] HeroEquipmentPresenter _equipment = null!;
    [SceneField] HeroRelicComponent _relic = null!;
    [SceneField] TotalStatsPresenter _totalStats = null!;
    [SceneField] SceneObject _statsPanel = null!;
    [SceneField] ActionButton _changeHero = null!;
    [SceneField] ListHeader _header = null!;
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] DropdownPresenter _sort = null!;
    [SceneField] RecycledGrid _list = null!;
    [SceneField] Template _card = null!;

    public override void Initialize()
    {
        base.Initialize();
        RegisterPresenter(model => model.WebContent, _help);
        _list.SetViews<GridCollectionHeroCard, Creature>(_card, (card, hero) =>
        {
            card.Setup(hero);
            card.LockedIcons.Setup(hero);
            card.Card.State = hero.Id == Model.HeroId ? CardState.Selected : CardState.Normal;
            card.Clicked = Model.SelectHero;
            card.LongPressed = id => Model.ShowDetailsWindow(id).Forget();
        });
    }

    protected override void BindModel()
    {
        _sort.Setup("", [.. HeroesSorter.Labels.Select((label, sort) =>
            new DropdownChoice(label, () => Model.HeroesSortedByChangedAction((SortHeroesBy)sort)))], (int)Model.Sort);
        DisposeOnUnbind(_changeHero.Subscribe(Model.GoBack));
        DisposeOnUnbind(_header.Filter.Subscribe(Model.OpenFiltersWindow));
        DisposeOnUnbind(_relic.Button.Subscribe(() => Model.Leave(Model.HeroRelic?.CollectionId ?? -1)));
        _equipment.Clicked = gear => Model.Leave(gear);
        Model.OnFilterChange += _list.ShowFirst;
        Follow(Model, Refresh);
    }

    protected override void UnbindModel()
    {
        Model.OnFilterChange -= _list.ShowFirst;
        _hero.CleanUp();
    }

    void Refresh()
    {
        if (Model.Hero is not { } hero) return;
        bool forRelic = Model.From == ChangeHeroPanelSource.RELIC;
        _hero.Setup(hero);
        _equipment.Object.SetActive(!forRelic);
        _equipment.Setup(hero.Equipment, allowPlusIcon: false);
        _relic.Object.SetActive(forRelic);
        _relic.Setup(Model.HeroRelic, Model.CanEquipRelic);
        _statsPanel.SetActive(!forRelic);
        _totalStats.Setup(hero, prediction: null);
        _header.Filter.On = Model.IsAnyFilterActive;
        _list.SetContent(Model.FilteredHeroes, listed => listed.Id);
    }
}
