using Autofac;
using Thornvale.Battles.Units.Heroes;

namespace Thornvale.Battles.Units;

public sealed class HeroesLayer : Component, ISceneInstaller
{
    const int MostHeroes = 5;
    [SceneField] SceneObject _slots = null!, _free = null!;
    [SceneField] CanvasGroup _group = null!;
    [SceneField] DragonPresenter _dragon = null!;
    [SceneField] Image _attacked = null!;

    public void Install(ContainerBuilder services)
    {
        services.Instance(_slots, "HeroSlots");
        services.Instance(_group, "HeroSlots");
        services.Instance(_dragon, "HeroDragon");
        services.Instance(_attacked, "AttackedHero");
        services.Pool<HeroPresenter>(_free, MostHeroes);
    }
}
