namespace Thornvale.Client.Ui.Windows;

/// <summary>Who somebody is.</summary>
/// <param name="Name">The key of the name.</param>
public sealed record CreatureDetails(string AppearanceId, string Name, TileColor Color, CreatureRarity Rarity)
{
    public CreatureClass Class { get; init; }
    public CreatureFaction Faction { get; init; }
    public int Level { get; init; } = 1;
    public int Ascension { get; init; }
    public int Awakening { get; init; }
    public int BloodStars { get; init; }
    public bool IsDead { get; init; }
    public RelicData? Relic { get; init; }
}

/// <summary>One statistic as it is now.</summary>
/// <param name="Value">A share for those that are shown in percent.</param>
/// <param name="Change">What effects add or take; a share, but for mana.</param>
public readonly record struct CreatureStat(Statistics Kind, float Value, float Change = 0);

/// <summary>When a skill works.</summary>
public enum SkillUse { ACTIVE, PASSIVE, LEADER, RELIC }

/// <summary>A skill with the keys of its texts.</summary>
public sealed record CreatureSkill(SkillUse Use, string Icon, string Name, string Description)
{
    /// <summary>Of its configuration at this level; dragons' skills have none.</summary>
    public string Id { get; init; } = "";
    /// <summary>0: it has no levels, or they are none of the player's business.</summary>
    public int Level { get; init; }
    /// <summary>What a leader gives his team, in the player's language.</summary>
    public string Bonus { get; init; } = "";
    /// <summary>It comes with a higher level.</summary>
    public bool Locked { get; init; }

    /// <summary>The key of what such a skill is called.</summary>
    public string Kind => $"heroes.skill.{Use.ToString().ToLowerInvariant()}.header";
    /// <summary>What the statistics of the game call its window.</summary>
    public string Tooltip => Use switch
    {
        SkillUse.LEADER => "hero_details_leader_skill_tooltip",
        SkillUse.PASSIVE => "hero_details_passive_skill_tooltip",
        _ => "hero_details_skill_tooltip",
    };
    /// <summary>The key of when it works; a leader's tells his bonus, too.</summary>
    public string When => Locked ? "creature.skill.later" : $"creature.skill.{Use.ToString().ToLowerInvariant()}";
}

/// <summary>Something that works on somebody now.</summary>
/// <param name="Turns">0 when it stays.</param>
/// <param name="Beneficial">Nothing for what belongs to the creature itself.</param>
public sealed record CreatureStatus(string Icon, string Name, string Description, int Turns = 0, bool? Beneficial = null)
{
    /// <summary>How far an ability that counts has come.</summary>
    public int? Count { get; init; }
    /// <summary>The part of its way.</summary>
    public float Progress { get; init; }
}

/// <summary>What somebody has left in a battle.</summary>
public sealed record CreatureVitality(int Health, int MaxHealth, int Mana, int Shield, int MaxShield)
{
    public const int MaxMana = 100;
}
