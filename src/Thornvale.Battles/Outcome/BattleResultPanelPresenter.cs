namespace Thornvale.Battles.Outcome;

public sealed class BattleResultPanelPresenter : PanelBase<BattleResultPanel>
{
    [SceneField] Template _victory = null!, _defeat = null!;
    [SceneField] SceneObject _tweenParent = null!;
    [Inject] BackButtonManager _backButtonManager = null!;

    protected override void BindModel()
    {
        var template = Model.BattleResult == BattleStatus.WON ? _victory : _defeat;
        var result = template.Instantiate<BaseTween>(_tweenParent);
        result.Animate(Model.Stars, Model.CompletedAction);
        DisposeOnUnbind(new GenericDisposable(result.Object.Destroy)); // whoever has gone on is not led there once more
        DisposeOnUnbind(_backButtonManager.RegisterHandler(() => true, BackButtonPriority.FULLSCREEN_NOTIFICATION));
    }
}
