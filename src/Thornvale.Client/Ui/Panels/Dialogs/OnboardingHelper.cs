using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Ui.Bars;
using Button = Thornvale.Client.Ui.Bars.BottomBar.Button;

namespace Thornvale.Client.Ui.Panels;

/// <summary>What a screen does with a lesson that it doesn't know: nothing can be clicked there but the way to where the lesson goes on.</summary>
public sealed class OnboardingHelper(DialogPanelHelper dialogs, BottomBar bottomBar)
{
    public void HandleUnknownOnboarding(IOnboarding onboarding)
    {
        dialogs.BeginDimmedBlocker(goBackEnabled: true).Forget();
        SetupDefaultBottomBar(onboarding);
    }

    public void SetupDefaultBottomBar(IOnboarding onboarding) => bottomBar.SetTutorialMode(true, onboarding.DefaultAction switch
    {
        DefaultAction.GO_BACK => [Button.BACK],
        DefaultAction.HEROES => [Button.HEROES],
        DefaultAction.MISSIONS => [Button.MISSIONS],
        DefaultAction.ALTAR => [Button.ALTAR, Button.ALTAR_BOOST],
        DefaultAction.GUILD => [Button.GUILD],
        DefaultAction.SHOP => [Button.SHOP],
        _ => [Button.LOBBY],
    });

    public void CleanUpUnknownOnboarding()
    {
        dialogs.EndDialog().Forget();
        bottomBar.SetTutorialMode(false, Button.NONE);
    }
}
