namespace Thornvale.Social.Events;

/// <summary>A part of an event's page that follows what the player does.</summary>
public abstract class EventBlock : HelpBlockView
{
    /// <summary>When the page has come, and with each change.</summary>
    public abstract void Show(EventsDetailsPanel panel);
}
