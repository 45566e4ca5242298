using Thornvale.Client.Contracts.Lobby;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Ui.Framework;

/// <summary>
/// The modal windows, one above the other. Only the top one takes input; a curtain dims what lies below. Code that asks a
/// question awaits its answer with <see cref="Ask{T}"/>; a window that is closed without a choice answers the default.
/// </summary>
public sealed class WindowStack : Component, IModelLayer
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

    sealed class Window(Component layer, PresenterMap presenters, object model, ICloseable? result, int order) : LayerPanel(layer, presenters, model)
    {
        public int Order => order;
        public ICloseable? Result => result;
        public IWindowOptions? Options => Presenter as IWindowOptions;
        public bool UseCurtain => Options?.UseCurtain ?? true;
        public bool HidesParent => Options?.HideParentWindow ?? false;
    }

    Window? Top => _windows.Count == 0 ? null : _windows[^1];
    public object? TopModel => Top?.Model;
    public IPresenter? TopPresenter => Top?.Presenter;
    public PresenterMap PresenterMap => _presenterMap;
    public bool CanDefaultClose => Top is { } top && (top.Options?.CanDefaultClose ?? _curtainDefaultClose);
    public bool ClosesInLessons => Top?.Options?.ClosesInLessons == true;
    public bool TransitionInProgress => _transition != null;

    protected override void Awake()
    {
        _curtain.Tapped += DefaultClose;
        _presenterMap.Leaving += CloseDownTo;
        _backButtonManager.RegisterHandler(CloseByBackKey, BackButtonPriority.WINDOW_STACK);
    }

    /// <summary>Completes when the window stands and takes input, or when a newer push or pop cut its arrival short.</summary>
    public Task Push(object model, CancellationToken cancel = default) => Push(model, null, cancel);
    Task IModelLayer.Show(object model) => Push(model);

    /// <summary>Opens a question and completes with its answer, after the window has gone.</summary>
    public async Task<T?> Ask<T>(IQuestion<T> question, CancellationToken cancel = default)
    {
        var result = new TCloseable<T>();
        await Push(question, result, cancel);
        return cancel.IsCancellationRequested ? default : await result.GetResult();
    }

    /// <summary>Closes the top window. A question that it asked is answered with the default.</summary>
    public Task Pop(CancellationToken cancel = default) => Pop(result => result?.Close(), cancel);

    /// <summary>The answer of a window: closes it and hands the value to whoever asked. Ignored unless the window is on top.</summary>
    public Task Answer<T>(IQuestion<T> question, T answer, CancellationToken cancel = default) =>
        !ReferenceEquals(question, TopModel) ? Task.CompletedTask : Pop(result =>
        {
            if (result is ICloseable<T> asked) asked.Close(answer); else result?.Close();
        }, cancel);

    /// <summary>Closes a window wherever it stands: another one may have opened over it. A question that it asked is answered with the default.</summary>
    public async Task Close(object model, CancellationToken cancel = default)
    {
        if (ReferenceEquals(model, TopModel))
        {
            await Pop(cancel);
            return;
        }
        FinishTransition();
        if (_windows.Find(window => ReferenceEquals(window.Model, model)) is not { } buried) return;
        int depth = _windows.IndexOf(buried);
        var below = depth == 0 ? null : _windows[depth - 1];
        _windows.Remove(buried);
        if (ServesAnother(buried)) buried.Unbind();
        else buried.Close();
        if (below != null && !ServesAnother(below)) below.Presenter.Visible = !_windows[depth].HidesParent;
        bool lastCurtain = buried.UseCurtain && !_windows.Skip(depth).Any(above => above.UseCurtain);
        await Play(cancel, transition => [lastCurtain ? _curtain.Lower(buried.Order, below?.Order, transition) : Task.CompletedTask]);
        buried.Result?.Close();
    }

    /// <summary>Whether a newer window has its presenter.</summary>
    bool ServesAnother(Window window) => _windows.FindLast(other => other.Presenter == window.Presenter) is { } newest && newest != window;

    public async Task Clear(CancellationToken cancel = default)
    {
        while (Top != null) await Pop(cancel);
    }

    /// <summary>A tap on the curtain. While something moves it may have been meant for another window.</summary>
    public void DefaultClose()
    {
        if (!TransitionInProgress && CanDefaultClose && Top!.Options?.ClosesByTap != false) Pop().Forget();
    }

    /// <summary>An open window keeps the back key to itself, also when it may not be closed.</summary>
    bool CloseByBackKey()
    {
        if (Top == null) return false;
        if (CanDefaultClose) Pop().Forget();
        return true;
    }

    async Task Push(object model, ICloseable? result, CancellationToken cancel)
    {
        FinishTransition(); // first, since a window that is still leaving may have the same presenter
        var below = Top;
        var window = new Window(this, _presenterMap, model, result, below == null ? 0 : below.Order + _sortingOrderPerLayer);
        below?.Deactivate();
        Game.Input.Focus = null; // a text field below hears no more keys
        SideBar?.Block(this);
        // Windows of one kind may share a presenter: then it serves the newest.
        _windows.FindLast(other => other.Presenter == window.Presenter)?.LendPresenter();
        _windows.Add(window);
        window.Presenter.Visible = false;
        if (!Place(window))
            while (_windows.Contains(window)) CloseNow(); // half a window could leave the player without a way out
        if (Top != window) return; // it has closed itself at once, or opened another one

        await Play(cancel, transition =>
        [
            below != null && window.HidesParent ? below.Animate(false, window.Presenter, transition) : Task.CompletedTask,
            !window.UseCurtain ? Task.CompletedTask
                : _curtain.Raise(window.Order, window.Order - _sortingOrderPerLayer, window.Options?.TransparentCurtain ?? false, transition),
            window.Animate(true, below?.Presenter, transition),
        ]);
    }

    async Task Pop(Action<ICloseable?> answer, CancellationToken cancel)
    {
        FinishTransition();
        var window = _leaving = Top ?? throw new InvalidOperationException("No window is open");
        _windows.Remove(window);
        var below = Top;
        window.Deactivate();
        if (below == null) SideBar?.Unblock(this);
        await Play(cancel, transition =>
        [
            below != null && window.HidesParent ? below.Animate(true, window.Presenter, transition) : Task.CompletedTask,
            window.UseCurtain || below == null ? _curtain.Lower(window.Order, below?.Order, transition) : Task.CompletedTask,
            window.Animate(false, below?.Presenter, transition),
        ]);
        answer(window.Result);
    }

    /// <summary>Without its animation.</summary>
    void CloseNow()
    {
        Pop().Forget();
        FinishTransition();
    }

    /// <summary>The scene of a window goes, and takes it along with all that was opened over it.</summary>
    void CloseDownTo(IPresenter presenter)
    {
        while (_windows.Exists(window => window.Presenter == presenter)) CloseNow();
    }

    /// <summary>Runs the animations of a push or pop. A newer one does not wait for them.</summary>
    async Task Play(CancellationToken cancel, Func<CancellationToken, Task[]> animations)
    {
        var loop = Game.Loop; // the scene of the windows may have ended by then
        using var transition = _transition = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        await Task.WhenAll(animations(transition.Token));
        if (_transition == transition) FinishTransition();
        else await loop.NextFrame(); // who waited for this one goes on when the newer one has begun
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
            gone.Close();
            if (_windows.FindLast(other => other.Presenter == gone.Presenter) is { } next)
            {
                Place(next);
                next.Presenter.Visible = true;
            }
        }
        if (Top is not { } top) return;
        if (top.HidesParent && _windows.Count > 1) _windows[^2].Presenter.Visible = false;
        top.Presenter.Visible = true;
        top.Activate();
    }

    /// <returns>False when it cannot be drawn.</returns>
    bool Place(Window window)
    {
        window.Presenter.RectTransform.Object.SetParent(_container);
        (window.Presenter as IWindowLayer)?.SetSortingOrder(window.Order, _curtain.SortingLayer);
        return window.Bind();
    }

    INotificationSideBar? SideBar => _logicRegistry.Get<INotificationSideBar>("NotificationSideBar");
}
