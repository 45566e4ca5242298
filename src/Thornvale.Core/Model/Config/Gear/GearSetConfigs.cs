namespace Thornvale.Core.Model.Config;

public class GearSetConfigs : List<GearSetConfig>;

/// <summary>The bonus for wearing several pieces of one set.</summary>
public class GearSetConfig
{
    public string SetConfigId { get; set; } = "";
    public int ItemsRequired { get; set; }
    public List<SetEffectDescription> SetEffect { get; set; } = [];

    public class SetEffectDescription
    {
        public EffectType EffectType { get; set; }

        /// <summary>The stat and its amount, for a stat effect.</summary>
        public StatModifier? Stat { get; set; }
        public float Value { get; set; }

        /// <summary>The passive ability, for a passive effect.</summary>
        public string Effect { get; set; } = "";
    }

    public enum EffectType
    {
        UNDEFINED,
        STAT,
        PASSIVE,
    }
}
