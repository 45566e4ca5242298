namespace Thornvale.Client.Ui.Framework;

/// <summary>
/// The base of every presenter. A subclass draws its model and subscribes to it in <see cref="BindModel"/>;
/// what it hands to <see cref="DisposeOnUnbind"/> ends with the binding.
/// </summary>
public abstract class PanelBase<T> : Component, IPresenter where T : class
{
    readonly List<PresenterField> _presenters = [];
    readonly List<IDataPresenter> _dataPresenters = [];
    readonly List<IDisposable> _disposeOnDestroy = [];
    readonly List<IDisposable> _disposeOnUnbind = [];
    readonly CancellationTokenProvider _ctProvider = new();
    [SceneField(Optional = true)] PanelAnimationBase? _panelAnimation = null;

    sealed record PresenterField(IPresenter Presenter, Func<T, object?> ModelSelector);

    /// <summary>The bound model. A sub-presenter whose owner has nothing for it is bound to nothing: ask <see cref="HasModel"/> where that can be.</summary>
    protected T Model => _model!;
    T? _model;
    protected bool HasModel => _model != null;
    protected bool IsActive { get; private set; }

    public RectTransform RectTransform => Rect;

    public virtual bool Visible
    {
        get => _panelAnimation?.Visible ?? Object.ActiveSelf;
        set
        {
            if (_panelAnimation != null) _panelAnimation.Visible = value;
            else Object.SetActive(value);
        }
    }

    public virtual Task Show(IPresenter? previous, CancellationToken cancel)
    {
        if (_panelAnimation != null) return _panelAnimation.Show(this, previous, cancel);
        Object.SetActive(true);
        return Task.CompletedTask;
    }

    public virtual Task Hide(IPresenter? next, CancellationToken cancel)
    {
        if (_panelAnimation != null) return _panelAnimation.Hide(this, next, cancel);
        Object.SetActive(false);
        return Task.CompletedTask;
    }

    /// <summary>The place to register sub-presenters and data presenters.</summary>
    public virtual void Initialize() { }

    public virtual void Destroy()
    {
        foreach (var field in _presenters) field.Presenter.Destroy();
        _disposeOnDestroy.DisposeAndClear();
    }

    /// <summary>When the game ends, nobody unbinds it: what it still awaits and follows must not go on without it.</summary>
    protected override void OnDestroy()
    {
        _ctProvider.Cancel();
        _disposeOnUnbind.DisposeAndClear();
    }

    public void Bind(object? model)
    {
        _model = (T?)model;
        BindModel();
        foreach (var field in _presenters)
        {
            var part = _model == null ? null : field.ModelSelector(_model);
            (part as ISelectableModel)?.Selected();
            field.Presenter.Bind(part);
        }
        foreach (var data in _dataPresenters) data.Bind();
    }

    public void Unbind()
    {
        _ctProvider.Cancel();
        try
        {
            foreach (var data in _dataPresenters) data.Unbind();
            foreach (var field in _presenters)
            {
                if (_model != null) (field.ModelSelector(_model) as ISelectableModel)?.Deselected();
                field.Presenter.Unbind();
            }
            UnbindModel();
        }
        finally // or the next model's clicks would reach this one too
        {
            _disposeOnUnbind.DisposeAndClear();
            _model = null;
        }
    }

    public virtual void Activate()
    {
        IsActive = true;
        foreach (var field in _presenters) field.Presenter.Activate();
        foreach (var data in _dataPresenters) data.Activate();
    }

    public virtual void Deactivate()
    {
        IsActive = false;
        foreach (var field in _presenters) field.Presenter.Deactivate();
        foreach (var data in _dataPresenters) data.Deactivate();
    }

    protected virtual void BindModel() { }
    protected virtual void UnbindModel() { }

    /// <summary>Draws now, and again with each change while the model is shown.</summary>
    protected void Follow(IChanges model, Action refresh)
    {
        model.OnChange += refresh;
        DisposeOnUnbind(new GenericDisposable(() => model.OnChange -= refresh));
        refresh();
    }

    protected void DisposeOnUnbind(IDisposable disposable) => _disposeOnUnbind.Add(disposable);
    protected void DisposeOnDestroy(IDisposable disposable) => _disposeOnDestroy.Add(disposable);
    protected CancellationToken CancelOnUnbind() => _ctProvider.GetCancellationToken();

    protected void RegisterPresenter(Func<T, object?> modelSelector, IPresenter subPresenter)
    {
        subPresenter.Initialize();
        _presenters.Add(new(subPresenter, modelSelector));
    }

    protected void RegisterDataPresenter(IDataPresenter dataPresenter) => _dataPresenters.Add(dataPresenter);
}
