using Autofac;
using Thornvale.Battles.Board;
using Thornvale.Battles.Effects.Toasts;

namespace Thornvale.Battles.Units;

public sealed class ToastsLayer : Component, ISceneInstaller
{
    [SceneField] RoundToastPresenter _round = null!;
    [SceneField] SplashToastPresenter _splash = null!;

    public void Install(ContainerBuilder services)
    {
        services.Instance(_round);
        services.Instance(_splash);
    }
}
