namespace Thornvale.Guilds.War;

/// <summary>A squad in a list, or a free place of a field.</summary>
/// <param name="Key">Tells the row again.</param>
/// <param name="Squad">Nothing for a free place.</param>
public sealed record WarSquadItem(object Key, WarSquad? Squad, params WarSquadButton[] Buttons)
{
    /// <summary>The key of a word about where it is, or isn't.</summary>
    public string NoteIds { get; init; } = "";
    /// <summary>Stands above the first squad of each owner in a list that is sorted by them.</summary>
    public string Heading { get; init; } = "";
    /// <summary>Fills a free place; nothing where it waits for the one before.</summary>
    public Func<Task>? Fill { get; init; }
    /// <summary>Chooses the squad's trap; nothing where it is only shown.</summary>
    public Func<Task>? ChooseTrap { get; init; }
}

/// <summary>What can be done with a squad.</summary>
public sealed record WarSquadButton(ButtonConfig Config, Func<Task> Click);
