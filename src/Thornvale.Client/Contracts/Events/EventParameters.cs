using Thornvale.Core.Model.Promotions;

namespace Thornvale.Client.Contracts.Events;

/// <summary>Opens the list of events, or what one is about.</summary>
public sealed record EventsParameters
{
    public enum Mode { LIST, DETAILS }

    public Mode OpenMode { get; set; }
    /// <summary>That of the list.</summary>
    public int Tab { get; set; }
    public int EventItemId { get; set; }
    public string? EventId { get; set; }
    public string? BackAnchor { get; set; }
}

/// <summary>Opens an event with battles of its own.</summary>
public sealed record BattleEventParameters
{
    public string EventId { get; set; } = "";
    public string? TabId { get; set; }
}

public sealed record BattlePassSceneParameters
{
    public BattlePassType Type { get; set; }
    public bool CameFromNotification { get; set; }
}

public sealed record ChallengesPanelParameters
{
    public int StartTab { get; set; }
}

public sealed record CalendarsSceneParameters
{
    public string StartCalendarId { get; set; } = "";
}
