using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Contracts.Events;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Social.Calendars;

public sealed class CalendarsModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<CalendarsScene>();
        services.Single<CalendarsPanel>();
        services.Single<CalendarOffers>();
        services.Single<PlaytimeRewardsPanel>();
    }

    public IEnumerable<IFeatureEntry> Features => [new CalendarsFeatureEntry { Element = typeof(CalendarsScene) }];
}
