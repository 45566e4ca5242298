namespace Thornvale.Client.Ui.Framework;

/// <summary>Shows the models of a list by the presenters that a map has for them. A model is selected while it is bound.</summary>
/// <param name="keepEqual">A model that equals the one before is not bound again.</param>
sealed class PresenterViews(PresenterMap presenters, bool keepEqual) : IListViews
{
    readonly Dictionary<RectTransform, IPresenter> _shown = [];

    public RectTransform Show(object item)
    {
        var presenter = presenters.CreatePresenter(item);
        _shown.Add(presenter.RectTransform, presenter); // fails where no factory gives each model its own
        (item as ISelectableModel)?.Selected();
        presenter.Bind(item);
        presenter.Visible = true;
        presenter.Activate();
        return presenter.RectTransform;
    }

    public void Refresh(RectTransform view, object before, object now)
    {
        if (keepEqual && before.Equals(now)) return;
        var presenter = _shown[view];
        bool other = !ReferenceEquals(before, now);
        presenter.Unbind();
        if (other) (before as ISelectableModel)?.Deselected();
        if (other) (now as ISelectableModel)?.Selected();
        presenter.Bind(now);
    }

    public void Release(RectTransform view, object item)
    {
        if (!_shown.Remove(view, out var presenter)) return;
        presenter.Deactivate();
        presenter.Unbind();
        (item as ISelectableModel)?.Deselected();
        presenters.DestroyPresenter(presenter);
    }
}

public static class PresenterViewsExtensions
{
    /// <summary>Shows the list's models by the presenters of a map, which come from factories: several are bound at once.</summary>
    /// <param name="keepEqual">Leaves alone what equals the model before, for lists that are made anew with every change of the player's state.</param>
    public static void SetPresenters(this RecycledList list, PresenterMap presenters, bool keepEqual = false) =>
        list.SetViews(new PresenterViews(presenters, keepEqual));
}
