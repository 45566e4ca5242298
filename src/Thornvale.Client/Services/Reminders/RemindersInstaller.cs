using Autofac;
using Thornvale.Client.App;

namespace Thornvale.Client.Services.Reminders;

public sealed class RemindersInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<DesktopNotifications>();
        services.Single<SystemNotification>();
        services.Single<Notifications>();
    }
}
