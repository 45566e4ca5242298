using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Tells how something has ended, in a light that says so too.</summary>
public sealed class InformationWindow(WindowStack windowStack) : IQuestion<InformationWindow.ActionType>
{
    public enum WindowType { SUCCESS, FAILURE }
    public enum ActionType { CONFIRM }

    public required string TitleIds { get; init; }
    public required string DescriptionIds { get; init; }
    public string ConfirmIds { get; init; } = "window.button.ok";
    public WindowType Type { get; init; }

    public void ConfirmAction() => windowStack.Answer(this, ActionType.CONFIRM).Forget();
}
