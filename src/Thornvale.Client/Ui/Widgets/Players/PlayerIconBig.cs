namespace Thornvale.Client.Ui.Widgets;

/// <summary>The same, large, for a player's own page.</summary>
public sealed class PlayerIconBig : PlayerIconPresenter;
