namespace Thornvale.Client.Ui.Components;

/// <summary>The same without its name, for rows.</summary>
public sealed class SmallLeagueBadge : LeagueBadge;
