using Thornvale.Client.Contracts.Lobby;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Stage;

namespace Thornvale.Client.Ui.Framework;

/// <summary>
/// The modal windows, one above the other. Only the top one takes input; a curtain dims what lies below. Code that asks a
/// question awaits its answer with <see cref="PushForResult{T}"/>; a window that is closed without a choice answers the default.
/// </summary>
public sealed class WindowStack : Component
{
    [SceneField] SceneObject _container = null!;
    [SceneField] PresenterMap _presenterMap = null!;
    [SceneField] WindowCurtain _curtain = null!;
    /// <summary>Whether a window that has no <see cref="IWindowOptions"/> can be closed by a tap on the curtain or the back key.</summary>
    [SceneField] bool _curtainDefaultClose = false;
    [SceneField] int _sortingOrderPerLayer = 100;
    [Inject] LogicRegistry _logicRegistry = null!;
    [Inject] BackButtonManager _backButtonManager = null!;

    readonly List<Window> _windows = new(8);
    Window? _leaving;
    CancellationTokenSource? _transition;

    sealed record Window(object Model, IPresenter Presenter, ICloseable? Result)
    {
        public readonly bool UseCurtain = (Presenter as IWindowOptions)?.UseCurtain ?? true;
        public readonly bool HidesParent = (Presenter as IWindowOptions)?.HideParentWindow ?? false;
        public readonly bool TransparentCurtain = (Presenter as IWindowOptions)?.TransparentCurtain ?? false;
    }

    Window? Top => _windows.Count == 0 ? null : _windows[^1];
    public object? TopModel => Top?.Model;
    public IPresenter? TopPresenter => Top?.Presenter;
    public PresenterMap PresenterMap => _presenterMap;
    public bool CanDefaultClose => Top is { } top && ((top.Presenter as IWindowOptions)?.CanDefaultClose ?? _curtainDefaultClose);
    public bool TransitionInProgress => _transition != null;

    protected override void Awake()
    {
        _curtain.Tapped += DefaultClose;
        _backButtonManager.RegisterHandler(CloseByBackKey, BackButtonPriority.WINDOW_STACK);
    }

    /// <summary>Completes when the window stands and takes input, or when a newer push or pop cut its arrival short.</summary>
    public Task Push(object model, CancellationToken cancel = default) => Push(model, null, cancel);

    /// <summary>Opens a question and completes with its answer, after the window has gone.</summary>
    public async Task<T?> PushForResult<T>(object model, CancellationToken cancel = default)
    {
        var result = new TCloseable<T>();
        await Push(model, result, cancel);
        return cancel.IsCancellationRequested ? default : await result.GetResult();
    }

    /// <summary>Closes the top window. A question that it asked is answered with the default.</summary>
    public Task Pop(CancellationToken cancel = default) => Pop(result => result?.Close(), cancel);

    /// <summary>The answer of a window: closes it and hands the value to whoever asked. Ignored unless the window is on top.</summary>
    public Task PopWithResult<T>(object model, T answer, CancellationToken cancel = default) =>
        !ReferenceEquals(model, TopModel) ? Task.CompletedTask : Pop(result =>
        {
            if (result is ICloseable<T> asked) asked.Close(answer); else result?.Close();
        }, cancel);

    public async Task Clear(CancellationToken cancel = default)
    {
        while (Top != null) await Pop(cancel);
    }

    /// <summary>A tap on the curtain.</summary>
    public void DefaultClose()
    {
        if (!TransitionInProgress && CanDefaultClose) Pop().Forget();
    }

    /// <summary>An open window keeps the back key to itself, also when it may not be closed.</summary>
    bool CloseByBackKey()
    {
        if (Top == null) return false;
        DefaultClose();
        return true;
    }

    async Task Push(object model, ICloseable? result, CancellationToken cancel)
    {
        FinishTransition(); // first, since a window that is still leaving may have the same presenter
        var window = new Window(model, _presenterMap.CreatePresenter(model), result);
        var below = Top;
        below?.Presenter.Deactivate();
        SideBar?.Block(this);
        await Play(cancel, transition =>
        {
            Open(window);
            var (order, orderBelow) = (Order(_windows.Count - 1), Order(_windows.Count - 2));
            return
            [
                below != null && window.HidesParent ? below.Presenter.Hide(window.Presenter, transition) : Task.CompletedTask,
                window.UseCurtain ? _curtain.Raise(order, orderBelow, window.TransparentCurtain, transition) : Task.CompletedTask,
                window.Presenter.Show(below?.Presenter, transition),
            ];
        });
    }

    async Task Pop(Action<ICloseable?> answer, CancellationToken cancel)
    {
        FinishTransition();
        var window = _leaving = Top ?? throw new InvalidOperationException("No window is open");
        var order = Order(_windows.Count - 1);
        _windows.Remove(window);
        var below = Top;
        window.Presenter.Deactivate();
        if (below == null) SideBar?.Unblock(this);
        try
        {
            await Play(cancel, transition =>
            [
                below != null && window.HidesParent ? below.Presenter.Show(window.Presenter, transition) : Task.CompletedTask,
                window.UseCurtain ? _curtain.Lower(order, below == null ? null : Order(_windows.Count - 1), transition) : Task.CompletedTask,
                window.Presenter.Hide(below?.Presenter, transition),
            ]);
        }
        finally { answer(window.Result); }
    }

    /// <summary>Runs the animations of a push or pop. A newer one does not wait for them.</summary>
    async Task Play(CancellationToken cancel, Func<CancellationToken, Task[]> animations)
    {
        using var transition = _transition = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        try { await Task.WhenAll(animations(transition.Token)); }
        catch (OperationCanceledException) { }
        finally
        {
            if (_transition == transition) FinishTransition();
            else await Game.Loop.NextFrame(); // who waited for this one goes on when the newer one has begun
        }
    }

    /// <summary>Puts all windows and the curtain where they were going.</summary>
    void FinishTransition()
    {
        if (_transition is not { } transition) return;
        _transition = null;
        transition.Cancel();
        _curtain.Settle();
        if (_leaving is { } gone)
        {
            _leaving = null;
            Close(gone);
        }
        if (Top is not { } top) return;
        if (top.HidesParent && _windows.Count > 1) _windows[^2].Presenter.Visible = false;
        top.Presenter.Visible = true;
        top.Presenter.Activate();
    }

    void Open(Window window)
    {
        // Windows of one kind may share a presenter: then it serves the newest.
        _windows.Find(other => other.Presenter == window.Presenter)?.Presenter.Unbind();
        _windows.Add(window);
        (window.Model as ISelectableModel)?.Selected();
        Bind(window);
        window.Presenter.Visible = false;
    }

    void Close(Window window)
    {
        window.Presenter.Visible = false;
        window.Presenter.Unbind();
        (window.Model as ISelectableModel)?.Deselected();
        _presenterMap.DestroyPresenter(window.Model, window.Presenter);
        if (_windows.FindLast(other => other.Presenter == window.Presenter) is not { } next) return;
        Bind(next);
        next.Presenter.Visible = true;
    }

    void Bind(Window window)
    {
        window.Presenter.Bind(window.Model);
        window.Presenter.RectTransform.Object.SetParent(_container);
        (window.Presenter as IWindowLayer)?.SetSortingOrder(Order(_windows.IndexOf(window)), _curtain.SortingLayer);
    }

    int Order(int depth) => _sortingOrderPerLayer * depth;

    INotificationSideBar? SideBar => _logicRegistry.Get<INotificationSideBar>("NotificationSideBar");
}
