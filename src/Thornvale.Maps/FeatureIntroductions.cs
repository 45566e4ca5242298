using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.State;
using ClickSource = Thornvale.Client.Analytics.GamePreparationEvents.ClickSource;
using WindowAction = Thornvale.Client.Analytics.GamePreparationEvents.ContentWindowAction;

namespace Thornvale.Maps;

/// <summary>Says a word about a part of the game before the first visit, and tells where a closed one opens.</summary>
public sealed class FeatureIntroductions(WindowStack windowStack, OnboardingService onboardingService, AnalyticsManager analytics)
{
    public bool Knows(ContentType introduction) => onboardingService.IsCompleted(introduction);

    /// <param name="introduction">Under which the server remembers that the player knows it.</param>
    /// <returns>Whether he goes there now.</returns>
    public async Task<bool> Introduce(ContentType introduction, Func<WindowStack, FeatureAvailabilityWindow> create)
    {
        if (Knows(introduction)) return true;
        var answer = await windowStack.PushForResult<ConfirmWindow2.ActionType>(create(windowStack));
        onboardingService.ContentTutorialShown(introduction, OnBoardProgress.COMPLETE).Forget();
        return answer == ConfirmWindow2.ActionType.OPTION_2;
    }

    /// <param name="source">The screen, for the statistics.</param>
    /// <returns>Whether the player wants to see the place.</returns>
    public async Task<bool> ShowLocked(ContentType content, Func<WindowStack, FeatureAvailabilityWindow> create, string source)
    {
        Report(WindowAction.VIEW);
        var goes = await windowStack.PushForResult<ConfirmWindow2.ActionType>(create(windowStack)) == ConfirmWindow2.ActionType.OPTION_2;
        Report(goes ? WindowAction.GO : WindowAction.CLOSE);
        return goes;

        void Report(WindowAction action) => analytics.Send(analytics.GamePreparationEvents.LockedContentEvent(content, action, ClickSource.ICON, source));
    }
}
