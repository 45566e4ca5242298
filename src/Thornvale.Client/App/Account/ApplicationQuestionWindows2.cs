using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.App;

/// <summary>Asks in a window.</summary>
public sealed class ApplicationQuestionWindows2(WindowStack windowStack) : IUserConfirm
{
    public async Task<bool> GetAnswer(UserConfirmQuestion question, CancellationToken token)
    {
        var key = question switch
        {
            UserConfirmQuestion.USE_EXISTING_FB_ACCOUNT => "question.restore_fb",
            UserConfirmQuestion.USE_EXISTING_SOCIAL_ACCOUNT => "question.restore_google",
            UserConfirmQuestion.DISCARD_ACCOUNT => "question.discard_account",
            _ => throw new ArgumentOutOfRangeException(nameof(question), question, null),
        };
        var confirm = $"{key}.confirm";
        var window = ConfirmWindow2.Create(windowStack, $"{key}.title", $"{key}.message",
            question == UserConfirmQuestion.DISCARD_ACCOUNT ? ButtonConfigHelper.Quit(confirm) : ButtonConfigHelper.Default(confirm),
            ButtonConfigHelper.EmptyCancel($"{key}.cancel"));
        return await windowStack.Ask(window, token) == ConfirmWindow2.ActionType.OPTION_1;
    }
}
