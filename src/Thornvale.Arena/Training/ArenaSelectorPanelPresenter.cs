using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Arena.Training;

/// <summary>The yard above, with whoever is to train there, and all heroes below.</summary>
public sealed class ArenaSelectorPanelPresenter : PanelBase<ArenaSelectorPanel>
{
    [SceneField] Figure _hero = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] RecycledGrid _list = null!;
    [SceneField] Template _card = null!;
    [SceneField] DropdownPresenter _sort = null!;
    [SceneField] SignButton _filter = null!;
    [SceneField] SceneObject _filterOnMark = null!;
    [SceneField] StorageButton _storage = null!;
    [Inject] IAssets _assets = null!;
    [Inject] HeroLocks _locks = null!;

    public override void Initialize() => _list.SetViews<GridCollectionHeroCard, HeroChoice>(_card, ShowHero);

    protected override void BindModel()
    {
        _sort.Setup("", [.. HeroesSorter.Labels.Select((label, sort) => new DropdownChoice(label, () => Model.List.SortBy((SortHeroesBy)sort)))], (int)Model.List.Sort);
        DisposeOnUnbind(_filter.Subscribe(Model.List.OpenFiltersWindow));
        DisposeOnUnbind(_storage.Subscribe(Model.List.ToggleStorage));
        Model.OnChange += Refresh;
        Refresh();
    }

    protected override void UnbindModel() => Model.OnChange -= Refresh;

    void Refresh()
    {
        var hero = Model.CurrentHero;
        _hero.Data = hero != null && _assets.Has(typeof(FigureData), hero.AppearanceId) ? _assets.Get<FigureData>(hero.AppearanceId) : null;
        _hero.Play("idle", loop: true);
        _name.IDS = hero == null ? "arena.slot.free" : LocalizationHelper.CreatureName(hero.CreatureConfigId);
        _filterOnMark.SetActive(Model.List.FilterEnabled);
        _storage.Setup(Model.List.Storage);
        _list.SetContent([.. Model.List.FilteredHeroes], choice => choice.Hero.Id);
    }

    void ShowHero(GridCollectionHeroCard card, HeroChoice choice)
    {
        card.Setup(choice.Hero);
        card.Card.State = choice.IsChosen ? CardState.Selected : CardState.Normal;
        card.LockedCard.Setup(choice.Locks, reason => _locks.Explain(reason).Forget());
        card.Clicked = _ => Model.HeroCardSelected(choice);
        card.LongPressed = _ => Model.ShowHero(choice.Hero).Forget();
    }
}
