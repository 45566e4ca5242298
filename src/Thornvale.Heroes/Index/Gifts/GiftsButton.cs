namespace Thornvale.Heroes.Index.Gifts;

/// <summary>Lists what waits to be claimed, and has a mark meanwhile.</summary>
public sealed class GiftsButton : Component
{
    [SceneField] ActionButton _button = null!;
    [SceneField] SceneObject _mark = null!;
    [SceneField] DotNotificationComponent _any = null!;
    GiftsFilter? _filter;

    protected override void Awake() => _button.Subscribe(() => _filter?.Toggle());

    /// <param name="filter">Nothing hides the button.</param>
    public void Setup(GiftsFilter? filter)
    {
        _filter = filter;
        Object.SetActive(filter != null);
        if (filter == null) return;
        _button.LabelIds = filter.Label;
        _mark.SetActive(filter.Selected);
        _any.Setup(filter.Any);
    }
}
