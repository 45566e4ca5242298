using Autofac;
using Thornvale.Battles.Effects;
using Thornvale.Client.Ui.Framework;
using Thornvale.Stage;

namespace Thornvale.Battles.Window;

/// <summary>Tells the panel layers who draws a battle, its windows and its result.</summary>
public sealed class BattlefieldSceneRoot : RootElementBase, ISceneInstaller
{
    [SceneField] GenericBattlefieldPanelPresenter2 _genericBattlefieldPanelPresenter2 = null!;
    [SceneField] FloatingTexts _numbers = null!;
    [Inject("DefaultPanel")] ExclusivePanelManager _fullScreenPanels = null!;

    public void Install(ContainerBuilder services)
    {
        services.Instance(_numbers);
        services.Single<PrepareAttackEffectSystem>();
    }

    public override Task Load()
    {
        DisposeOnUnload(_fullScreenPanels.PresenterMap.Register<GenericBattlefieldPanel>(_genericBattlefieldPanelPresenter2));
        return Task.CompletedTask;
    }
}
