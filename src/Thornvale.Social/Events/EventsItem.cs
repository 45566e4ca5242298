using Thornvale.Core.Model.Promotions;

namespace Thornvale.Social.Events;

/// <summary>A bill on the fence: an event, or a boost that somebody has announced.</summary>
/// <param name="ContentHtml">Its page.</param>
public abstract record EventsItemBase(int Id, string Name, string Description, string BannerUrl, string ContentHtml, InGameEventTag GroupTag, long StartTimestamp,
    long EndTimestamp)
{
    public bool NotificationEnable { get; init; }
}

public sealed record BoostGroupItem(int PromotionId, BoostContent Boost, LocalizationManager Texts)
    : EventsItemBase(PromotionId, Texts.GetTextOrWords(Boost.Name), Texts.GetTextOrWords(Boost.Description), Boost.BannerUrl, Boost.ContentUrl, Boost.EventGroupTag,
        Boost.StartTimestamp, Boost.EndTimestamp);

public sealed record EventsItem(Event Event, LocalizationManager Texts)
    : EventsItemBase(Event.Id, Texts.GetTextOrWords(Event.Data.Name), Texts.GetTextOrWords(Event.Data.Description), Event.Data.BannerUrl, Event.Data.ContentUrl,
        Event.Data.EventGroup, Event.Data.StartTimestamp, Event.Data.EndTimestamp)
{
    public EventState.EventCurrentState Status { get; } = Event.State.Status;

    /// <summary>Nothing more is to be had there. In competitions and where tasks begin anew one never knows.</summary>
    public bool IsDone => Status == EventState.EventCurrentState.COMPLETED && !Event.Data.EventSpecialTypes.Contains(InGameEventSpecialType.COMPETITION) &&
        !(Event.SubEventTabs.Count > 0 && Event.SubEvents.Exists(step => step.IsRepeatable));
}
