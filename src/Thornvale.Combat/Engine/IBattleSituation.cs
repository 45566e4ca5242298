namespace Thornvale.Combat.Engine;

/// <summary>What skills, effects and formulas may know of the battle that they are part of.</summary>
public interface IBattleSituation
{
    /// <summary>How many turns have begun.</summary>
    int TurnIndex { get; }
    CreatureBattleState? CurrentTurnCreature { get; }
    CreatureTeam HeroTeam { get; }
    CreatureTeam EnemyTeam { get; }
    BattleType BattleType { get; }
    BattleParameters Parameters { get; }
    IBattleRandom Random { get; }
    IBattleLog Log { get; }

    CreatureBattleState? GetFirstHeroInTeamWithThisPassive(string abilityId, BattleTeam team);
}
