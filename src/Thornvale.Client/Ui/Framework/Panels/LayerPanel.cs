using Thornvale.Stage;

namespace Thornvale.Client.Ui.Framework;

/// <summary>A model with its presenter on a layer. What a faulty panel throws is logged, and the layer goes on.</summary>
sealed class LayerPanel(Component layer, object model, IPresenter presenter)
{
    bool _bound, _activated;

    public object Model => model;
    public IPresenter Presenter => presenter;

    public void Bind()
    {
        if (_bound) return;
        _bound = true;
        Guard(() =>
        {
            (model as ISelectableModel)?.Selected();
            presenter.Bind(model);
        });
    }

    public void Unbind()
    {
        if (!_bound) return;
        _bound = false;
        Guard(() =>
        {
            (model as ISelectableModel)?.Deselected();
            presenter.Unbind();
        });
    }

    public void Activate()
    {
        if (_activated) return;
        _activated = true;
        presenter.Activate();
    }

    public void Deactivate()
    {
        if (!_activated) return;
        _activated = false;
        presenter.Deactivate();
    }

    /// <summary>A failing animation leaves the presenter in its final state.</summary>
    public async Task Animate(bool visible, IPresenter? other, CancellationToken cancel)
    {
        try { await (visible ? presenter.Show(other, cancel) : presenter.Hide(other, cancel)); }
        catch (OperationCanceledException) { }
        catch (Exception e)
        {
            layer.Game.Report(e, layer);
            presenter.Visible = visible;
        }
        // Whoever cut it short is still at work, and those who waited may ask for something new.
        if (cancel.IsCancellationRequested) await layer.Game.Loop.NextFrame();
    }

    void Guard(Action action)
    {
        try { action(); }
        catch (Exception e) { layer.Game.Report(e, layer); }
    }
}
