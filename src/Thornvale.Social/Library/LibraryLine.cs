namespace Thornvale.Social.Library;

public enum LibraryLevel { CHAPTER, HEADING, PAGE }

/// <summary>A line of the library.</summary>
/// <param name="Key">Differs from that of all others.</param>
/// <param name="Book">Counts the chapters.</param>
/// <param name="IsOpen">What stands below it is shown.</param>
/// <param name="Click">Opens or folds it, or shows the page.</param>
public sealed record LibraryLine(string Key, LibraryLevel Level, int Book, string TitleIds, string Icon, bool IsOpen, Action Click);
