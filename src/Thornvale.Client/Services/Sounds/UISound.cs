namespace Thornvale.Client.Services.Sounds;

/// <summary>The sound of a button. On an object with a <see cref="Button"/> it plays with each click.</summary>
public sealed class UISound : Component
{
    [SceneField] UISoundId _sound = UISoundId.BaseButtonClick;
    [Inject(Optional = true)] SoundsManager? _soundsManager = null; // the gallery is silent

    public void PlaySound() => _soundsManager?.PlayUISound(_sound);

    protected override void Awake()
    {
        if (Object.Get<Button>() is { } button) button.Clicked += PlaySound;
    }
}

/// <summary>The sound of a toggle.</summary>
public sealed class UIToggleSound : Component
{
    [Inject(Optional = true)] SoundsManager? _soundsManager = null;

    protected override void Awake()
    {
        if (Object.Get<Toggle>() is { } toggle) toggle.Changed += _ => _soundsManager?.PlayUISound(UISoundId.Toggle);
    }
}
