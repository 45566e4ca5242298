namespace Thornvale.Client.Ui.Widgets;

/// <summary>A tab with its icon above its name, for many in a row.</summary>
public sealed class IconTab : TabBarButton;
