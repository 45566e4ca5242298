namespace Thornvale.Combat.Engine;

/// <summary>
/// A battle as battle modes and screens see it. Whoever runs it calls <see cref="Process" /> again and again; each call makes one step and publishes what
/// happened. Steps that wait for the player publish nothing.
/// </summary>
public interface IBattlefield : IBattleSituation
{
    /// <summary>Undefined until the battle ends.</summary>
    BattleStatus BattleStatus { get; }
    bool IsFinished { get; }
    bool IsRunning { get; }

    /// <summary>The script of the board in a tutorial.</summary>
    ICustomBoardStrategy? BoardStrategy { get; }
    BattlefieldStats Stats { get; }
    GameBoard GameBoard { get; }
    AutoAttack AutoSwapRules { get; }
    BattlefieldTargetManager TargetManager { get; }

    /// <summary>The player's side plays by itself.</summary>
    bool AutoPlay { get; set; }

    /// <summary>
    /// Raised with the actions of a step, in their order. What a move or an active skill does is published at once, before the rest of the step.
    /// </summary>
    event Action<IReadOnlyList<IBattleFieldAction>>? OnAdvanceBattle;

    void Process();

    /// <summary>Leaves a request for the next step; <see cref="TryForceFinishBattle" /> ends the battle.</summary>
    void Interrupt(object request);

    /// <summary>The player's answer to the offer of a revive.</summary>
    void ResumeAfterDefeat(bool shouldRevive);

    /// <summary>It is the turn of one of the side's creatures.</summary>
    bool IsTeamActive(BattleTeam team);

    /// <summary>The player uses a ready skill. The targets are those that the player picked.</summary>
    void InvokeActiveSkill(
        SkillInvoker invoker, CreatureBattleState? targetedAlly, CreatureBattleState? targetedOpponent, float optimalTargetChance);

    /// <summary>The battle has used up its turns.</summary>
    bool IsTurnExpired();

    /// <summary>0 when there is no limit.</summary>
    int GetTurnLimit();

    /// <summary>Remembers who carries a passive ability, for formulas that ask for the first carrier.</summary>
    void AddPassiveToCache(CreatureBattleState invoker, string abilityId);

    /// <summary>Ends the moves of the turn under way.</summary>
    void DebugSkipTurn();

    void DebugReapCreatures(BattleActionChanges changes);

    /// <summary>Carries out a request of the developer tools, and tells what came of it.</summary>
    IBattleFieldAction ProcessDebugRequest(IDebugRequest request);
}
