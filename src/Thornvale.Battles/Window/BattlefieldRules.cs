namespace Thornvale.Battles.Window;

/// <summary>The rules of one battle that the screen enforces, and not the engine.</summary>
public sealed class BattlefieldRules
{
    public bool DisableSurrender { get; init; }

    /// <summary>It moves when whatever sets it has waited for the players.</summary>
    public TimeLimitRule TimeLimit { get; set; }

    public ReviveRule Revive { get; init; }

    /// <summary>Counts the damage done to the enemies.</summary>
    public bool DisplayDamageCounter { get; init; }
    public bool ShowRaidBossBreakWidget { get; init; }
}

/// <summary>The battle is lost when the server's clock reaches the time stamp. 0 is no limit.</summary>
public readonly record struct TimeLimitRule(long EndBattleTimestamp)
{
    public bool IsActive => EndBattleTimestamp > 0;
    public bool TimeExpired(long timestamp) => IsActive && timestamp >= EndBattleTimestamp;
}

/// <summary>Defeated heroes may go on for a price.</summary>
public readonly record struct ReviveRule(bool IsActive, Price Price);
