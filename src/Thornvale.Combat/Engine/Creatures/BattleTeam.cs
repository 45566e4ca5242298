namespace Thornvale.Combat.Engine;

/// <summary>A side of the battle.</summary>
public enum BattleTeam
{
    HEROES,
    ENEMIES,
}
