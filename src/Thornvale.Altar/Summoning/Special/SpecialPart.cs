using Autofac;
using Thornvale.Client.App;

namespace Thornvale.Altar.Summoning.Special;

public sealed class SpecialPart : AltarPart
{
    [SceneField] SpecialGachaPanelPresenter _special = null!;

    public override IEnumerable<IDisposable> Register(ScrollsAltarScene scene) => [scene.Panels.Register<SpecialGachaPanel>(_special)];
}

public sealed class SpecialModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<SpecialGachaService>();
        services.Single<SpecialGachaPanel>();
        services.Single<SpecialGachaTab>();
    }
}
