namespace Thornvale.Arena.Pvp;

/// <summary>A chest on the bar, where the day's battles must reach.</summary>
public sealed class DailyArenaChestButton : Component
{
    [SceneField] Button _button = null!;
    [SceneField] Image _icon = null!;
    [SceneField] SceneObject _claimedCheck = null!, _readyToClaimDot = null!, _glow = null!;
    [Inject] IAssets _assets = null!;
    Func<Task>? _clickedAction;

    /// <param name="place">Along the bar, from 0 to 1.</param>
    public void Setup(DailyArenaThresholdChest chest, DailyArenaChestsPanel panel, float place)
    {
        _icon.Sprite = _assets.Get<Sprite>(panel.ChestPicture(chest));
        _icon.Grey = chest.Claimed;
        _claimedCheck.SetActive(chest.Claimed);
        _readyToClaimDot.SetActive(chest.CanBeClaimed);
        _glow.SetActive(chest.CanBeClaimed);
        (Rect.AnchorMin, Rect.AnchorMax) = (new(place, .5f), new(place, .5f));
        _clickedAction = () => panel.Open(chest);
    }

    protected override void Awake() => _button.Subscribe(() => _clickedAction?.Invoke() ?? Task.CompletedTask);
}
