namespace Thornvale.Client.Ui.Widgets;

/// <summary>Explains something in a sentence. Like all tooltips here it is shown by <c>ToolTipManager2</c>.</summary>
/// <param name="Message">A key.</param>
public sealed record ToolTip2(string Message);

/// <summary>Explains what wearing a whole set of gear brings.</summary>
public sealed record SetTooltip2(string SetId, int MinStars, int MaxStars);

/// <summary>Lists what a piece of gear gives.</summary>
public sealed record GearTooltip(Gear Gear);

/// <summary>An item with its name and description, as keys.</summary>
/// <param name="IconId">The item's name.</param>
public sealed record IconTooltipWithDescription(string HeaderIDS, string DescriptionIDS, string IconId);
