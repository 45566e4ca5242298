using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Panels;
using Thornvale.Core.Model.State;

namespace Thornvale.Arena.Training;

/// <summary>The way to the training grounds. Who comes the first time is told what they are good for.</summary>
public sealed class ArenaFeature(ArenaPanel panel, SoundsManager sounds, WindowNotificationsManager news, Gamestate gamestate, OnboardingService onboarding, DialogPanelHelper dialogs)
    : NavigationElementBase
{
    const int Introduced = 30;

    public override async Task StartUp(object? parameters)
    {
        sounds.PlayMusic(Music.Menu);
        news.AllowedNotification = [];
        await panel.Open();
        if (gamestate.OnBoardProgress.ContentToShow(ContentType.ARENA, Introduced)) await Introduce();
    }

    Task Introduce() => dialogs.BeginDialog(new DialogPanel
    {
        Narrator = DialogPanel.NarratorType.KANI, Message = "tutorial.dialogues.arena", Offset = 200,
        DefaultCloseAction = () =>
        {
            dialogs.EndDialog().Forget();
            onboarding.ContentTutorialShown(ContentType.ARENA, OnBoardProgress.COMPLETE).Forget();
        },
    });
}
