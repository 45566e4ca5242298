using Thornvale.Client.Services.Sounds;

namespace Thornvale.Client.Ui.Settings;

/// <summary>
/// A switch for a setting, whose knob slides. A click only tells what the player wishes: whoever owns the setting stores it, and then
/// says how the switch stands.
/// </summary>
public sealed class SettingsToggle : Component, IValue<bool>
{
    const float Duration = .2f;

    [SceneField] Button _button = null!;
    [SceneField] Graphic _activeDot = null!;
    [SceneField] RectTransform _dot = null!;
    /// <summary>A picture or word for each side.</summary>
    [SceneField(Optional = true)] Graphic? _on = null, _off = null;
    [SceneField] int _dotXOffset = 75;
    [Inject(Optional = true)] SoundsManager? _soundsManager = null; // the gallery is silent

    /// <summary>The state that the player wishes.</summary>
    public event Action<bool>? ToggleClicked;
    event Action<bool>? IValue<bool>.Changed { add => ToggleClicked += value; remove => ToggleClicked -= value; }

    public bool Active { get; private set; }

    /// <summary>Shows a state at once.</summary>
    public void Setup(bool isActive) => Show(isActive, 0);

    /// <summary>Slides to a state.</summary>
    public void Refresh(bool isActive)
    {
        if (isActive != Active) Show(isActive, Duration);
    }

    protected override void Awake() => _button.Clicked += () =>
    {
        _soundsManager?.PlayUISound(UISoundId.Toggle);
        ToggleClicked?.Invoke(!Active);
    };

    void Show(bool isActive, float seconds)
    {
        Active = isActive;
        _dot.MoveTo(new(isActive ? _dotXOffset : -_dotXOffset, 0), seconds);
        _activeDot.FadeTo(isActive ? 1 : 0, seconds);
        _on?.FadeTo(isActive ? 1 : 0, seconds);
        _off?.FadeTo(isActive ? 0 : 1, seconds);
    }
}
