using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Services.Localization;
using Thornvale.Core.Model.Config;
using Thornvale.Server.World;

namespace Thornvale;

/// <summary>The game's configuration. Without a server, as in the gallery, it is that of the world which the local server comes with.</summary>
public sealed class OfflineWorld : IFeatureModule
{
    SampleWorld World => field ??= SampleWorld.Load();

    public void Install(ContainerBuilder services)
    {
        services.Register(context => context.Resolve<ClientOptions>().Offline ? World.Config : new GameConfig()).SingleInstance();
        services.RegisterBuildCallback(scope =>
        {
            if (!scope.Resolve<ClientOptions>().Offline) return;
            var texts = scope.Resolve<LocalizationManager>();
            texts.ChangeLanguage(texts.CurrentLanguage, World.Translations[texts.CurrentLanguage]);
        });
    }
}
