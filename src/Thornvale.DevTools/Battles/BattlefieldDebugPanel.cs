using Thornvale.Battles.Window;
using Thornvale.Client.Services.Battles;
using Thornvale.Combat.Engine;
using Thornvale.Combat.Rules;

namespace Thornvale.DevTools;

/// <summary>
/// Reaches into the battle on the screen. Whatever it does there is told by the logger and shown as any other action. The other parts of the class change
/// creatures and the board.
/// </summary>
public sealed partial class BattlefieldDebugPanel(GenericBattlefieldPanel battle, BattleLogger logger, GameConfig config, PlayerRoster roster, MainLoop loop)
{
    const int SourceId = CreatureBattleStateChangesLogger.DEBUG_PANEL_SOURCE_ID;
    readonly BattlefieldFactory _factory = new(config, roster);

    public IBattlefield Battlefield => battle.Battlefield;
    public BattleLogger Logger => logger;
    public InputHandler GameInput => battle.GameInput;

    /// <summary>How much faster than real time this battle runs.</summary>
    public float Speed { get => loop.TimeScale; set => loop.TimeScale = value; }

    /// <summary>Has the logger tell the battle from its first action on, until the result is disposed.</summary>
    public IDisposable Listen()
    {
        Log([.. battle.Actions]); // the battle may be quicker than its tools
        Battlefield.OnAdvanceBattle += Log;
        return new GenericDisposable(() => Battlefield.OnAdvanceBattle -= Log);
    }

    public TargetScores ScoreTargets() => new(Battlefield, config.BattlefieldConfig);

    void Log(IReadOnlyList<IBattleFieldAction> actions)
    {
        foreach (var action in actions) logger.LogAction(action);
    }

    void Show(IBattleFieldAction action)
    {
        logger.LogAction(action);
        battle.Actions.Enqueue(action);
    }

    void Refresh(Action<BattleActionChanges> change)
    {
        var action = new DebugRefreshAction();
        change(action.Changes);
        Show(action);
    }

    /// <summary>Nobody believes a victory while enemies live, in whatever wave.</summary>
    public void Win()
    {
        var enemies = Battlefield.EnemyTeam;
        KillForGood(enemies);
        while (enemies.CurrentWave < enemies.Waves.Count - 1)
        {
            Battlefield.Stats.OnWaveEnd(Battlefield.HeroTeam, enemies);
            enemies.CurrentWave++;
            KillForGood(enemies);
        }
        Battlefield.Interrupt(new TryForceFinishBattle(BattleStatus.WON));
    }

    /// <summary>With all lives that they have left. A titan fights on without any.</summary>
    void KillForGood(CreatureTeam team)
    {
        do KillAll(team.TeamType);
        while (team.AliveCreatures().Exists(creature => !creature.Overkill));
    }

    public void Lose() => Battlefield.Interrupt(new TryForceFinishBattle(BattleStatus.LOSS));
    public void SkipTurn() => Battlefield.DebugSkipTurn();

    public void RefillDragonMana()
    {
        if (Battlefield.HeroTeam.Dragon is { } dragon) Refresh(changes => ManaSystem.ApplyMana(dragon, ManaSkillInvoker.MAX_MANA, ManaChangeType.DEBUG, changes));
    }

    public void AddCharge(Booster booster) => Refresh(changes => BoosterSystem.ChangeCharges(booster, booster.Charges + 1, changes));

    /// <summary>The heroes meet themselves: now, and not when the enemies have fallen.</summary>
    public void MirrorWave()
    {
        var (enemies, stats) = (Battlefield.EnemyTeam, Battlefield.Stats);
        if (enemies.CurrentWave + 1 < enemies.Waves.Count) // those whose place they take count as beaten, or nobody would believe the victory
            foreach (var enemy in enemies.Waves[enemies.CurrentWave + 1].OfType<CreatureBattleState>()) stats.OnCreatureKills(enemy.Id);
        new CreatureTeamFactory(config.CreaturesConfig, _factory.DebugCreateSkillFactory(Battlefield), _factory.DebugCreatePassiveFactory(Battlefield))
            .MirrorWave(enemies, Battlefield.HeroTeam);
        stats.CreaturesStats.AddCreatures(enemies);
        KillForGood(enemies);
    }
}
