namespace Thornvale.Combat.Engine;

/// <summary>A passive effect shows itself in its own way; the category names that way.</summary>
public abstract class PassiveEffectAction : IBattleFieldAction
{
    public string Category { get; init; } = "";
}

/// <summary>A trap of a guild war works on the wave that starts.</summary>
public sealed class GuildWarTrapEffectAction : PassiveEffectAction
{
    public string EffectId { get; init; } = "";
    public string IconId { get; init; } = "";
}

/// <summary>A creature's rage grows with every turn; it works once the timer has reached 0.</summary>
public sealed class RagePassiveEffectAction : PassiveEffectAction
{
    public required CreatureBattleState Invoker { get; init; }
    public int RageTimer { get; init; }
    public float Modificator { get; init; }
    public bool RageActive => RageTimer >= 0;
}

public sealed class PhoenixResurrectionPassiveEffectAction : PassiveEffectAction
{
    public required CreatureBattleState Invoker { get; init; }
}
