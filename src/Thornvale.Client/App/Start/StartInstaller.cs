using Autofac;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.App;

/// <summary>The screens that the player may see before there is a game.</summary>
public sealed class StartInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<ApplicationStart>();
        services.Single<GameBeginning>();
        services.Single<TermsOfServiceManager>();
        services.Single<TermsOfService2>();
        services.Single<TermsOfServicePanel>();
        services.Single<LoadingScreen2>();
        services.Single<LoadingScreenPanel>();
        services.Single<InvalidVersion>();
        services.Single<InvalidVersionPanel>();
        services.Single<Disconnected>();
        services.Single<DisconnectedPanel>();
        services.Single<ServerMaintenancePanel>();
        services.Single<DisconnectedManager>();
        services.Single<SoftDisconnectPanel>();
        services.Single<ReconnectPanel>();
        services.Single<NoNetworkPanel>();
        services.Single<CutsceneScene>();
        services.Single<CutscenePanel>();
        services.Single<ApplicationQuestionWindows2>();
        services.Single<AccountHelper>();
        services.Single<LogoutManager>();
        services.Single<LogoutPanel>();
        services.Single<LogoutSceneNavigation>();
        services.Single<LinkOpener>();
        services.Single<SystemLinks>();
    }

    public IEnumerable<IFeatureEntry> Features =>
        [new TermsOfServiceFeatureEntry(), new LoadingScreenFeatureEntry(), new DisconnectedFeatureEntry(), new InvalidVersionFeatureEntry(),
            new CutsceneFeatureEntry(), new UnlinkedFeatureEntry(ApplicationFeatures.LOGOUT) { Element = typeof(LogoutSceneNavigation) }];
}
