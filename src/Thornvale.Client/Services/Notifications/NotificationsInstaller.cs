using Autofac;
using Thornvale.Client.App;

namespace Thornvale.Client.Services.Notifications;

public sealed class NotificationsInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<InGameNotificationsService>(eager: true);
        services.Single<NotificationSideBar>(eager: true);
    }
}
