using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Services.Localization;
using Thornvale.Core.Model.Config;
using Thornvale.Server.World;

namespace Thornvale;

/// <summary>The game's configuration. Without a server, as in the gallery, it is that of the world which the local server comes with.</summary>
public sealed class OfflineWorld : IFeatureModule
{
    /// <summary>It takes half a second, in which the window opens.</summary>
    readonly Task<SampleWorld> _world = Task.Run(() => SampleWorld.Load());

    public Task Ready => _world;

    public void Install(ContainerBuilder services)
    {
        services.Register(context => context.Resolve<ClientOptions>().Offline ? _world.GetAwaiter().GetResult().Config : new GameConfig()).SingleInstance();
        services.RegisterBuildCallback(scope =>
        {
            if (!scope.Resolve<ClientOptions>().Offline) return;
            var (world, texts) = (_world.GetAwaiter().GetResult(), scope.Resolve<LocalizationManager>());
            texts.ChangeLanguage(texts.CurrentLanguage, world.Translations.GetValueOrDefault(texts.CurrentLanguage) ?? world.Translations["en"]);
        });
    }
}
