namespace Thornvale.Client.Ui.Framework;

/// <summary>
/// Short messages over the screen. Each has its own life; a new one stands below those already there. Clicks go through to the screen, unless the toast looks
/// like a box to be closed: then they close it.
/// </summary>
public sealed class ToastManager2 : Component, IModelLayer, IPointerClick
{
    [SceneField] PresenterMap _presenterMap = null!;
    [SceneField] int _toastDuration = 1000;
    [SceneField] float _toastSeparation = 50;
    /// <summary>Height of the first toast, and the highest that any is placed if it has room below.</summary>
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
        using var cut = new CancellationTokenSource();
        var toast = (Panel: new LayerPanel(this, _presenterMap, model), Cut: cut);
        var place = toast.Panel.Presenter.RectTransform;
        place.Object.SetParent(Object);
        toast.Panel.Bind(); // what it says decides how tall it is
        toast.Panel.Presenter.Visible = true; // or it has no size
        var own = EdgesOf(toast.Panel);
        toast.Panel.Presenter.Visible = false;
        var height = own.Top - own.Bottom;
        var offset = CalculateOffset(height);
        foreach (var older in _toasts.ToArray())
            if (EdgesOf(older.Panel) is var (top, bottom) && top > offset - height && bottom < offset) older.Cut.Cancel(); // it is in the way
        place.AnchoredPosition = new(0, offset);
        _toasts.Add(toast);
        await toast.Panel.Stay(_toastDuration / 1000f, cut.Token);
        _toasts.Remove(toast);
    }

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        var height = Rect.ToLocal(e.Position).Y;
        foreach (var (panel, cut) in _toasts.ToArray())
            if (EdgesOf(panel) is var (top, bottom) && height <= top && height >= bottom) cut.Cancel();
    }

    /// <summary>Every toast leaves now, each with its own animation.</summary>
    public void ClearAll()
    {
        foreach (var (_, cut) in _toasts.ToArray()) cut.Cancel();
    }

    /// <param name="height">
    /// Of the next one, which begins at the top again when there is no room for it below the others, and higher only when it would not end on the screen.
    /// </param>
    public float CalculateOffset(float height = 0)
    {
        var lowest = Rect.ToLocal(Rect.WorldCorners.LowerLeft).Y + height;
        var below = _toasts.Count == 0 ? _originOffset : Math.Min(_originOffset, EdgesOf(_toasts[^1].Panel).Bottom - _toastSeparation);
        return below < lowest ? Math.Max(_originOffset, lowest) : below;
    }

    (float Top, float Bottom) EdgesOf(LayerPanel toast)
    {
        var place = toast.Presenter.RectTransform;
        place.Object.LayoutNow();
        return (Rect.ToLocal(place.WorldCorners.UpperLeft).Y, Rect.ToLocal(place.WorldCorners.LowerLeft).Y);
    }
}
