namespace Thornvale.Combat.Tests.Engine;

/// <summary>The steps of a battle.</summary>
public class BattlefieldTests
{
    [Fact]
    public void Waiting_for_the_player_costs_no_memory()
    {
        var arena = new Arena { Parameters = { AutoPlay = false } };
        var battle = arena.Start([arena.Hero()], [arena.Enemy()]);
        battle.StepTo<StartTurnAction>();
        for (var step = 0; step < 100; step++) battle.Process();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var step = 0; step < 100; step++) battle.Process();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void Published_actions_stay_as_they_are()
    {
        var arena = new Arena();
        var battle = arena.Start([arena.Hero()], [arena.Enemy()]);
        var published = new List<(IReadOnlyList<IBattleFieldAction> Actions, int Count)>();
        battle.OnAdvanceBattle += actions => published.Add((actions, actions.Count));
        for (var step = 0; step < 10; step++) battle.Process();
        Assert.All(published, step => Assert.Equal(step.Count, step.Actions.Count));
    }

    [Fact]
    public void A_turn_takes_its_steps_in_order()
    {
        var arena = new Arena();
        var battle = arena.Start([arena.Hero()], [arena.Enemy()]);
        string[][] steps =
        [
            ["BattleStarted"], ["WaveStarted"], [], ["StartTurnAction", "CreatureStatsChangeAction", "TargetAction", "TargetAction"],
            ["LastMoveAction", "TargetAction"], [],
        ];
        Assert.All(steps, expected => Assert.Equal(expected, battle.Step().Select(action => action.GetType().Name)));

        var collected = battle.Step();
        Assert.Equal(TileGridChanges.ChangeReason.SwapTiles, Assert.IsType<BoardAction>(collected[0]).GridChanges.Reason);
        Assert.Equal((0, 1), (((BoardAction)collected[0]).ComboLevel, ((BoardAction)collected[1]).ComboLevel));
        Assert.Contains(collected, action => action is BoardAttackBattlefieldAction { Strikes: [{ Index: 1 }, ..], Changes.HealthChanges.Count: > 0 });
        Assert.Empty(battle.Step());
        Assert.IsType<EndTurnAction>(battle.Step()[^1]);
    }

    [Fact]
    public void The_last_turn_of_the_limit_begins_but_is_not_played()
    {
        var arena = new Arena { TurnLimit = 3 };
        var battle = arena.Start([arena.Hero()], [arena.Enemy(health: 100000)]);
        Assert.Equal(BattleStatus.LOSS, battle.StepTo<EndGameAction>().BattleResult);
        Assert.Equal((3, true), (battle.TurnIndex, battle.IsTurnExpired()));
        Assert.Empty(battle.Step());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_defeated_team_is_revived_once_if_the_player_wants(bool accept)
    {
        var arena = new Arena { ReviveAllowed = true };
        arena.Skill(new HealSkillConfig { SkillId = "cry" });
        var battle = arena.Start([arena.Hero(skill: "cry"), arena.Hero()], [arena.Enemy(health: 100000)]);
        battle.StepTo<WaveStarted>();
        battle.ProcessDebugRequest(new KillTeamDebugRequest(BattleTeam.HEROES, CreatureBattleStateChangesLogger.DEBUG_PANEL_SOURCE_ID));
        battle.Creature(1).Unrecoverable = true;
        battle.Interrupt(new TryForceFinishBattle(BattleStatus.LOSS)); // he gave up a moment before

        Assert.IsType<AskForReviveAction>(Assert.Single(battle.Step()));
        Assert.Empty(battle.Step());
        battle.ResumeAfterDefeat(accept);
        if (accept)
        {
            Assert.IsType<ReviveAction>(Assert.Single(battle.Step()));
            Assert.All(battle.HeroTeam.AllCreatures(), hero => Assert.Equal((true, 1000, 100), (hero.Alive, hero.Health, hero.Mana)));
            Assert.DoesNotContain(battle.Step(), action => action is EndGameAction);
            battle.ProcessDebugRequest(new KillTeamDebugRequest(BattleTeam.HEROES, 0));
        }
        else
        {
            Assert.Empty(battle.Step());
        }
        Assert.Equal(BattleStatus.LOSS, Assert.IsType<EndGameAction>(Assert.Single(battle.Step())).BattleResult);
        Assert.Equal(accept ? 1 : 0, battle.Stats.RevivesCount);
    }

    [Fact]
    public void A_turn_goes_on_in_the_next_wave()
    {
        var arena = new Arena();
        var battle = arena.Start([arena.Hero()], [arena.Enemy()], [arena.Enemy()]);
        battle.StepTo<StartTurnAction>();
        battle.ProcessDebugRequest(new KillTeamDebugRequest(BattleTeam.ENEMIES, 0));

        Assert.Contains(battle.Step(), action => action is NewWaveAction);
        Assert.Contains(battle.Step(), action => action is WaveStarted);
        Assert.Contains(battle.Step(), action => action is LastMoveAction);
        Assert.Equal(-2, battle.StepTo<BoardAttackBattlefieldAction>().Target.Id);
        battle.ProcessDebugRequest(new KillTeamDebugRequest(BattleTeam.ENEMIES, 0));
        Assert.Equal(BattleStatus.WON, battle.StepTo<EndGameAction>().BattleResult);
    }

    [Fact]
    public void Only_a_request_to_finish_interrupts_a_battle()
    {
        var arena = new Arena();
        var battle = arena.Start([arena.Hero()], [arena.Enemy()]);
        battle.Process();
        battle.Interrupt("anything");
        battle.Interrupt(new TryForceFinishBattle(BattleStatus.WON));
        Assert.Equal(BattleStatus.WON, Assert.IsType<EndGameAction>(Assert.Single(battle.Step())).BattleResult);
    }

    [Fact]
    public void The_player_swaps_tiles_only_while_the_turn_has_moves_left()
    {
        var arena = new Arena();
        arena.Parameters.AutoPlay = false;
        arena.Config.BattlefieldConfig.MovesCount = 2;
        var battle = arena.Start([arena.Hero()], [arena.Enemy()]);
        var published = new List<IBattleFieldAction>();
        battle.StepTo<WaveStarted>();
        battle.GameBoard.TileGrid = TestBoard.Read("G Y G Y G Y G", "Y P Y P Y P Y", "P G P G P G P", "B Y R Y B B Y", "R R B G P Y P");
        battle.OnAdvanceBattle += published.AddRange;
        var (red, blue, corner, above) = (new BoardCell(2, 1), new BoardCell(2, 0), new BoardCell(6, 4), new BoardCell(6, 3));

        battle.SwapTiles(red, blue);
        Assert.Empty(published);
        battle.StepTo<StartTurnAction>();
        published.Clear();
        battle.SwapTiles(corner, above);
        battle.SwapTiles(red, blue);
        battle.SwapTiles(corner, above);
        battle.SwapTiles(corner, above);

        Assert.Equal(["InvalidMoveAction", "NextMoveAction", "LastMoveAction"], published.Select(action => action.GetType().Name));
        Assert.Equal(1, ((NextMoveAction)published[1]).MovesLeft);
    }

    [Fact]
    public void A_timed_effect_counts_the_turns_of_its_holders_side()
    {
        var arena = new Arena();
        arena.Config.TimedEffectsConfig.TimedEffects.Add(new TimedEffectConfig { TimedEffectId = "mute", Category = TimedEffectCategory.SILENCE });
        arena.Skill(new TimedEffectSkillConfig
        {
            SkillId = "mute", Scope = SkillScope.DEFENDER_TARGET, TimeEffectId = "mute", TurnsLeft = 2, TrueChance = true,
        });
        var battle = arena.Start([arena.Hero(90), arena.Hero(91), arena.Hero(92)], [arena.Enemy(100, skill: "mute")]);
        battle.StepTo<StartTurnAction>(action => action.Attacker.Id == -1);
        battle.InvokeActiveSkill(battle.Creature(-1), null, battle.Creature(1), 1);

        var ends = new List<int>();
        while (battle.Creature(1).Muted)
            ends.Add(battle.StepTo<EndTurnAction>().Attacker.Id);
        Assert.Equal([-1, 3, 2], ends);
    }

    /// <summary>The same seed gives the same battle: alone or beside others, and whether anybody watches or not.</summary>
    [Fact]
    public void One_seed_gives_one_battle()
    {
        var world = new FixtureWorld();
        Parallel.For(0, 50, seed =>
        {
            var watched = new List<string>();
            var battles = new[] { world.CreateBattle(seed), world.CreateBattle(seed) };
            battles[0].OnAdvanceBattle += actions => watched.AddRange(actions.Select(action => action.GetType().Name));
            foreach (var battle in battles)
            {
                while (!battle.IsFinished)
                {
                    battle.Process();
                    battle.ResumeAfterDefeat(true);
                }
            }
            Assert.NotEmpty(watched);
            Assert.Equal(Describe(battles[0]), Describe(battles[1]));
        });
    }

    static string Describe(IBattlefield battle) => string.Join(
        "\n",
        battle.HeroTeam.AllCreatures().Concat(battle.EnemyTeam.AllCreatures())
            .Select(creature => $"{creature} {creature.Health} {creature.Mana} {creature.Speed} {creature.QueuePlace}")
            .Append($"{battle.BattleStatus} {battle.TurnIndex}\n{battle.GameBoard.TileGrid}"));
}
