using Autofac;

namespace Thornvale.Altar.Summoning.Special;

public sealed class SpecialModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<SpecialGachaService>();
        services.Single<SpecialGachaPanel>();
        services.Single<SpecialGachaTab>();
    }
}
