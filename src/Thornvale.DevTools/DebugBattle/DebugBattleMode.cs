using Thornvale.Battles.Modes;
using Thornvale.Battles.Window.SpeedBattle;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.DevTools;

/// <summary>Any heroes against any enemies. The server has no part in it.</summary>
public sealed class DebugBattleMode(BattleModeServices services, DebugCreatureCollection creatures, DebugSkills skills, DebugBattleTeamSaveManager saves,
    IServerClock clock, CreatureDebugEditHero editMessage,
    Func<ISpeedBattleRunner, int, SpeedBattleSession> createSeries, Func<SpeedBattleSession, SpeedBattlePanel> createSeriesPanel)
    : BattleMode(ApplicationFeatures.DEBUG_BATTLE, BattleType.DEBUG, services), ISpeedBattleRunner
{
    readonly DebugSearch _search = new();

    public DebugSetup Setup { get; private set; } = new();

    // Coming

    public override async Task StartUp(object? parameters)
    {
        await creatures.InitCollection();
        await base.StartUp(parameters);
    }

    public override Task Restart(object? parameters) => StartUp(parameters);

    protected override BattleRun Prepare(object? parameters)
    {
        Setup = new() { Titan = creatures.Titans.FirstOrDefault()?.Id ?? DebugCreatureCollection.Nobody };
        var config = new BattleConfig { BattleType = BattleType.DEBUG, BattleKey = new() { Id = "debug", Difficulty = Difficulty.NORMAL }, Revive = new(0, "gold") };
        return new(config) { Team = Team.Empty(DebugSetup.Places, nameof(BattleType.DEBUG), dragonId: 1) };
    }

    protected override object CreateTeamPanel(BattleRun run) => new DebugBattleTeamInfoPanel(this, run, creatures, skills, saves, Services.Input, Services.Sounds);

    public override bool CanStartBattle(Team team) => base.CanStartBattle(team) && CreateEnemies().Length > 0;

    /// <summary>Copies with ids of their own, as enemies have them. The titan comes for this battle alone, and nobody waits for a wave without enemies.</summary>
    public Creature[][] CreateEnemies()
    {
        var lastId = 0;
        IEnumerable<int[]> waves = Setup.BattleType == BattleType.TITAN ? [[Setup.Titan]] : Setup.Waves;
        return [.. waves.Select(wave => wave.Select(creatures.Find).OfType<Creature>().Select(creature =>
        {
            var enemy = creature.Clone();
            enemy.Id = --lastId;
            return enemy;
        }).ToArray()).Where(wave => wave.Length > 0)];
    }

    // Changing

    public override TeamRules Rules => RulesFor(Run!.Team.Heroes, creatures.PlayableHeroes) with { Locks = [CapturingFeature.HERO_DUPLICATE, CapturingFeature.TEAM_FULL] };
    public override object? Opponents => Stage == BattleStage.HEROES_EDIT ? _search : null;

    /// <summary>It stays in the client: its heroes are nobody's.</summary>
    protected override bool KeepsTeams => false;

    /// <summary>Those of the team are offered as they are, with all that was changed.</summary>
    TeamRules RulesFor(int[] team, IEnumerable<Creature> offered)
    {
        HashSet<int> ids = [.. team, .. offered.Select(creature => creature.Id)];
        return new() { Locks = [CapturingFeature.TEAM_FULL], Lists = creature => ids.Contains(creature.Id) && _search.Finds(creature) };
    }

    public Task EditTeamHeroes() => Edit(Search(Editing.EditHeroes()));
    public Task EditWave(int index) => Edit(Search(Services.EditTeam(new Wave(this, index)).EditHeroes()));
    public Task EditTitan() => Edit(new DebugBattleTitanEditPanel(this, creatures));

    public Task EditCreature(DebugPlace place)
    {
        var creature = creatures.Find(TeamOf(place)[place.Slot])!;
        return Edit(new DebugCreatureEditPanel(this, place, creature, creatures.FindDefault(creature.CreatureConfigId), skills,
            Services.Config, Services.WindowStack, editMessage, Services.Log));
    }

    int[] TeamOf(DebugPlace place) => place.Wave is { } wave ? Setup.Waves[wave] : Run!.Team.Heroes;

    /// <summary>Puts a changed creature where it came from.</summary>
    public void Put(DebugPlace place, Creature creature) => TeamOf(place)[place.Slot] = creatures.Keep(creature);

    public TitanSlot ShowTitan(Creature titan, bool selected, Action<Creature> onPress) =>
        new(titan, selected, skills.Find(titan.SkillConfigId)?.IconId ?? "", shown => Services.Input.ShowFoughtEnemy(shown, BattleInput.PREPARE).Forget(), onPress);

    Task Edit(object editor)
    {
        Run!.Editor = editor;
        _search.Clear();
        return PushStage(BattleStage.HEROES_EDIT);
    }

    HeroesEditPanel Search(HeroesEditPanel panel)
    {
        _search.Changed = panel.HeroesChanged;
        return panel;
    }

    /// <summary>A wave of enemies is a team like any other.</summary>
    sealed class Wave(DebugBattleMode mode, int index) : ITeamOwner
    {
        public Team Team => new() { Heroes = mode.Setup.Waves[index], IndexPerType = index };
        public TeamRules Rules => mode.RulesFor(Team.Heroes, mode.EnemiesToChooseFrom);
        public object? Opponents => mode.Opponents;

        public Task<Result> Save(Team team)
        {
            mode.Setup.Waves[index] = [.. team.Heroes];
            return Task.FromResult(Result.Ok);
        }
    }

    IEnumerable<Creature> EnemiesToChooseFrom => creatures.AllPlayableCreatures();

    // Fighting

    protected override Task Enter(BattleRun run)
    {
        skills.Restore();
        return Stage switch
        {
            BattleStage.SPEED_BATTLES => FullScreen(createSeriesPanel(run.Series ??= createSeries(this, 1))),
            _ => base.Enter(run),
        };
    }

    protected override BattleFight CreateFight(BattleRun run)
    {
        var battles = Services.Config.BattleActionsConfig.Configs;
        run.Config.BattlefieldName = (battles.Find(battle => battle.BattleType == Setup.BattleType) ?? battles[0]).BattlefieldName;
        return new DebugFight(run, Services, this, clock);
    }

    /// <summary>They would lead to heroes whom the player doesn't have.</summary>
    public override bool GivesHints => false;

    /// <summary>There are none.</summary>
    public override Task ShowRules() => Task.CompletedTask;

    /// <summary>Back to the set-up, as it was.</summary>
    public override Task Continue() => ChangeStage(BattleStage.TEAM_SELECTION);

    async Task<Result<BattleInProgress>> ISpeedBattleRunner.StartBattle()
    {
        var fight = Run!.Fight = CreateFight(Run);
        var started = await fight.Load();
        if (!started.Success) Run.Error = started.Error;
        return started;
    }

    Task<Result<BattleResults>> ISpeedBattleRunner.FinishBattle(BattleInProgress battle, BattleStatus result) =>
        Run!.Fight!.Finish(result, int.MaxValue, battle.Battlefield.TurnIndex);
    void ISpeedBattleRunner.Continue() => ChangeStage(Run!.Results != null ? BattleStage.BATTLE_SUMMARY : BattleStage.ERROR).Forget();

    void ISpeedBattleRunner.ShowBattleStats(int battleIndex)
    {
        Run!.ShownBattle = battleIndex;
        PushStage(BattleStage.BATTLE_STATS).Forget();
    }
}
