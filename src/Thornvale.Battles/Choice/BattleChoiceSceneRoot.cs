using Thornvale.Client.Ui.Framework;

namespace Thornvale.Battles.Choice;

/// <summary>The program opens here as long as there is nothing before a battle.</summary>
public sealed class BattleChoiceSceneRoot : RootElementBase
{
    [SceneField] BattleChoicePresenter _choice = null!;
    [Inject(Optional = true)] BattleChoice? _model = null;
    [Inject] ExclusivePanelManager _panels = null!;

    public override Task Load()
    {
        DisposeOnUnload(_panels.PresenterMap.Register<BattleChoice>(_choice));
        return _model == null ? Task.CompletedTask : _panels.SwitchTo(_model);
    }
}
