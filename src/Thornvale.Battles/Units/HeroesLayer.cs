using Autofac;
using Thornvale.Stage;

namespace Thornvale.Battles.Units;

public sealed class HeroesLayer : Component, ISceneInstaller
{
    [SceneField] SceneObject _slots = null!;
    [SceneField] DragonPresenter _dragon = null!;

    public void Install(ContainerBuilder services)
    {
        services.Instance(_slots, "HeroSlots");
        services.Instance(_dragon, "HeroDragon");
    }
}
