namespace Thornvale.Core.Model.Config;

/// <summary>The stats that each hero class values when gear is chosen for it.</summary>
public class AutoEquipConfig : Dictionary<CreatureClass, List<AutoEquipConfig.Entry>>
{
    public class Entry
    {
        public StatModifier Stat { get; set; } = new();
        public float Weight { get; set; }

        /// <summary>Caps the stat; -1 for no cap.</summary>
        public float Limit { get; set; } = -1;
    }
}
