using Autofac;
using Thornvale.Client.App;

namespace Thornvale.Client.Services.Chat;

public sealed class ChatInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<ChatRequests>();
        services.Single<ChatPushes>();
        services.Single<ChatService>(eager: true);
        services.Single<ChatLines>();
        services.Factory<ChatBar>();
        services.Factory<SelectChatChannelWindow>();
        services.Single<HeroSharing>();
    }
}
