namespace Thornvale.Client.Analytics;

/// <summary>The phases of the guild's war.</summary>
public sealed class GuildWarAnalyticsService(SignalBus signalBus, AnalyticsManager analytics) : IInitialize, IDisposable
{
    IDisposable? _subscription;

    public void Initialize() => _subscription = signalBus.Subscribe<OnWarPhaseChangedSignal>(signal =>
    {
        if (!string.IsNullOrEmpty(signal.WarId)) analytics.Send(analytics.GuildWarEvents.PhaseChangeEvent(signal.WarId));
    });

    public void Dispose() => _subscription?.Dispose();
}
