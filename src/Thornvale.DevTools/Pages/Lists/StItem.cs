namespace Thornvale.DevTools;

/// <param name="Selected">It is red.</param>
public sealed record StItem(int Id, string Text, int Value, bool Selected = false);

/// <param name="Name">No two sections have the same.</param>
public sealed record StSection(string Name, List<StItem> Items);
