using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Battles.Choice;

public sealed class BattleChoiceSceneRoot : RootElementBase
{
    [SceneField] BattleChoicePresenter _choice = null!;
    [Inject] BattleChoiceFeature _feature = null!;
    [Inject] ExclusivePanelManager _panels = null!;
    [Inject] NavigationManager _navigation = null!;

    public override Task Load()
    {
        DisposeOnUnload(_panels.PresenterMap.Register<BattleChoice>(_choice));
        DisposeOnUnload(_navigation.Register(BattleChoice.FEATURE, _feature));
        return Task.CompletedTask;
    }
}
