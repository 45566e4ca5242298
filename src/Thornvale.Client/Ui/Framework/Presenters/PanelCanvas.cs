namespace Thornvale.Client.Ui.Framework;

/// <summary>A presenter with a canvas of its own, which takes input only while it is active.</summary>
public abstract class PanelCanvas<T> : PanelBase<T>, IWindowLayer where T : class
{
    [SceneField] Canvas _canvas = null!;

    public override void Activate()
    {
        _canvas.Input = true;
        base.Activate();
    }

    public override void Deactivate()
    {
        _canvas.Input = false;
        base.Deactivate();
    }

    public virtual void SetSortingOrder(int baseSortingOrder, string sortingLayer)
    {
        _canvas.OverrideSorting = true;
        _canvas.SortingLayer = sortingLayer;
        _canvas.SortingOrder = baseSortingOrder;
    }
}

/// <summary>A presenter whose children react only while it is active.</summary>
public abstract class PanelCanvasGroup<T> : PanelBase<T> where T : class
{
    [SceneField] CanvasGroup _canvasGroup = null!;

    public override void Activate()
    {
        _canvasGroup.Interactable = true;
        base.Activate();
    }

    public override void Deactivate()
    {
        _canvasGroup.Interactable = false;
        base.Deactivate();
    }
}
