namespace Thornvale.Client.Ui.Components;

/// <summary>A place in a team that others may attack, with whoever stands there.</summary>
public sealed class DefenseSlotPresenter : Component
{
    [SceneField] Figure _figure = null!;
    [SceneField] SceneObject _empty = null!;
    [SceneField] LongPressButton _button = null!;
    [Inject] IAssets _assets = null!;

    /// <summary>The tallest that still fits.</summary>
    public float MostHeight { get; set; } = 330;
    public Action? Clicked { get; set; }
    public Action? LongPressed { get; set; }

    /// <param name="appearanceId">Nothing clears the place.</param>
    public void Refresh(string? appearanceId)
    {
        var isTaken = !string.IsNullOrEmpty(appearanceId) && _assets.Has(typeof(FigureData), appearanceId);
        _figure.Object.SetActive(isTaken);
        _empty.SetActive(!isTaken);
        if (!isTaken) return;
        _figure.Data = _assets.Get<FigureData>(appearanceId!);
        _figure.Rect.Scale = new(Math.Min(1, MostHeight / _figure.Bounds.Max.Y));
    }

    protected override void Awake()
    {
        _button.Clicked += () => Clicked?.Invoke();
        _button.LongPressed += () => LongPressed?.Invoke();
    }
}
