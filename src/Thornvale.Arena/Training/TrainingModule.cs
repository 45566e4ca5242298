using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Arena.Training;

public sealed class TrainingModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<ArenaFeature>();
        services.Single<ArenaPanel>();
        services.Single<ArenaSelectorPanel>();
    }

    public IEnumerable<IFeatureEntry> Features => [new ArenaFeatureEntry()];
}

sealed class ArenaFeatureEntry() : FeatureEntryBase(ApplicationFeatures.ARENA, "ArenaScene");
