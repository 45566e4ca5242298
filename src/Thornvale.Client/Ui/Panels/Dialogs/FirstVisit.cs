using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Client.Ui.Panels;

/// <summary>Tells those who come to a part of the game for the first time what it is good for.</summary>
public sealed class FirstVisit(Gamestate gamestate, OnboardingService onboarding, DialogPanelHelper dialogs)
{
    const int Introduced = 30;

    /// <param name="message">A text key.</param>
    public Task Greet(ContentType content, DialogPanel.NarratorType narrator, string message)
    {
        if (!gamestate.OnBoardProgress.ContentToShow(content, Introduced)) return Task.CompletedTask;
        return dialogs.BeginDialog(new DialogPanel
        {
            Narrator = narrator, Message = message, Offset = 200,
            DefaultCloseAction = () =>
            {
                dialogs.EndDialog().Forget();
                onboarding.ContentTutorialShown(content, OnBoardProgress.COMPLETE).Forget();
            },
        });
    }
}
