namespace Thornvale.Maps.Reveals;

/// <summary>A hero or a dragon whom the player has for the first time.</summary>
/// <param name="showDetails">Opens the window that tells all about him.</param>
public sealed class NewCreaturePanel(string appearanceId, string name, CreatureRarity rarity, int stars, string kind, string kindIcon,
    Func<Task> showDetails) : RevealPanel
{
    public string AppearanceId => appearanceId;

    /// <summary>The key of a text.</summary>
    public string Name => name;
    public CreatureRarity Rarity => rarity;
    public int Stars => stars;

    /// <summary>The key of what he is, and its picture.</summary>
    public string Kind => kind;
    public string KindIcon => kindIcon;

    /// <summary>The key of the words above him.</summary>
    public required string Header { get; init; }
    public required IReadOnlyList<CreatureSkill> Skills { get; init; }

    /// <summary>The first four are shown. Of a dragon his skills tell enough.</summary>
    public IReadOnlyList<CreatureStat> Stats { get; init; } = [];

    /// <summary>What is heard when he appears.</summary>
    public UISoundId? Sound { get; init; }

    public Task ShowDetails() => showDetails();
}
