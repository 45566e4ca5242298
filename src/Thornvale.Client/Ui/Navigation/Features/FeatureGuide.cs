using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Services.Switches;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Client.Ui.Navigation;

/// <summary>Leads the player to the parts of the game: says a word about each before the first visit, and tells where a closed one opens.</summary>
public sealed class FeatureGuide(
    FeaturesManager featuresManager,
    NavigationManager navigationManager,
    ApplicationNavigation applicationNavigation,
    OnboardingService onboardingService,
    ActiveFeaturesService switches,
    WindowStack windowStack,
    ToastManager2 toastManager,
    AnalyticsManager analytics)
{
    /// <summary>Whether the game has it. What is not there yet stays closed, whatever the player has reached.</summary>
    public bool Exists(Destination destination) =>
        navigationManager.Exists(destination.Feature) && (destination.Switch.Length == 0 || switches.IsFeatureActive(destination.Switch));

    public bool IsOpen(Destination destination) => Exists(destination) && featuresManager.IsReached(destination);

    /// <summary>What a click on a button does that leads there.</summary>
    /// <param name="source">The screen, for the statistics.</param>
    public Task Visit(Destination destination, string source) => Visit(destination, IsOpen(destination), source);

    /// <inheritdoc cref="Visit(Destination, string)"/>
    /// <param name="open">Whether the button shows it as open: a screen or a lesson may keep it closed.</param>
    public Task Visit(Destination destination, bool open, string source, string clickSource = ClickSource.ICON)
    {
        if (open) return IntroduceAndGo(destination);
        if (destination.Locked != null && !featuresManager.IsReached(destination)) return ShowLocked(destination, source, clickSource);
        toastManager.Show(new Toast { Description = "window.coming_soon.label" });
        return Task.CompletedTask;
    }

    public Task GoTo(Destination destination) => applicationNavigation.GoToFeature(destination.Feature, destination.Parameters);

    async Task IntroduceAndGo(Destination destination)
    {
        if (await Introduce(destination)) await GoTo(destination);
    }

    /// <summary>Tells how it opens, and shows the region where it does to those who ask.</summary>
    public async Task ShowLocked(Destination destination, string source, string clickSource = ClickSource.ICON)
    {
        Report(ContentWindowAction.VIEW);
        var goes = await Ask(destination.Locked!(windowStack));
        Report(goes ? ContentWindowAction.GO : ContentWindowAction.CLOSE);
        if (goes) await applicationNavigation.OpenRegionMapAsync(BattleType.HEX_MAP, destination.Region);

        void Report(ContentWindowAction action) =>
            analytics.Send(analytics.GamePreparationEvents.LockedContentEvent(destination.ReportedAs, action, clickSource, source));
    }

    public bool Knows(ContentType introduction) => onboardingService.IsCompleted(introduction);

    public bool NeedsIntroduction(Destination destination) => destination.Unlocked != null && !Knows(destination.Introduction);

    /// <returns>Whether the player goes there now.</returns>
    public Task<bool> Introduce(Destination destination) =>
        destination.Unlocked == null ? Task.FromResult(true) : Introduce(destination.Introduction, destination.Unlocked);

    /// <param name="introduction">Under which the server remembers that the player knows it.</param>
    public async Task<bool> Introduce(ContentType introduction, Func<WindowStack, FeatureAvailabilityWindow> create)
    {
        if (Knows(introduction)) return true;
        var goes = await Ask(create(windowStack));
        onboardingService.ContentTutorialShown(introduction, OnBoardProgress.COMPLETE).Forget();
        return goes;
    }

    async Task<bool> Ask(FeatureAvailabilityWindow window) =>
        await windowStack.Ask(window) == ConfirmWindow2.ActionType.OPTION_2;
}
