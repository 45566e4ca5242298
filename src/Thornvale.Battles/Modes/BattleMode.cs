using Thornvale.Battles.Outcome;
using Thornvale.Battles.Statistics;
using Thornvale.Battles.Summary;
using Thornvale.Battles.Teams;
using Thornvale.Client.Contracts.Heroes;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Battles.Modes;

/// <summary>
/// Leads the player through one kind of battle: team, fight, result, summary, and back to where he came from or into the next fight. It shows one screen for
/// each stage, keeps the battle while he looks at something else, and forgets it when he leaves for good.
/// </summary>
/// <param name="feature">The name under which the mode is opened.</param>
public abstract partial class BattleMode(string feature, BattleType battleType, BattleModeServices services) : NavigationElementBase, INavigationElementOptions,
    INavigationElementStageDetails, ITeamOwner
{
    /// <summary>The player is in this mode. Whatever ends after he has left shows him nothing.</summary>
    bool _isHere;

    protected BattleModeServices Services => services;

    public string Feature => feature;
    public BattleType BattleType => battleType;
    public BattleStage Stage { get; private set; }

    /// <summary>The battle that the player has opened.</summary>
    public BattleRun? Run { get; private set; }

    /// <summary>Nobody leaves a fight through a side door.</summary>
    public bool CanNavigateAnywhere => Stage is not (BattleStage.LOAD_BATTLE or BattleStage.BATTLE or BattleStage.SPEED_BATTLES);

    public bool IsTeamSelection => Stage is BattleStage.TEAM_SELECTION or BattleStage.HEROES_EDIT or BattleStage.DRAGON_EDIT or BattleStage.BOOSTERS_EDIT;

    /// <summary>The currencies that matter while the player prepares.</summary>
    protected virtual Currency[] TeamCurrencies => [];
    protected virtual Currency[] SummaryCurrencies => [];

    /// <summary>What may pop up while the player prepares.</summary>
    protected virtual NotificationType[] TeamNews => [];

    /// <summary>What may pop up over the summary. Nothing comes between a player and his battle.</summary>
    protected virtual NotificationType[] SummaryNews => [];

    // Coming and going

    public override Task StartUp(object? parameters) => Process(parameters);
    public override Task Restart(object? parameters) => Process(parameters);

    Task Process(object? parameters)
    {
        _isHere = true;
        if (parameters is BattleInProgressParameters back)
        {
            if (Run == null || back.Run != Run)
            {
                services.Navigation.GoBackAsync().Forget(); // the battle is over, or another one was opened since: the step before it is the next one
                return Task.CompletedTask;
            }
            Stage = IsOver(Run, back.Stage) ? BattleStage.TEAM_SELECTION : back.Stage;
            return ShowStage(Run);
        }
        if (Prepare(parameters) is not { } run) return Task.CompletedTask;
        Run = run;
        Editing.Validate();
        return ChangeStage(FirstStage);
    }

    /// <summary>Where a battle opens. Whoever has nothing to choose fights at once.</summary>
    protected virtual BattleStage FirstStage => BattleStage.TEAM_SELECTION;

    /// <summary>What the stage would show is gone, since the player has begun anew before the way back led there.</summary>
    static bool IsOver(BattleRun run, BattleStage stage) => stage switch
    {
        BattleStage.HEROES_EDIT or BattleStage.DRAGON_EDIT or BattleStage.BOOSTERS_EDIT => run.Editor == null,
        BattleStage.BATTLE => run.Fight?.Battle == null,
        BattleStage.BATTLE_RESULT_NOTIFICATIONS or BattleStage.BATTLE_SUMMARY => run.Results == null,
        BattleStage.BATTLE_STATS => run.Statistics.Count == 0,
        _ => false,
    };

    /// <summary>Makes a battle of what the mode was opened with; nothing for anything else.</summary>
    protected abstract BattleRun? Prepare(object? parameters);

    /// <summary>
    /// A battle waits for a player who only looks at something else. When the game leads him away from a fight, because the server closes, nothing leads back.
    /// </summary>
    public override Task TearDown()
    {
        _isHere = false;
        services.SideBar.Unblock(this);
        services.News.AllowedNotification = [];
        if (Stage is BattleStage.NONE or BattleStage.LOAD_BATTLE or BattleStage.BATTLE)
        {
            Run?.Fight = null;
            (Run, Stage) = (null, BattleStage.NONE);
        }
        return Task.CompletedTask;
    }

    /// <summary>Celebrations come between result and summary, and no curtain in between.</summary>
    public override NavigationManager.LoaderMode TearDownLoader(string nextFeature) => CurtainTo(nextFeature);
    public override NavigationManager.LoaderMode StartUpLoader(string? previousFeature) => CurtainTo(previousFeature);

    static NavigationManager.LoaderMode CurtainTo(string? other) =>
        other is ApplicationFeatures.LEVEL_UP_NOTIFICATION or ApplicationFeatures.NEW_HERO_NOTIFICATION or ApplicationFeatures.NEW_DRAGON_NOTIFICATION
            ? NavigationManager.LoaderMode.NONE : NavigationManager.LoaderMode.DEFAULT;

    // Stages

    /// <summary>Goes on. Going back doesn't lead here again.</summary>
    protected Task ChangeStage(BattleStage stage)
    {
        if (!_isHere) return Task.CompletedTask;
        Stage = stage;
        services.BackButtonManager.SetActiveFeature(feature, new BattleInProgressParameters(stage, Run), protectedParameters: true);
        return ShowStage(Run!);
    }

    /// <summary>Looks at something from which the player comes back.</summary>
    protected Task PushStage(BattleStage stage)
    {
        if (!_isHere) return Task.CompletedTask;
        Stage = stage;
        services.BackButtonManager.PushActiveFeature(new BattleInProgressParameters(stage, Run));
        return ShowStage(Run!);
    }

    async Task ShowStage(BattleRun run)
    {
        services.Log.Debug($"{feature}: {Stage}");
        services.News.AllowedNotification = IsTeamSelection || Stage == BattleStage.LOAD_BATTLE ? TeamNews : [];
        try { await Enter(run); }
        catch (Exception e) when (Stage != BattleStage.ERROR)
        {
            services.Log.Error($"BattleError (battleId: {run.Fight?.Battle?.BattleGuid ?? "null"})", e);
            if (run == Run) await Fail(run, new(e));
        }
    }

    protected virtual Task Enter(BattleRun run)
    {
        switch (Stage)
        {
            case BattleStage.TEAM_SELECTION:
                run.ClearBattle();
                services.SideBar.Unblock(this);
                return FullScreen(CreateTeamPanel(run), TeamCurrencies);
            case BattleStage.HEROES_EDIT or BattleStage.DRAGON_EDIT or BattleStage.BOOSTERS_EDIT:
                return FullScreen(run.Editor!, TeamCurrencies);
            case BattleStage.LOAD_BATTLE:
                return Load(run);
            case BattleStage.BATTLE:
                return ShowBattle(run.Fight!);
            case BattleStage.BATTLE_RESULT_NOTIFICATIONS:
                if (run.Notices.Count == 0) return ShowNews(run);
                services.BackButtonManager.PushActiveFeature(new BattleInProgressParameters(Stage, run));
                return FullScreen(run.Notices.Dequeue());
            case BattleStage.BATTLE_SUMMARY:
                WelcomeNews();
                return FullScreen(CreateSummary(run, run.Results!), SummaryCurrencies);
            case BattleStage.BATTLE_STATS:
                return FullScreen(new BattleStatsPanel(run.Statistics, run.ShownBattle, run.Series,
                    services.Input, services.Settings, services.Analytics, GoBack));
            case BattleStage.ERROR:
                return FullScreen(new ErrorPanel(run.Error ?? new("", "window.error.unknown", -1), Quit));
            default:
                return Task.CompletedTask;
        }
    }

    /// <summary>New levels and new friends are celebrated before the summary.</summary>
    async Task ShowNews(BattleRun run)
    {
        Stage = BattleStage.BATTLE_SUMMARY; // where the celebrations lead back to
        services.BackButtonManager.SetActiveFeature(feature, new BattleInProgressParameters(Stage, run), protectedParameters: true);
        if (!await services.Navigation.ForceCheckFullscreenNotifications()) await ShowStage(run);
    }

    /// <summary>The battle is over, so news disturb nobody.</summary>
    public virtual void WelcomeNews()
    {
        services.News.AllowedNotification = SummaryNews;
        services.SideBar.Unblock(this);
    }

    protected Task FullScreen(object panel, params Currency[] currencies) => services.RootSceneHelper.SetupFullScreen(panel, isPlusVisible: true, currencies);

    protected virtual object CreateTeamPanel(BattleRun run) => new TeamPanel(this, run, Editing, services.Sounds);
    protected virtual object CreateSummary(BattleRun run, BattleResults results) => new BattleSummaryPanel(this, run, results, services.Summary);

    // Before the battle

    public virtual bool CanStartBattle(Team team) => !team.IsEmpty() && team.DragonId > 0;

    /// <summary>The player fights with this team, if nothing speaks against it.</summary>
    public async Task StartBattle(Team team)
    {
        var run = Run!;
        run.Team = team.Clone();
        Editing.Validate();
        if (!CanStartBattle(run.Team))
        {
            WarnCannotStart(run.Team);
            return;
        }
        if (!await IsFree(run.Team) || !await MayStart(run) || run != Run) return;
        if (run.Results != null) Report(GamePreparationEvents.VictoryScreenClick.REPLAY);
        await Begin(run);
    }

    protected Task Begin(BattleRun run)
    {
        run.IsGuided = false;
        run.ClearBattle();
        return ChangeStage(run.IsQuick ? BattleStage.SPEED_BATTLES : BattleStage.LOAD_BATTLE);
    }

    /// <summary>Says what is wrong with the team.</summary>
    protected virtual void WarnCannotStart(Team team) => services.Input.WarnCannotStart();

    /// <summary>The player wants to have the battle repeated, and chooses how.</summary>
    public async Task PrepareRun(Team team)
    {
        var run = Run!;
        (run.Team, run.LastRun, run.Editor) = (team.Clone(), null, null);
        Editing.Validate();
        if (await IsFree(run.Team)) await PushStage(BattleStage.MULTIBATTLE_SELECTION);
    }

    /// <summary>Otherwise the player is told who can't fight.</summary>
    protected Task<bool> IsFree(Team team) => services.Locks.AreFree(services.Gamestate.HeroCollection.GetCreaturesWithIds(team.Heroes));

    /// <summary>Tells the player what is missing, or what he would lose.</summary>
    protected virtual Task<bool> MayStart(BattleRun run) => Task.FromResult(true);

    /// <summary>Whether there is a place for what the player may find, or he fights all the same.</summary>
    protected Task<bool> HasRoom(BattleRun run, int battles = 1) => services.Space.MayFight(new(run.Cost.Cost * battles, run.Cost.CurrencyItem),
        // the bag stands open beside whoever tries things on
        makeRoom: () => services.Navigation.OpenHeroes(new() { OpenMode = HeroesSceneParameters.Mode.EQUIPMENT, HeroId = run.Team.GetNonEmptyHeroesIds()[0] }));

    /// <summary>The player has too little energy for the battle.</summary>
    protected Task OfferEnergy(BattleRun run, EnergyRefillPurchaseHelper refill)
    {
        services.Analytics.Send(services.Analytics.GamePreparationEvents.NotEnoughEnergy(run.Config.BattleKey.Id, run.Difficulty.ToString(),
            "team_selection", battleType, run.HexMapId, run.Tile.Name, run.Tile.Axial));
        return refill.ShowEnergyRefillAsync(ShopEvents.EnergyBuySource.TeamSelection);
    }

    /// <param name="place">Where the player begins.</param>
    public Task EditHeroes(int place = -1) => Edit(BattleStage.HEROES_EDIT, Editing.EditHeroes(place), GamePreparationEvents.PrepareToFightClick.Crew);
    public Task EditDragon() => Edit(BattleStage.DRAGON_EDIT, Editing.EditDragon(), GamePreparationEvents.PrepareToFightClick.Dragon);
    public Task EditBoosters(int place = -1) => Edit(BattleStage.BOOSTERS_EDIT, Editing.EditBoosters(place),
        Run!.TeamsOf == BattleType.GUILD_WAR ? GamePreparationEvents.PrepareToFightClick.Machines : GamePreparationEvents.PrepareToFightClick.Boosters);

    Task Edit(BattleStage stage, TeamEditPanel editor, GamePreparationEvents.PrepareToFightClick click)
    {
        Run!.Editor = editor;
        Report(click);
        return PushStage(stage);
    }

    /// <summary>For the statistics: what the player changes before the battle. A mode that is not counted there reports nothing.</summary>
    protected virtual void Report(GamePreparationEvents.PrepareToFightClick click) =>
        services.Analytics.Send(services.Analytics.GamePreparationEvents.PrepareToFightEvent(click, battleType));

    public void GoBack() => services.Navigation.GoBack();

    /// <summary>Whether those who have lost are led to where their heroes get stronger.</summary>
    public virtual bool GivesHints => true;

    /// <summary>Explains the stars.</summary>
    public virtual Task ShowRules() => services.WindowStack.Push(StarsChallengeInfoWindow.ForBattle(services.WindowStack, Run!.Config));

    // The team

    /// <summary>Changes the team of the battle that the player has opened.</summary>
    public TeamEditing Editing => field ??= services.EditTeam(this);

    Team ITeamOwner.Team => Run!.Team;
    public virtual TeamRules Rules => new();
    public virtual IBoosterStock? Boosters => null;
    public virtual object? Opponents => Run;

    /// <summary>The next such battle begins with the team as it was left.</summary>
    protected virtual bool KeepsTeams => true;

    /// <summary>The battle takes it as it is, whatever the server says.</summary>
    async Task<Result> ITeamOwner.Save(Team team)
    {
        var before = Run!.Team;
        Run.Team = team;
        if (!KeepsTeams) return Result.Ok;
        var saved = await services.Teams.SaveTeam(WithThoseAtHome(team, before));
        if (!saved.Success) services.Log.Warn($"The team was not saved: {saved.Error}");
        return Result.Ok;
    }

    /// <summary>Whoever only can't come to this battle keeps his place in the saved team, until the player chooses other heroes.</summary>
    Team WithThoseAtHome(Team team, Team before)
    {
        var (kept, whole) = (team.Clone(), services.Teams.GetTeamByIndex(Run!.TeamsOf, team.IndexPerType, Run.HexMapId).Clone());
        if (whole.Heroes.SequenceEqual(before.Heroes) || !team.GetNonEmptyHeroesIds().SequenceEqual(before.GetNonEmptyHeroesIds())) return kept;
        var leader = team.GetLeaderHero() == before.GetLeaderHero() ? whole.LeaderSlot : Array.IndexOf(whole.Heroes, team.GetLeaderHero());
        if (leader >= 0) (kept.Heroes, kept.LeaderSlot, kept.Power) = (whole.Heroes, leader, whole.Power);
        return kept;
    }

    // The battle

    async Task Load(BattleRun run)
    {
        if (run.Fight != null) return;
        var fight = run.Fight = CreateFight(run);
        fight.Left += () => AfterBattle(run).Forget();
        services.SideBar.Block(this);
        using var stay = services.Navigation.BlockGoBack();
        try
        {
            await services.Curtain.Show();
            var started = await fight.Load();
            if (run.Fight != fight) return;
            if (started.Success) await ChangeStage(BattleStage.BATTLE);
            else await Refuse(run, started.Error);
        }
        finally
        {
            await services.Curtain.Hide();
        }
    }

    /// <summary>The battle has not begun.</summary>
    protected virtual Task Refuse(BattleRun run, ErrorData error) => Fail(run, error);

    Task ShowBattle(BattleFight fight)
    {
        fight.Begin();
        return FullScreen(fight.CreateScreen());
    }

    /// <summary>The team is about to fight, for the first time or again.</summary>
    protected abstract BattleFight CreateFight(BattleRun run);

    /// <summary>The battle screen is done.</summary>
    protected virtual Task AfterBattle(BattleRun run)
    {
        if (run.Results == null) return ChangeStage(BattleStage.ERROR);
        if (CreateResultPanel(run.Results) is { } panel) run.Notices.Enqueue(panel);
        return ChangeStage(BattleStage.BATTLE_RESULT_NOTIFICATIONS);
    }

    /// <summary>Tells how it ended, where the summary alone doesn't.</summary>
    protected virtual object? CreateResultPanel(BattleResults results) => new BattleResultPanel(battleType, results.Result, results.Stars, NoticeSeen);

    /// <summary>The next notice follows, or the summary.</summary>
    protected void NoticeSeen() => services.Navigation.ClosePopupsAndGoBackAsync().Forget();

    // After the battle

    /// <summary>Leaves for good.</summary>
    public virtual Task Continue()
    {
        Report(GamePreparationEvents.VictoryScreenClick.PROCEED);
        Leave();
        return services.Navigation.GoBackAsync();
    }

    protected void Leave() => Stage = BattleStage.NONE;

    public virtual Task Retry() => StartBattle(Run!.Team);

    public Task EditTeam()
    {
        Report(GamePreparationEvents.VictoryScreenClick.EDIT_TEAM);
        return ChangeStage(BattleStage.TEAM_SELECTION);
    }

    public Task ShowStats()
    {
        Run!.ShownBattle = Run.Statistics.Count - 1;
        return PushStage(BattleStage.BATTLE_STATS);
    }

    /// <summary>And where he goes after it.</summary>
    protected virtual void Report(string click) =>
        services.Analytics.Send(services.Analytics.GamePreparationEvents.VictoryScreenEvent(click, Run?.Results?.BattleGuid ?? "", battleType));

    protected Task Fail(BattleRun run, ErrorData error)
    {
        run.Error = error;
        return ChangeStage(BattleStage.ERROR);
    }

    protected void Quit()
    {
        Leave();
        services.Navigation.MoveTo(ApplicationFeatures.LOBBY).Forget();
    }
}
