using Thornvale.Client.Ui.Framework;
using static Thornvale.Client.Ui.Panels.ProcessingPanel;

namespace Thornvale.Client.Ui.Panels;

public sealed class ProcessingPanelPresenter : PanelBase<ProcessingPanel>
{
    const float _FADE_DURATION = .3f;
    /// <summary>Most answers are there by then, and words about them would only flash over the screen. A battle's result takes longer.</summary>
    const float _PATIENCE = .2f, _RESULT_PATIENCE = 1;

    [SceneField] LocalizableText _message = null!;
    [SceneField] SceneObject _animationDefault = null!, _animationTransaction = null!, _animationConnection = null!;
    [SceneField] CanvasGroup _canvasGroup = null!;
    Tween? _fadeAnimation;

    protected override void BindModel()
    {
        _animationDefault.SetActive(Model.Animation is AnimationType.DEFAULT or AnimationType.RESULT_WAIT);
        _animationTransaction.SetActive(Model.Animation == AnimationType.TRANSACTION);
        _animationConnection.SetActive(Model.Animation == AnimationType.CONNECTION);
        _message.IDS = Model.Animation switch
        {
            AnimationType.RESULT_WAIT => "teamselection.duplicate_wating_toast",
            AnimationType.CONNECTION => "blocking_window.reconnect",
            _ => "blocking_window.wait",
        };
        _canvasGroup.Alpha = Model.Fade ? 0 : 1;
    }

    public override Task Show(IPresenter? previous, CancellationToken cancel)
    {
        var patience = Model.Animation == AnimationType.RESULT_WAIT ? _RESULT_PATIENCE : _PATIENCE;
        if (Model.Fade) _fadeAnimation = _canvasGroup.FadeTo(1, _FADE_DURATION).Delay(patience).Unscaled();
        return base.Show(previous, cancel);
    }

    public override Task Hide(IPresenter? next, CancellationToken cancel)
    {
        _fadeAnimation?.Kill();
        _fadeAnimation = null;
        return base.Hide(next, cancel);
    }
}
