namespace Thornvale.Client.Ui.Components;

/// <summary>A place in a team that others may attack, with whoever stands there.</summary>
public sealed class DefenseSlotPresenter : Component
{
    const float Ground = 20, Height = 60, Hop = .35f;

    [SceneField] Figure _figure = null!;
    [SceneField] SceneObject _empty = null!;
    [SceneField] LongPressButton _button = null!;
    [Inject] IAssets _assets = null!;
    string? _shown;

    /// <summary>The tallest that still fits.</summary>
    public float MostHeight { get; set; } = 330;
    public Action? Clicked { get; set; }
    public Action? LongPressed { get; set; }

    /// <param name="appearanceId">Nothing clears the place. Who stands there already stays.</param>
    /// <param name="after">Seconds until he hops in: a whole team does not come in one frame.</param>
    public void Refresh(string? appearanceId, float after = 0)
    {
        if (appearanceId == _shown) return;
        _shown = appearanceId;
        _figure.Object.SetActive(false);
        _empty.SetActive(true);
        if (!string.IsNullOrEmpty(appearanceId) && _assets.Has(typeof(FigureData), appearanceId)) HopIn(appearanceId, after).Forget();
    }

    async Task HopIn(string appearanceId, float after)
    {
        if (after > 0) await Game.Loop.Delay(after, Lifetime);
        if (appearanceId != _shown) return;
        _empty.SetActive(false);
        _figure.Object.SetActive(true);
        _figure.Data = _assets.Get<FigureData>(appearanceId);
        _figure.Rect.Scale = new(Math.Min(1, MostHeight / _figure.Bounds.Max.Y));
        _ = _figure.Rect.MoveYTo(Ground, Hop).From(Ground + Height).Ease(Eases.OutBounce);
    }

    protected override void Awake()
    {
        _button.Clicked += () => Clicked?.Invoke();
        _button.LongPressed += () => (string.IsNullOrEmpty(_shown) ? Clicked : LongPressed ?? Clicked)?.Invoke(); // where it tells no more, it is a slow click
    }
}
