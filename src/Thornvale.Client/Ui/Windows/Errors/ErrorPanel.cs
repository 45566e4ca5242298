using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.Ui.Windows;

/// <summary>A failure after which the screen cannot go on. There is one way out.</summary>
public sealed class ErrorPanel(ErrorData error, Action? callback)
{
    public ErrorData Error => error;
    public ButtonConfig ContinueButtonConfig { get; } = ButtonConfigHelper.Quit("global.confirm_window.quit");
    public void ContinueAction() => callback?.Invoke();
}
