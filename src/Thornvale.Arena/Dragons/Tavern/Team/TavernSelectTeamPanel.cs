using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.Settings;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Arena.Dragons;

/// <summary>The player chooses who goes on a mission, and sees whether the guest will be content.</summary>
public sealed class TavernSelectTeamPanel : SelectableModelBase, IChanges
{
    readonly DragonsTavernService _tavern;
    readonly Gamestate _gamestate;
    readonly BattleInput _input;
    readonly WindowStack _windows;
    readonly AnalyticsManager _analytics;
    readonly ApplicationNavigation _navigation;
    readonly SignalBus _signals;
    readonly TavernRequirementTexts _requirementTexts;
    readonly LocalizationManager _texts;
    readonly ButtonConfig _send = new() { Label = "tavern.adventure_window.send.button", Appearance = ButtonConfig.AppearanceType.PURCHASE };
    readonly List<int> _pickedTeam = [];
    string _autoFilled = DragonsTavernEvents.AutoFill.NO;

    public TavernSelectTeamPanel(InactiveTavernMissionData mission, DragonsTavernService tavern, GameConfig config, Gamestate gamestate,
        Func<TeamRules, HeroesSelector> createList, BattleInput input, WindowStack windows, AnalyticsManager analytics,
        ApplicationNavigation navigation, SignalBus signals, TavernRequirementTexts requirementTexts, LocalizationManager texts)
    {
        (_tavern, _gamestate, _input, _windows, _analytics, _navigation, _signals) = (tavern, gamestate, input, windows, analytics, navigation, signals);
        (_requirementTexts, _texts, Mission) = (requirementTexts, texts, mission);
        Requirements = new(mission.Config.Requirements, config.CreaturesConfig);
        List = createList(new()
        {
            Locks = [CapturingFeature.TAVERN_MISSION], Order = SettingsManager.HEROES_COLLECTION_FILTER,
            Source = (GamePreparationEvents.SortSource.TAVERN, GamePreparationEvents.FiltersSource.TAVERN),
        });
        List.OnChange += () => OnChange?.Invoke();
        BottomBar = new(ApplicationFeatures.DRAGONS, navigation, analytics,
            new CustomButton(SelectAutoHeroes, new() { Label = "tavern.adventure_window.auto_fill.button" }), new CustomButton(StartMission, _send, WarnIncomplete));
    }

    public event Action? OnChange;

    // What a lesson waits for.
    /// <summary>The window with all that the guest wants.</summary>
    public Action<object>? OnRequirementsShown { get; set; }
    public Action? OnHeroesAutoselected { get; set; }
    /// <summary>They are on their way.</summary>
    public Action? OnMissionStarted { get; set; }

    public InactiveTavernMissionData Mission { get; private set; }
    public TavernMissionRequirements Requirements { get; }
    public HeroesSelector List { get; }
    public CustomActionBottomBar BottomBar { get; }

    public int RequiredHeroesCount => Mission.Config.RequiredHeroesCount;
    public IReadOnlyList<Creature> SelectedHeroes => [.. _pickedTeam.Select(_gamestate.HeroCollection.GetItem).OfType<Creature>()];
    public bool TeamCompleted => _pickedTeam.Count == RequiredHeroesCount;
    public bool BonusEarned => TeamCompleted && Requirements.Fulfilled;

    /// <summary>A lesson speaks of what the guest wants.</summary>
    public bool HighlightRequirements { get; set { field = value; OnChange?.Invoke(); } }

    public override void Selected()
    {
        DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(Refresh));
        Refresh();
    }

    /// <summary>A tap on a card brings a hero in or sends him home.</summary>
    public void SelectHero(HeroChoice choice)
    {
        if (choice.Locks.Count > 0) return;
        if (!choice.IsChosen && TeamCompleted)
        {
            _input.Warn("tavern.adventure_window.team_already_selected.toast");
            return;
        }
        if (!_pickedTeam.Remove(choice.Hero.Id)) _pickedTeam.Add(choice.Hero.Id);
        if (_autoFilled == DragonsTavernEvents.AutoFill.YES) _autoFilled = DragonsTavernEvents.AutoFill.MIXED;
        Refresh();
    }

    public void DeselectHeroFromSlot(int slot)
    {
        if (slot >= _pickedTeam.Count) return;
        _pickedTeam.RemoveAt(slot);
        Refresh();
    }

    public Task ShowHero(Creature hero) => _input.ShowHero(hero, CreatureWindowLocation.HERO_COLLECTION);

    /// <summary>Who brings most of what is wanted, wherever he is.</summary>
    Task SelectAutoHeroes()
    {
        _autoFilled = DragonsTavernEvents.AutoFill.YES;
        List.ClearFilter(); // whoever is chosen must be seen
        _pickedTeam.Clear();
        _pickedTeam.AddRange(Requirements.GetMostAccurateTeam(_gamestate.HeroCollection.AllItems, RequiredHeroesCount).Select(hero => hero.Id));
        Refresh();
        OnHeroesAutoselected?.Invoke();
        return Task.CompletedTask;
    }

    /// <summary>Heroes may have gone, or left for another mission, meanwhile, and the pass may have been bought.</summary>
    void Refresh()
    {
        Mission = _tavern.GetMissions().OfType<InactiveTavernMissionData>().FirstOrDefault(mission => mission.Id == Mission.Id) ?? Mission;
        _pickedTeam.RemoveAll(id => _gamestate.HeroCollection.GetItem(id) is not { } hero || hero.LockedBy.Contains(CapturingFeature.TAVERN_MISSION));
        Requirements.Update(SelectedHeroes);
        _send.Enabled = TeamCompleted;
        BottomBar.NotifyChanges();
        List.SetupHeroInTeam(_pickedTeam);
    }

    void WarnIncomplete() => _input.Warn("tavern.adventure_window.select_team.toast", $"{RequiredHeroesCount - _pickedTeam.Count}");

    Task<Result> StartMission() => _navigation.GoBackAfter(Send, evenIfRefused: true);

    async Task<Result> Send()
    {
        var team = SelectedHeroes;
        _analytics.Send(_analytics.DragonsTavernEvents.TavernMissionStartEvent(Mission.Id, Mission.Config.Difficulty, Mission.Config.Duration,
            HeroTeamInfoHelper.GetHeroTeamLevelMap(_pickedTeam, _gamestate.HeroCollection), _autoFilled));
        _analytics.Send(_analytics.GamePreparationEvents.StorageHeroesUsed(team, GamePreparationEvents.SortSource.TAVERN));
        var result = await _tavern.StartTavernMission(Mission.Id, team.Select(hero => hero.Id));
        if (result is { Success: true, Data: true }) OnMissionStarted?.Invoke();
        else if (result.Success) _input.Warn("tavern.adventure_not_available.toast");
        return result;
    }

    public Task ShowRequirements()
    {
        var window = new GenericContentWindow(_windows)
        {
            Title = "tavern.requirements_window.header",
            Content = new DetailCard(Mission.TitleId)
            {
                Note = _texts.FormatAsScope(Requirements.TotalCurrentProgress, Requirements.TotalTargetProgress),
                Description = _texts.GetText("tavern.requirements_window.description"),
                Values = [.. Requirements.All.Select(requirement => new DetailValue(TavernRequirementTexts.NameOf(requirement.Type), Describe(requirement)))],
            },
            Option1 = ButtonConfigHelper.Ok("window.button.ok"),
        };
        var opened = _windows.Push(window);
        OnRequirementsShown?.Invoke(window);
        return opened;
    }

    string Describe(TavernMissionRequirement requirement) =>
        $"{string.Join(", ", requirement.Parameters.Select(parameter => Describe(requirement, parameter)))}   "
        + _texts.FormatAsScope(requirement.CurrentProgress, requirement.RequiredProgress);

    string Describe(TavernMissionRequirement requirement, TavernMissionRequirement.Progress parameter)
    {
        var text = _requirementTexts.Describe(requirement.Type, parameter);
        return parameter.Fulfilled ? text.ColorText(Palette.Positive) : text;
    }
}
