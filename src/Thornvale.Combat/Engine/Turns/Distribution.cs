namespace Thornvale.Combat.Engine;

/// <summary>How turns are shared out.</summary>
public enum Distribution
{
    /// <summary>By speed.</summary>
    RAW_SPEED_GAIN,

    /// <summary>By speed, and enemies are twice as fast.</summary>
    SPEED_GAIN_WITH_HANDICAP,

    /// <summary>Everybody once in each cycle, the fastest first.</summary>
    TURN_BASED,
}
