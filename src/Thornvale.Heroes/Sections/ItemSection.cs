namespace Thornvale.Heroes.Sections;

/// <summary>A part of a long list of things, which can be folded up.</summary>
/// <param name="Key">Tells it from the others.</param>
public sealed record ItemSection(string Key, IReadOnlyList<SectionItem> Items, bool IsExpanded = true)
{
    /// <summary>The key of its title; a section without one can't be folded up.</summary>
    public string TitleIds { get; init; } = "";
    /// <summary>The key of a line below the title.</summary>
    public string NoteIds { get; init; } = "";
    /// <summary>A gear set, whose sign stands before the title.</summary>
    public string GearSet { get; init; } = "";
}

/// <summary>A thing in a section, as the player sees it now.</summary>
public sealed record SectionItem(int Id, ItemLook Look)
{
    /// <summary>The page tells about it.</summary>
    public bool IsSelected { get; init; }
    /// <summary>It is one of several that are to be sold.</summary>
    public bool IsTicked { get; init; }
    public bool IsNew { get; init; }
    /// <summary>A hero wears it.</summary>
    public bool IsWorn { get; init; }
}
