namespace Thornvale.Core.Model.State;

/// <summary>One dragon at one level, with all that screens and battles need. The empty value is no dragon.</summary>
public record struct DragonData
{
    /// <summary>Above 0 for a dragon that the player owns.</summary>
    public int DragonId { get; set; }
    public string? DragonConfigId { get; set; }
    public string? AppearanceId { get; set; }

    /// <summary>At most three: the active skill and two passive ones.</summary>
    public SkillData[]? SkillsData { get; set; }
    public TileColor Color { get; set; }
    public int Level { get; set; }
    public int Stars { get; set; }
    public int Attack { get; set; }
    public float CriticalRateFactor { get; set; }
    public float CriticalDamageFactor { get; set; }

    public readonly bool Invalid => string.IsNullOrEmpty(DragonConfigId);
    public readonly bool Unlocked => DragonId > 0;

    /// <summary>The active skill; empty when there is none.</summary>
    public readonly string SkillConfigId => SkillsData == null ? "" : Array.Find(SkillsData, skill => !skill.IsPassive).Id ?? "";

    public record struct SkillData
    {
        public string? Id { get; set; }
        public string? Icon { get; set; }
        public string? NameIds { get; set; }
        public string? DescriptionIds { get; set; }
        public string? UnlockIds { get; set; }
        public CreatureRarity Rarity { get; set; }
        public bool Unlocked { get; set; }
        public bool IsPassive { get; set; }
    }
}
