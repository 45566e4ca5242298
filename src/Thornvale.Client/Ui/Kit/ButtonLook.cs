namespace Thornvale.Client.Ui.Kit;

/// <summary>The appearances of buttons. One Positive or Purchase button a screen, or one in each offer; it stands at the right.</summary>
public enum ButtonLook { Default, Positive, Purchase, Negative, Alternative, Unimportant }
