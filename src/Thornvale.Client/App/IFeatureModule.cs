using Autofac;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.App;

/// <summary>
/// What a feature brings. The program finds every class that implements this, so a new feature needs no entry in any list.
/// </summary>
public interface IFeatureModule
{
    /// <summary>The feature's services, one of each for the whole game.</summary>
    void Install(ContainerBuilder services);

    /// <summary>What one can navigate to: names, scenes, links.</summary>
    IEnumerable<IFeatureEntry> Features => [];

    /// <summary>Layout files of scenes that are built before the lobby, so that nobody waits for them later. Their roots implement ISceneRootElement.</summary>
    IEnumerable<string> Scenes => [];

    /// <summary>Its ways in on the map of the lobby.</summary>
    IEnumerable<LobbyTile> Tiles => [];

    /// <summary>What else the player must reach first, or opens at a place on the maps. What a tile leads to is known from the tile.</summary>
    IEnumerable<Destination> Ways => [];
}
