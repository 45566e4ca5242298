using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Contracts.Events;
using Thornvale.Client.Ui.Navigation;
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
    }

    public IEnumerable<IFeatureEntry> Features => [new CalendarsFeatureEntry { Element = typeof(CalendarsScene) }];
}
