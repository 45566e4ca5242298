using Autofac;
using Thornvale.Client.Contracts.Events;
using Thornvale.Client.Services.Calendars;
using Thornvale.Social.Calendars.Lessons;

namespace Thornvale.Social.Calendars;

public sealed class CalendarsModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<CalendarsScene>();
        services.Single<CalendarsPanel>();
        services.Single<CalendarOffers>();
        services.Single<PlaytimeRewardsPanel>();
        services.Single<CalendarsHandler>();
        services.Single<CalendarsHandlers>();
        services.RedDot(Destinations.Calendars, (CalendarsService calendars) => calendars.HasPrizeToClaim());
        services.RedDot(Destinations.Calendars, (PlaytimeRewardsService playtime) => playtime.AreAnyRewardsToClaim(), isPrize: true);
    }

    public IEnumerable<IFeatureEntry> Features => [new CalendarsFeatureEntry { Element = typeof(CalendarsScene), Panels = [typeof(CalendarsPanel)] }];
}
