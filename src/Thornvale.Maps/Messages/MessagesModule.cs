using Autofac;

namespace Thornvale.Maps.Messages;

public sealed class MessagesModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.RegisterType<LetterOpener>().As<IPromotionOpener>().SingleInstance();
        services.RegisterType<MailingListOpener>().As<IPromotionOpener>().SingleInstance();
    }
}
