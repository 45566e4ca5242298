using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Maps.Tests;

/// <summary>A feature that places on the map can open.</summary>
sealed class Missions : IFeatureModule
{
    public void Install(ContainerBuilder services) { }
    public IEnumerable<IFeatureEntry> Features => [new Entry()];

    sealed class Entry() : FeatureEntryBase(ApplicationFeatures.MISSIONS);
}
