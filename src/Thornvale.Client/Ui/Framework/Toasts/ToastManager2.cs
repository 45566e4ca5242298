namespace Thornvale.Client.Ui.Framework;

/// <summary>Short messages over the screen that take no input. Each has its own life; a new one stands below those already there.</summary>
public sealed class ToastManager2 : Component, IModelLayer
{
    [SceneField] PresenterMap _presenterMap = null!;
    [SceneField] int _toastDuration = 1000;
    [SceneField] float _toastSeparation = 50;
    /// <summary>Height of the first toast, and the highest any toast is placed.</summary>
    [SceneField] float _originOffset = 200;
    /// <summary>Those on screen, the oldest first, each with what cuts it short.</summary>
    readonly List<(LayerPanel Panel, CancellationTokenSource Cut)> _toasts = [];

    public PresenterMap PresenterMap => _presenterMap;

    public void Show(object model) => ShowAsync(model).Forget();

    Task IModelLayer.Show(object model) => ShowAsync(model);

    /// <summary>Completes when the toast has gone. A model that is on screen already is not shown twice.</summary>
    public async Task ShowAsync(object model)
    {
        if (_toasts.Exists(toast => ReferenceEquals(toast.Panel.Model, model))) return;
        var offset = CalculateOffset();
        using var cut = new CancellationTokenSource();
        var toast = (Panel: new LayerPanel(this, _presenterMap, model), Cut: cut);
        _toasts.Add(toast);
        toast.Panel.Presenter.Visible = false;
        toast.Panel.Presenter.RectTransform.Object.SetParent(Object);
        toast.Panel.Presenter.RectTransform.AnchoredPosition = new(0, offset);
        await toast.Panel.Stay(_toastDuration / 1000f, cut.Token);
        _toasts.Remove(toast);
    }

    /// <summary>Every toast leaves now, each with its own animation.</summary>
    public void ClearAll()
    {
        foreach (var (_, cut) in _toasts.ToArray()) cut.Cancel();
    }

    public float CalculateOffset()
    {
        if (_toasts.Count == 0) return _originOffset;
        var newest = _toasts[^1].Panel.Presenter.RectTransform;
        newest.Object.LayoutNow();
        var (top, bottom) = (Rect.ToLocal(newest.WorldCorners.UpperLeft).Y, Rect.ToLocal(newest.WorldCorners.LowerLeft).Y);
        var below = Math.Min(_originOffset, bottom - _toastSeparation);
        return below - (top - bottom) < Rect.ToLocal(Rect.WorldCorners.LowerLeft).Y ? _originOffset : below; // another one like it would leave the screen
    }
}
