using Thornvale.Client.Analytics;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Client.Services.Promotions;

/// <summary>Sends the events that the server wants to see, one after the other. It hears of each, and takes its promotion away.</summary>
public sealed class CrmAnalyticsEventService(SignalBus signals, Gamestate gamestate, AnalyticsManager analytics, CrmService crm) : IInitialize, IDisposable
{
    IDisposable? _changes;
    bool _sendingEvent;

    public void Initialize() => _changes = signals.Subscribe<OnGamestateChangedSignal>(() => SendEvents().Forget());
    public void Dispose() => _changes?.Dispose();

    async Task SendEvents()
    {
        if (_sendingEvent) return;
        _sendingEvent = true;
        try
        {
            foreach (var promotion in gamestate.ActiveCrmPromotions.GetByContentType<AnalyticsEventContent>())
            {
                analytics.Send(analytics.CrmEvents.CrmAnalyticsEvent(((AnalyticsEventContent)promotion.Content).EventName));
                await crm.SendPromotionShown(promotion.PromotionId);
            }
        }
        finally { _sendingEvent = false; }
    }
}
