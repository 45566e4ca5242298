using Thornvale.Client.Services.Localization;
using Thornvale.Core.Model.Promotions;
using Thornvale.Core.Model.State;

namespace Thornvale.Social.Events;

/// <summary>A bill on the fence: an event, or a boost that somebody has announced.</summary>
public abstract record EventsItemBase(int Id, string Name, string Description, string BannerUrl, InGameEventTag GroupTag, long StartTimestamp, long EndTimestamp)
{
    public bool NotificationEnable { get; init; }
}

public sealed record BoostGroupItem(int PromotionId, BoostContent Boost)
    : EventsItemBase(PromotionId, Boost.Name, Boost.Description, Boost.BannerUrl, Boost.EventGroupTag, Boost.StartTimestamp, Boost.EndTimestamp);

public sealed record EventsItem(Event Event, LocalizationManager Texts)
    : EventsItemBase(Event.Id, Texts.GetTextOrWords(Event.Data.Name), Texts.GetTextOrWords(Event.Data.Description), Event.Data.BannerUrl, Event.Data.EventGroup,
        Event.Data.StartTimestamp, Event.Data.EndTimestamp)
{
    public EventState.EventCurrentState Status { get; } = Event.State.Status;
}
