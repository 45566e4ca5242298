using Autofac;
using Thornvale.Client.Contracts.Developer;

namespace Thornvale.DevTools;

/// <summary>What developers and testers see over the game. The program brings it only when it was started with "--developer".</summary>
public sealed class DevToolsModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.RegisterType<ConsoleLogs>().AsSelf().As<IDeveloperConsole>().SingleInstance().AutoActivate();
        services.RegisterType<TutorialHistory>().AsSelf().As<IAnalyticsTracker>().SingleInstance();
        services.Single<DiagnosticsService>(eager: true);
        services.Single<LoadingScreensDebugScene>();
        services.Single<LoadingScreensDebugPanel>();
    }

    public IEnumerable<string> Scenes => ["DeveloperScene"];
    public IEnumerable<IFeatureEntry> Features => [new LoadingScreensDebugFeatureEntry()];
}
