using Thornvale.Client.App;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Navigation;
using Button = Thornvale.Client.Ui.Bars.BottomBar.Button;

namespace Thornvale.Client.Ui.Panels;

/// <summary>What a screen does with a lesson that it doesn't know: nothing can be clicked there but the way to where the lesson goes on.</summary>
public sealed class OnboardingHelper(RootPanel rootPanel, BottomBar bottomBar, NavigationManager navigationManager, ApplicationNavigation applicationNavigation,
    ITutorialManager tutorialManager)
{
    static readonly Dictionary<DefaultAction, (string Feature, Button[] Buttons)> Ways = new()
    {
        [DefaultAction.GO_BACK] = ("", [Button.BACK]),
        [DefaultAction.LOBBY] = (ApplicationFeatures.LOBBY, [Button.LOBBY]),
        [DefaultAction.HEROES] = (ApplicationFeatures.HEROES, [Button.HEROES]),
        [DefaultAction.MISSIONS] = (ApplicationFeatures.MISSIONS, [Button.MISSIONS]),
        [DefaultAction.ALTAR] = (ApplicationFeatures.SCROLLS_ALTAR, [Button.ALTAR, Button.ALTAR_BOOST]),
        [DefaultAction.GUILD] = (ApplicationFeatures.GUILDS, [Button.GUILD]),
        [DefaultAction.SHOP] = (ApplicationFeatures.SHOP, [Button.SHOP]),
    };

    /// <param name="words">What the lesson has to say in passing.</param>
    public IEnumerable<LessonStep> SendOn(IOnboarding lesson, DialogPanel? words = null)
    {
        var (feature, buttons) = Ways[lesson.DefaultAction];
        var here = navigationManager.CurrentElementName;
        // Where the bar shows no such button, as on a page with a bar of its own, the player is brought there at once.
        if (feature != here && rootPanel.BottomBar.TargetPanel == bottomBar && buttons.Any(button => bottomBar.GetButtonState(button) is { Visible: true }))
        {
            yield return new(words == null ? "DefaultHandler" : "HexMapMessage")
            {
                Words = words, CanGoBack = true, Until = LessonStep.PlayerLeaves, Light = on => bottomBar.SetTutorialMode(on, on ? buttons : []),
            };
        }
        else if (tutorialManager.StartingFeature is var (start, parameters) && start != here)
            yield return new("DefaultHandler") { Do = () => applicationNavigation.MoveTo(start, parameters) };
        yield return new() { Until = LessonStep.PlayerLeaves }; // there is no way on
    }
}
