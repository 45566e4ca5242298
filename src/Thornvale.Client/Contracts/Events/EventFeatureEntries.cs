using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Contracts.Events;

public sealed class EventsFeatureEntry() : FeatureEntryBase(ApplicationFeatures.EVENTS)
{
    /// <summary>Events/DETAILS?EventId=harvest</summary>
    public override bool ResolveParameters(IReadOnlyList<string> path, IReadOnlyList<NavigationManager.Parameter> parameters, out object? parsedParameters)
    {
        parsedParameters = path.Count == 0 ? null
            : !LinkValues.TryRead(path[0], out EventsParameters.Mode mode) ? new LinkProblem($"Failed to parse OpenMode from {path[0]}, reverting to default")
            : mode == EventsParameters.Mode.LIST ? null
            : parameters.Find("EventId") is not { } id ? new LinkProblem("Missing 'EventId' parameter, reverting to default")
            : new EventsParameters { OpenMode = mode, EventId = id };
        return true;
    }
}

public sealed class BattleEventFeatureEntry() : FeatureEntryBase(ApplicationFeatures.BATTLE_EVENTS)
{
    /// <summary>BattleEvent?EventId=harvest&amp;TabId=shop</summary>
    public override bool ResolveParameters(IReadOnlyList<string> path, IReadOnlyList<NavigationManager.Parameter> parameters, out object? parsedParameters)
    {
        var id = parameters.Find("EventId");
        parsedParameters = id == null ? new LinkProblem("Missing 'EventId' parameter, can't open battle event")
            : new BattleEventParameters { EventId = id, TabId = parameters.Find("TabId") };
        return id != null;
    }
}

public sealed class CalendarsFeatureEntry() : FeatureEntryBase(ApplicationFeatures.CALENDARS)
{
    /// <summary>CalendarsScene/spring</summary>
    public override bool ResolveParameters(IReadOnlyList<string> path, IReadOnlyList<NavigationManager.Parameter> parameters, out object? parsedParameters)
    {
        parsedParameters = path.Count == 0 ? null : new CalendarsSceneParameters { StartCalendarId = path[0] };
        return true;
    }
}
