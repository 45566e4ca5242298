using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Battle;

namespace Thornvale.Client.Ui.Teams;

/// <summary>The team above, all heroes below: a tap brings one in or sends him home.</summary>
public sealed class HeroesEditPanelPresenter : TeamEditPanelPresenter<HeroesEditPanel>
{
    [SceneField] SceneObject _colors = null!;
    [SceneField] Template _card = null!, _color = null!;
    [SceneField] LocalizableText _team = null!;
    [SceneField] Text _power = null!;
    [SceneField] LeaderSkillDescriptionLabel _leaderSkill = null!;
    [SceneField] List<TeamHeroSlot> _slots = null!;
    [SceneField] RecycledGrid _list = null!;
    [SceneField] DropdownPresenter _sort = null!;
    [SceneField] SignButton _filter = null!;
    [SceneField] SceneObject _filterOnMark = null!;
    [SceneField] StorageButton _storage = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] HeroLocks _locks = null!;
    readonly Dictionary<TileColor, ColorToggle> _toggles = [];

    public override void Initialize()
    {
        base.Initialize();
        _list.SetViews<GridCollectionHeroCard, HeroChoice>(_card, ShowHero);
        foreach (var color in (TileColor[])[TileColor.RED, TileColor.GREEN, TileColor.BLUE, TileColor.YELLOW, TileColor.PURPLE])
        {
            var toggle = _toggles[color] = _color.Instantiate<ColorToggle>(_colors);
            toggle.TileColor = color;
            toggle.Subscribe(() => Model.List.ToggleColor(color));
        }
    }

    protected override void BindModel()
    {
        _team.SetParameters([_texts.FormatAsRawNumber(Model.Number)]);
        foreach (var (slot, hero) in _slots.Index())
        {
            hero.Clicked = () => Model.Team.SelectHero(slot);
            hero.LeaderClicked = () => Model.Team.SelectLeader(slot);
            hero.LongPressed = shown => Model.ShowHero(shown).Forget();
        }
        _sort.Setup("", [.. HeroesSorter.Labels.Select((label, sort) => new DropdownChoice(label, () => Model.List.SortBy((SortHeroesBy)sort)))], (int)Model.List.Sort);
        DisposeOnUnbind(_filter.Subscribe(Model.List.OpenFiltersWindow));
        DisposeOnUnbind(_storage.Subscribe(Model.List.ToggleStorage));
        base.BindModel();
    }

    protected override void Refresh()
    {
        var team = Model.Team;
        foreach (var (slot, hero) in _slots.Index())
        {
            hero.Object.SetActive(slot < team.Heroes.Count);
            if (slot < team.Heroes.Count) hero.SetupForEdit(team.Heroes[slot], isLeader: slot == team.LeaderSlot, isTarget: slot == team.SelectIndex);
        }
        _leaderSkill.Setup(team.GetLeader());
        _power.Value = _texts.FormatAsNumber(team.GetTeamPower());
        CanSave = !team.IsEmpty;
        _filterOnMark.SetActive(Model.List.FilterEnabled);
        _storage.Setup(Model.List.Storage);
        foreach (var (color, toggle) in _toggles) toggle.Selected = Model.List.Colors.Contains(color);
        _list.SetContent([.. Model.List.FilteredHeroes], choice => choice.Hero.Id);
    }

    void ShowHero(GridCollectionHeroCard card, HeroChoice choice)
    {
        card.Setup(choice.Hero);
        card.Card.State = choice.IsChosen ? CardState.Taken : CardState.Normal;
        card.LockedCard.Setup(choice.Locks, reason => _locks.Explain(reason).Forget());
        card.Clicked = Model.Team.HeroChosen;
        card.LongPressed = _ => Model.ShowHero(choice.Hero).Forget();
    }
}
