namespace Thornvale.Client.Analytics;

/// <summary>What outside services get to hear of an event: their own name for it, and few of its properties under their names.</summary>
/// <param name="Parameters">The event's properties, and what the services call them.</param>
sealed record PlatformEvent(string Name, params (string Property, string Parameter)[] Parameters)
{
    Func<AnalyticsEvent, bool> _condition = _ => true;

    public bool Concerns(AnalyticsEvent analyticsEvent) => _condition(analyticsEvent);
    public PlatformEvent If(string property, string value) => When(analyticsEvent => analyticsEvent.GetText(property) == value);
    public PlatformEvent Unless(string property, string value) => When(analyticsEvent => analyticsEvent.GetText(property) != value);

    PlatformEvent When(Func<AnalyticsEvent, bool> condition) => this with { _condition = analyticsEvent => _condition(analyticsEvent) && condition(analyticsEvent) };
}
