using Autofac;
using Thornvale.Client.App;
using Thornvale.Core.Net;
using Thornvale.Core.Net.Messages;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Client.Services.Network;

/// <summary>The way to the game server, the live objects that its replies change, and the message of every route, found by itself.</summary>
public sealed class NetworkInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<Gamestate>().OnActivated(made =>
        {
            var state = (Gamestate)made.Instance;
            state.Regenerators.Connect(made.Context.Resolve<IServerClock>());
            state.GameItems.Connect(made.Context.Resolve<GameConfig>().GameItemsConfig, state.Regenerators);
        });
        services.Single<GuildDetails>();
        services.Single<GameConfig>();
        services.Single<SignalBus>();

        services.Single<NetworkLog>();
        services.Single<RequestId>();
        services.Single<KivConnectionStats>();
        services.Single<MessageContext>();
        services.Register(context => context.Resolve<MessageContext>().GuildWarState).ExternallyOwned();
        // There are hundreds of them, all without parameters: preparing to construct them costs far more than doing so.
        foreach (var message in KivMessages.Create()) services.RegisterInstance(message).As(message.GetType(), typeof(IKivMessage));
        services.Single<KivConnection>(eager: true).OnActivated(made => made.Context.Resolve<NetworkTick>());
        services.Single<NetworkReachabilityHelper>().OnActivated(made => made.Context.Resolve<ReachabilityTick>());
        services.Single<NetworkTick>();
        services.Single<ReachabilityTick>(); // downloads need it before anybody connects

        // Whoever signs the player in brings his account and the addresses.
        // The game itself connects without a proxy, so that its requests need none either, and a proxy would not find a server on this computer.
        services.RegisterInstance(new HttpClient(new HttpClientHandler { UseProxy = false }) { Timeout = Timeout.InfiniteTimeSpan });
        services.RegisterType<DefaultReportingService>().As<IReportingService>().SingleInstance();
        services.Single<RestApi>();
        services.Single<HealthCheckApi>();
        services.Single<AssetsApi>();
        services.Single<AccountApi>();
        services.Single<FirebaseApi>();
        services.Single<AdvertsApi>();
    }

    sealed class NetworkTick(KivConnection connection, KivConnectionStats stats) : ITick
    {
        public void Tick(float dt)
        {
            connection.Tick();
            stats.Tick();
        }
    }

    sealed class ReachabilityTick(NetworkReachabilityHelper reachability) : ITick
    {
        public void Tick(float dt) => reachability.Tick();
    }
}
