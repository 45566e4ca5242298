using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Net.Messages;

namespace Thornvale.Client.Ui.Windows;

/// <summary>The smallest windows: a title, a sentence and one button.</summary>
public static class WindowsHelper
{
    /// <summary>A click that returns a failed <see cref="Result"/> does this by itself. What was broken off with the connection is no news.</summary>
    public static Task PushErrorWindow(WindowStack windowStack, ErrorData error) =>
        error.Code == MessageResult.Cancelled ? Task.CompletedTask : PushErrorWindow(windowStack, error.Message);

    /// <param name="errorMessage">Words, or the key of them.</param>
    public static Task<ConfirmWindow2.ActionType> PushErrorWindow(WindowStack windowStack, string errorMessage) =>
        errorMessage.Length > 0
            ? PushInfoWindow(windowStack, "window.error.title", "window.error.message", Text.Escape(errorMessage))
            : PushInfoWindow(windowStack, "window.error.title", "window.error.unknown");

    public static Task<ConfirmWindow2.ActionType> PushInfoWindow(WindowStack windowStack, string titleId, string messageId, params List<string> parameters) =>
        windowStack.Ask(new ConfirmWindow2(windowStack)
        {
            Title = titleId,
            Message = messageId,
            MessageParameters = parameters,
            Option2 = ButtonConfigHelper.Default("window.button.ok"),
        });
}
