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
    [SceneField] Button _mainCurtainButton = null!;
    [SceneField] CanvasGroup _mainCurtain = null!, _auxCurtain = null!;
    [SceneField] Canvas _mainCurtainCanvas = null!, _auxCurtainCanvas = null!;
    [SceneField] float _curtainAlpha = .5f;
    [SceneField] int _curtainChangeSpeed = 500;
    [SceneField] bool _curtainDefaultClose = false;
    [SceneField] int _sortingOrderPerLayer = 100;
    [Inject] LogicRegistry _logicRegistry = null!;
    [Inject] BackButtonManager _backButtonManager = null!;

    readonly List<Entry> _windows = new(8);
    CancellationTokenSource? _cancelTransition;

    sealed class Entry(object model, IPresenter presenter)
    {
        public readonly object Model = model;
        public readonly IPresenter Presenter = presenter;
        public ICloseable? Result;
        public readonly bool UseCurtain = (presenter as IWindowOptions)?.UseCurtain ?? true;
        public readonly bool HidesParent = (presenter as IWindowOptions)?.HideParentWindow ?? false;
        public readonly bool TransparentCurtain = (presenter as IWindowOptions)?.TransparentCurtain ?? false;
    }

    Entry? Top => _windows.Count == 0 ? null : _windows[^1];
    public object? TopModel => Top?.Model;
    public IPresenter? TopPresenter => Top?.Presenter;
    public PresenterMap PresenterMap => _presenterMap;
    public bool CanDefaultClose => Top is { } top && ((top.Presenter as IWindowOptions)?.CanDefaultClose ?? _curtainDefaultClose);
    public bool TransitionInProgress => _cancelTransition != null;

    protected override void Awake()
    {
        _mainCurtainButton.Clicked += DefaultClose;
        _mainCurtain.Object.SetActive(false);
        _auxCurtain.Object.SetActive(false);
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

    async Task Push(object model, ICloseable? result, CancellationToken cancel)
    {
        var previous = Top;
        var entry = Spawn(model);
        entry.Result = result;
        _windows.Add(entry);
        SideBar?.Block(this);

        using var transition = BeginTransition(cancel);
        try
        {
            var depth = _windows.Count - 1;
            if (_sortingOrderPerLayer > 0) (entry.Presenter as IWindowLayer)?.SetSortingOrder(_sortingOrderPerLayer * depth, _mainCurtainCanvas.SortingLayer);
            var waits = new List<Task>(3);
            if (previous != null)
            {
                previous.Presenter.Deactivate();
                if (entry.HidesParent) waits.Add(previous.Presenter.Hide(entry.Presenter, transition.Token));
            }
            if (entry.UseCurtain) waits.Add(RaiseCurtain(depth, entry.TransparentCurtain ? 0 : _curtainAlpha, transition.Token));
            entry.Presenter.Visible = false;
            entry.Presenter.RectTransform.Object.SetParent(_container);
            waits.Add(entry.Presenter.Show(previous?.Presenter, transition.Token));
            await UntilCancelled(waits);
        }
        finally
        {
            if (EndTransition(transition) && entry.UseCurtain) _auxCurtain.Object.SetActive(false);
            if (Top == entry) entry.Presenter.Activate();
        }
    }

    /// <summary>Closes the top window. A question that it asked is answered with the default.</summary>
    public async Task Pop(CancellationToken cancel = default)
    {
        var entry = Top ?? throw new InvalidOperationException("No window is open");
        _windows.RemoveAt(_windows.Count - 1);
        var below = Top;

        using var transition = BeginTransition(cancel);
        try
        {
            var waits = new List<Task>(3);
            if (entry.HidesParent && below != null) waits.Add(below.Presenter.Show(entry.Presenter, transition.Token));
            if (entry.UseCurtain) waits.Add(LowerCurtain(below, transition.Token));
            entry.Presenter.Deactivate();
            if (below == null) SideBar?.Unblock(this);
            waits.Add(entry.Presenter.Hide(below?.Presenter, transition.Token));
            await UntilCancelled(waits);
        }
        finally
        {
            if (EndTransition(transition) && entry.UseCurtain)
            {
                _auxCurtain.Object.SetActive(false);
                if (below == null) _mainCurtain.Object.SetActive(false);
            }
            Despawn(entry);
            if (below != null && Top == below) below.Presenter.Activate();
            entry.Result?.Close();
        }
    }

    /// <summary>The answer of a window: closes it and hands the value to whoever asked. Ignored unless the window is on top.</summary>
    public async Task PopWithResult<T>(object model, T result, CancellationToken cancel = default)
    {
        if (!ReferenceEquals(model, TopModel)) return;
        var pending = Top!.Result as ICloseable<T>;
        if (pending != null) Top.Result = null;
        await Pop(cancel);
        pending?.Close(result);
    }

    public async Task Clear(CancellationToken cancel = default)
    {
        while (_windows.Count > 0) await Pop(cancel);
    }

    /// <summary>A tap on the curtain.</summary>
    public void DefaultClose()
    {
        if (!TransitionInProgress && CanDefaultClose) Pop().Forget();
    }

    /// <summary>An open window keeps the back key to itself, also when it may not be closed.</summary>
    bool CloseByBackKey()
    {
        if (_windows.Count == 0) return false;
        DefaultClose();
        return true;
    }

    INotificationSideBar? SideBar => _logicRegistry.Get<INotificationSideBar>("NotificationSideBar");

    Entry Spawn(object model)
    {
        var presenter = _presenterMap.CreatePresenter(model);
        (model as ISelectableModel)?.Selected();
        presenter.Bind(model);
        return new(model, presenter);
    }

    void Despawn(Entry entry)
    {
        entry.Presenter.Unbind();
        (entry.Model as ISelectableModel)?.Deselected();
        _presenterMap.DestroyPresenter(entry.Model, entry.Presenter);
    }

    CancellationTokenSource BeginTransition(CancellationToken cancel)
    {
        var before = _cancelTransition;
        var transition = _cancelTransition = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        before?.Cancel();
        return transition;
    }

    /// <summary>False when a newer transition runs: then the curtains are its own.</summary>
    bool EndTransition(CancellationTokenSource transition)
    {
        if (_cancelTransition != transition) return false;
        _cancelTransition = null;
        return true;
    }

    static async Task UntilCancelled(List<Task> waits)
    {
        try { await Task.WhenAll(waits); }
        catch (OperationCanceledException) { }
    }

    /// <summary>The curtain moves up under the new window; together with its stand-in it keeps the lower windows as dark as they were.</summary>
    async Task RaiseCurtain(int depth, float alpha, CancellationToken cancel)
    {
        if (_mainCurtain.Object.ActiveSelf) PlaceCurtain(_auxCurtain, _auxCurtainCanvas, depth - 1, _mainCurtain.Object.SiblingIndex, alpha);
        PlaceCurtain(_mainCurtain, _mainCurtainCanvas, depth, _container.Children.Count, 0);
        await Fade(_mainCurtain, alpha, _auxCurtain, alpha, cancel);
    }

    async Task LowerCurtain(Entry? below, CancellationToken cancel)
    {
        if (below == null)
        {
            await Fade(_mainCurtain, 0, null, 0, cancel);
            return;
        }
        var view = below.Presenter.RectTransform.Object;
        PlaceCurtain(_mainCurtain, _mainCurtainCanvas, _windows.Count - 1, view.SiblingIndex, 0);
        PlaceCurtain(_auxCurtain, _auxCurtainCanvas, _windows.Count, view.SiblingIndex + 1, _curtainAlpha);
        await Fade(_auxCurtain, 0, _mainCurtain, _curtainAlpha, cancel);
    }

    void PlaceCurtain(CanvasGroup curtain, Canvas canvas, int depth, int siblingIndex, float alpha)
    {
        canvas.SortingOrder = _sortingOrderPerLayer * depth - 1;
        curtain.Object.SiblingIndex = siblingIndex;
        curtain.Object.SetActive(true);
        curtain.Alpha = alpha;
    }

    /// <summary>Two curtains of alpha a and b let through (1 - a)(1 - b): the partner makes up for the rest of the total.</summary>
    Task Fade(CanvasGroup curtain, float to, CanvasGroup? partner, float total, CancellationToken cancel) =>
        curtain.FadeTo(to, _curtainChangeSpeed / 1000f)
            .OnUpdate(() => { if (partner != null) partner.Alpha = curtain.Alpha >= 1 ? 0 : Math.Max(0, (total - curtain.Alpha) / (1 - curtain.Alpha)); })
            .Wait(cancel);
}
