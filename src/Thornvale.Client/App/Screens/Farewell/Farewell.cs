using Autofac;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Reminders;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.App;

/// <summary>Whoever closes the window sees for a moment what he can look forward to. A click ends it at once.</summary>
public sealed class Farewell(Game game, Notifications reminders, IServerClock clock, NavigationManager navigation, IOnboardingState onboarding,
    [Inject("BlockingLayer")] ExclusivePanelManager layer) : IInitialize
{
    const float Moment = 2.5f;
    const long Day = 24 * 3600;

    public void Initialize() => game.Farewell = Say;

    async Task Say()
    {
        var isBusy = onboarding.IsActive || layer.TargetPanel != null || !FeatureRules.CanNavigateAnywhere(navigation.CurrentElement, navigation.CurrentElementName);
        var soon = reminders.Upcoming().Where(reminder => reminder.Timestamp <= clock.CurrentServerTime + Day);
        Reminder[] coming = [.. soon.OrderBy(reminder => reminder.Timestamp).DistinctBy(reminder => reminder.Type)];
        if (isBusy || coming.Length == 0) return;
        var panel = new FarewellPanel(coming);
        await layer.SwitchTo(panel);
        await Task.WhenAny(panel.Seen, game.Loop.Delay(Moment));
    }
}

public sealed class FarewellInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services) => services.Single<Farewell>(eager: true);
}
