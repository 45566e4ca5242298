namespace Thornvale.Client.Ui.Framework;

/// <summary>A model on a layer, with the presenter that draws it. What a faulty panel throws is logged, and the layer goes on.</summary>
/// <param name="drawsAhead">It comes when its pictures are ready. What keeps clicks from the screen below can't wait for them.</param>
class LayerPanel(Component layer, PresenterMap presenters, object model, bool drawsAhead = true)
{
    readonly Game _game = layer.Game;
    bool _selected, _bound, _activated;

    public object Model => model;
    public IPresenter Presenter { get; } = presenters.CreatePresenter(model);

    /// <returns>False when it failed.</returns>
    public bool Bind()
    {
        if (_bound) return true;
        _bound = true;
        if (_selected) return Try(() => Presenter.Bind(model));
        _selected = true;
        return Try(() => (model as ISelectableModel)?.Selected()) & Try(() => Presenter.Bind(model));
    }

    /// <summary>Leaves the presenter to another panel until the next <see cref="Bind"/>. The model stays selected.</summary>
    public void LendPresenter()
    {
        if (!_bound) return;
        _bound = false;
        Try(Presenter.Unbind);
    }

    public void Activate()
    {
        if (_activated) return;
        _activated = true;
        Try(Presenter.Activate);
    }

    public void Deactivate()
    {
        if (!_activated) return;
        _activated = false;
        Try(Presenter.Deactivate);
    }

    /// <summary>A failing animation leaves the presenter in its final state.</summary>
    public async Task Animate(bool visible, IPresenter? other, CancellationToken cancel)
    {
        try
        {
            if (visible && drawsAhead) await Image.DrawAhead(Presenter.RectTransform.Object); // or the first frame that shows it would come late
            if (!cancel.IsCancellationRequested) await (visible ? Presenter.Show(other, cancel) : Presenter.Hide(other, cancel));
        }
        catch (OperationCanceledException) { }
        catch (Exception e)
        {
            _game.Report(e, layer);
            Presenter.Visible = visible;
        }
        // Whoever cut it short is still at work, and those who waited may ask for something new.
        if (cancel.IsCancellationRequested) await _game.Loop.NextFrame();
    }

    /// <summary>Comes, stays for a while or until it is cut short, and goes.</summary>
    public async Task Stay(float seconds, CancellationToken cut)
    {
        Bind();
        await Animate(true, null, CancellationToken.None);
        Activate();
        try { await _game.Loop.Delay(seconds, cut); }
        catch (OperationCanceledException) { }
        Deactivate();
        await Animate(false, null, CancellationToken.None);
        Close();
    }

    /// <summary>Takes the panel off the screen at once and gives its presenter back.</summary>
    public void Close()
    {
        Deactivate();
        Presenter.Visible = false;
        Unbind();
        presenters.DestroyPresenter(Presenter);
    }

    public void Unbind()
    {
        if (_selected) Try(() => (model as ISelectableModel)?.Deselected());
        _selected = false;
        LendPresenter();
    }

    bool Try(Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception e)
        {
            _game.Report(e, layer);
            return false;
        }
    }
}
