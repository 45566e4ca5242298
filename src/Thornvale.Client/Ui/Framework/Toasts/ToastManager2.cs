using Thornvale.Stage;

namespace Thornvale.Client.Ui.Framework;

/// <summary>Short messages over the screen that take no input. Each has its own life; a new one stands below those already there.</summary>
public sealed class ToastManager2 : Component
{
    [SceneField] PresenterMap _presenterMap = null!;
    [SceneField] int _toastDuration = 1000;
    [SceneField] float _toastSeparation = 50;
    /// <summary>Height of the first toast, and the highest any toast is placed.</summary>
    [SceneField] float _originOffset = 200;
    readonly Dictionary<object, CancellationTokenSource> _models = new(ReferenceEqualityComparer.Instance);
    readonly List<IPresenter> _presenters = [];

    public PresenterMap PresenterMap => _presenterMap;

    public void Show(object model) => ShowAsync(model).Forget();

    /// <summary>Completes when the toast has gone. A model that is on screen already is not shown twice.</summary>
    public async Task ShowAsync(object model)
    {
        if (_models.ContainsKey(model)) return;
        var offset = CalculateOffset();
        var presenter = _presenterMap.CreatePresenter(model);
        using var cut = new CancellationTokenSource();
        _models.Add(model, cut);
        _presenters.Add(presenter);
        try
        {
            presenter.Visible = false;
            presenter.RectTransform.Object.SetParent(Object);
            presenter.RectTransform.AnchoredPosition = new(0, offset);
            presenter.Bind(model);
            await UnlessCut(presenter.Show(null, cut.Token));
            presenter.Activate();
            await UnlessCut(Game.Loop.Delay(_toastDuration / 1000f, cut.Token));
            presenter.Deactivate();
            await presenter.Hide(null, CancellationToken.None);
        }
        finally
        {
            _models.Remove(model);
            _presenters.Remove(presenter);
            presenter.Unbind();
            _presenterMap.DestroyPresenter(model, presenter);
        }
    }

    /// <summary>Every toast leaves now, each with its own animation.</summary>
    public void ClearAll()
    {
        foreach (var cut in _models.Values.ToArray()) cut.Cancel();
    }

    public float CalculateOffset()
    {
        if (_presenters.Count == 0) return _originOffset;
        var newest = _presenters[^1].RectTransform;
        newest.Object.LayoutNow();
        var (a, b, c, d) = newest.WorldCorners;
        var lowest = new[] { a, b, c, d }.Min(corner => Rect.ToLocal(corner).Y);
        return Math.Min(_originOffset, lowest - _toastSeparation);
    }

    static async Task UnlessCut(Task task)
    {
        try { await task; }
        catch (OperationCanceledException) { }
    }
}
