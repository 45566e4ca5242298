/*
 * Builds the "help" events. Web content takes the same path as a help window: WebContentEvent
 * passes the content's text form as the id to HelpWindowEvent.
 */
using Thornvale.Client.Contracts.Help;

namespace Thornvale.Client.Analytics;

/// <summary>The help.</summary>
public sealed class HelpEvents(AnalyticsContext context) : EventBase(context, EventCategories.HELP)
{
    public enum HelpAction { View, Close }

    public AnalyticsEvent HelpWindowEvent(HelpAction helpAction, string id) => CreateEvent("help").AddParam("Action", helpAction).AddParam("Id", id);

    public AnalyticsEvent WebContentEvent(HelpAction helpAction, WebViewHelpContent content) => HelpWindowEvent(helpAction, $"{content}");
}
