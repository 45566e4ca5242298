using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Windows;

/// <summary>The question with up to two answers that all features ask with: push it for its <see cref="ActionType"/>.</summary>
public class ConfirmWindow2(WindowStack windowStack) : IQuestion<ConfirmWindow2.ActionType>
{
    public enum ActionType { DEFAULT_CLOSE, OPTION_1, OPTION_2 }

    /// <summary>Text keys.</summary>
    public string Title { get; set; } = "";
    public string Message { get; set; } = "";
    public bool WithSeparator { get; set; }
    public List<string>? MessageParameters { get; set; }
    /// <summary>The player has to choose.</summary>
    public bool DisableDefaultClose { get; set; }
    public ButtonConfig? Option1 { get; set; }
    public ButtonConfig? Option2 { get; set; }

    public static ConfirmWindow2 Create(WindowStack windowStack, string title, string message, ButtonConfig? option1, ButtonConfig? option2 = null,
        bool withSeparator = false, bool disableDefaultClose = false) =>
        new(windowStack)
        {
            Title = title, Message = message, Option1 = option1, Option2 = option2, WithSeparator = withSeparator, DisableDefaultClose = disableDefaultClose,
        };

    public void ConfirmAction(ActionType action) => windowStack.Answer(this, action).Forget();
}
