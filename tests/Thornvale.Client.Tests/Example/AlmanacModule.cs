using Autofac;

namespace Thornvale.Client.Tests.Example;

/// <summary>What the feature brings. Found by itself.</summary>
public sealed class AlmanacModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<AlmanacFeature>();
        services.Single<AlmanacPanel>();
    }

    public IEnumerable<IFeatureEntry> Features => [new FeatureEntry<AlmanacFeature>("Almanac")];

    public IEnumerable<LobbyTile> Tiles => [new("OPEN_ALMANAC", "almanac.title", new Destination("Almanac"))];
}

/// <summary>What happens when the player comes, and when he goes.</summary>
public sealed class AlmanacFeature(RootSceneHelper rootSceneHelper, AlmanacPanel panel) : NavigationElementBase
{
    public override Task StartUp(object? parameters) => rootSceneHelper.SetupDefault(panel, showBack: true, BottomBar.Button.NONE, showTopBar: true,
        isPlusVisible: true, CurrencyType.COIN, CurrencyType.GOLD);
}
