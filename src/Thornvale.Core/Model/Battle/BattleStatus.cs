namespace Thornvale.Core.Model.Battle;

/// <summary>The outcome of a battle; undefined while it runs.</summary>
public enum BattleStatus
{
    UNDEFINED,
    WON,
    DRAW,
    LOSS,
}
