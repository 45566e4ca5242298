namespace Thornvale.Core.Model.Config;

/// <summary>A buff, debuff or state that stays on a creature for some turns. The category selects the class.</summary>
[JsonConverter(typeof(TimedEffectConfigConverter))]
public class TimedEffectConfig
{
    public string TimedEffectId { get; set; } = "";
    public TimedEffectCategory Category { get; set; }
    public string TimedEffectIcon { get; set; } = "";

    /// <summary>A new instance is added beside a matching one instead of replacing it.</summary>
    public bool Stackable { get; set; }

    /// <summary>Any effect of the category matches, not only the same effect.</summary>
    public bool ExclusiveCategory { get; set; }
    public TimedEffectTrigger Trigger { get; set; }
    public string DefaultCommonEffect { get; set; } = "";
    public int Priority { get; set; }
}

/// <summary>Modifies a statistic.</summary>
public class ModNumberStatTimedEffectConfig : TimedEffectConfig
{
    public float ChangeFactor { get; set; }
    public float ChangeValue { get; set; }
}

/// <summary>Changes a colour, or modifies what depends on one.</summary>
public class ModColorTimedEffectConfig : TimedEffectConfig
{
    public TileColor Color { get; set; }
}

/// <summary>Changes a number, such as health or mana, each time it triggers.</summary>
public class NumberChangingTimedEffectConfig : TimedEffectConfig
{
    public float ChangeFactor { get; set; }
    public int ChangeValue { get; set; }
}

/// <summary>Explodes when it runs out.</summary>
public class BombTimedEffectConfig : TimedEffectConfig
{
    public BaseSourceType Stat { get; set; }
    public float ChangeFactor { get; set; }
    public int ChangeValue { get; set; }
}

/// <summary>When in its owner's turn the effect acts and counts down.</summary>
public enum TimedEffectTrigger
{
    END_TURN,
    START_TURN,
}
