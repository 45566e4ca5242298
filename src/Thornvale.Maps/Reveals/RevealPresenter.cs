namespace Thornvale.Maps.Reveals;

/// <summary>Plays a celebration. Its texts and buttons appear also when a picture is missing.</summary>
public abstract class RevealPresenter<T> : PanelBase<T> where T : RevealPanel
{
    const int OverScreens = 1000;

    [SceneField] ActionButton _continue = null!;
    [SceneField] Button _skip = null!;
    [Inject] BackButtonManager _backButtonManager = null!;
    [Inject] NotificationSideBar _news = null!;
    [Inject] ToastMessageCreator _prizes = null!;
    [Inject("WidgetOverlay")] WidgetLayer _widgetOverlay = null!;
    Sequence? _celebration;

    /// <summary>What has to be there before it begins.</summary>
    protected virtual Task Ready(CancellationToken cancel) => Task.CompletedTask;

    /// <summary>Everything in its place, and how it comes there.</summary>
    protected abstract Sequence Celebrate();

    protected override void BindModel()
    {
        DisposeOnUnbind(_continue.Subscribe(Model.ContinueAction));
        DisposeOnUnbind(_skip.Subscribe(Model.TrySkipAnimation));
        DisposeOnUnbind(_backButtonManager.RegisterHandler(Model.TrySkip, OverScreens));
        Model.OnSkipAnimation += Skip;
        _news.Block(this); // nothing covers whom the player meets here
        _prizes.Block(this);
        Play(CancelOnUnbind()).Forget();
    }

    protected override void UnbindModel()
    {
        Model.OnSkipAnimation -= Skip;
        _news.Unblock(this);
        _prizes.Unblock(this);
        HideHand();
        _celebration?.Kill();
    }

    /// <summary>Nobody clicks what he can't see yet, as with the second click on the button of the celebration before.</summary>
    protected static void Hide(CanvasGroup buttons) => (buttons.Alpha, buttons.BlocksRaycasts) = (0, false);

    /// <summary>They can be clicked from the first moment on, also when the celebration was skipped.</summary>
    protected static Tween Appear(CanvasGroup buttons, float seconds) =>
        Tween.Value(0, 1, seconds, part => (buttons.Alpha, buttons.BlocksRaycasts) = (part, part > 0));

    /// <summary>Who has found another button needs no hand any more, and it would lie over what opens.</summary>
    protected void HideHand()
    {
        if (Model.HighlightConfirmation) TutorialHandPointerHelper.HideHand(_widgetOverlay);
    }

    void Skip() => _celebration?.Kill(complete: true);

    async Task Play(CancellationToken cancel)
    {
        await Ready(cancel);
        if (cancel.IsCancellationRequested) return;
        _celebration = Celebrate();
        await _celebration.Wait(cancel);
        if (cancel.IsCancellationRequested) return; // who left did not complete it
        Model.CompleteAnimation();
        if (HasModel && Model.HighlightConfirmation) TutorialHandPointerHelper.ShowHand(_widgetOverlay, _continue.Rect, TutorialHandPointerHelper.TOP_LEFT_TO_DOWN);
    }
}
