using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>A squad of either guild with all that its screens tell of it.</summary>
public sealed record WarSquad(string Id, int Number, TeamData Team, TeamState? State, TeamBattleData Record)
{
    /// <summary>One without a name is called by its place.</summary>
    public string Name { get; init; } = "";
    public ProfileInfo Owner { get; init; } = new();
    public DragonData Dragon { get; init; }
    public CreatureRarity Rarity { get; init; }
    public bool IsMine { get; init; }
    /// <summary>Where it stands now; an empty id for one that is at home or has lost its field.</summary>
    public FieldIdType Field { get; init; }
    /// <summary>The trap under it, if any.</summary>
    public Trap? Trap { get; init; }

    public bool IsPlaced => Field.InteractiveId.Length > 0;
    public bool IsLocked => State?.IsLocked ?? Team.IsLocked;
    /// <summary>How often it was attacked: that tires it.</summary>
    public int UseCount => State?.UseCount ?? 0;

    /// <summary>The part of his health that a hero has left.</summary>
    public float HealthOf(GuildWarHero hero) => State?.HealthOf(hero) ?? 1;
}
