using Autofac;

namespace Thornvale.Altar.Summoning.Fusion;

/// <summary>Several heroes become one.</summary>
public sealed class FusionModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<RecipesListTab>();
        services.Single<FusionPanel>();
        services.Single<FusionGivers>();
        services.Single<MissingGivers>();
    }
}
