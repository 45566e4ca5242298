using Thornvale.Client.Services.Localization;
using Thornvale.Client.Services.Sounds;

namespace Thornvale.Client.Ui.Settings;

/// <summary>Chooses between two words: the knob slides to the other side and the words change. A click tells its owner, who says how it stands.</summary>
public sealed class StateToggle : Component, IClickable
{
    const float SlideDuration = .2f, FadeDelay = .05f, TextDuration = .4f, ImageDuration = .1f;

    [SceneField] RectTransform _knob = null!;
    [SceneField] Graphic _activeImage = null!, _inactiveImage = null!, _activeText = null!, _inactiveText = null!;
    [SceneField] LocalizableText _activeWords = null!, _inactiveWords = null!;
    [SceneField, TextKey] string _activeIds = "", _inactiveIds = "";
    /// <summary>How far the knob stands from the middle.</summary>
    [SceneField] float _knobOffset = 110;
    [Inject(Optional = true)] SoundsManager? _soundsManager = null;
    Sequence? _change;

    public bool IsActive { get; private set; } = true;

    public void Setup(bool isActive)
    {
        Change(isActive);
        _change!.Kill(complete: true);
    }

    public void Refresh(bool isActive)
    {
        if (isActive != IsActive) Change(isActive);
    }

    protected override void Awake()
    {
        (_activeWords.IDS, _inactiveWords.IDS) = (_activeIds, _inactiveIds);
        ((IClickable)this).Button.Clicked += () => _soundsManager?.PlayUISound(UISoundId.Toggle);
    }

    void Change(bool isActive)
    {
        IsActive = isActive;
        _change?.Kill();
        _activeText.Alpha = _inactiveText.Alpha = 0;
        var (on, off) = isActive ? (1, 0) : (0, 1);
        _change = new Sequence().Append(_knob.MoveTo(new(isActive ? _knobOffset : -_knobOffset, 0), SlideDuration))
            .Insert(FadeDelay, _activeText.FadeTo(on, TextDuration)).Insert(FadeDelay, _inactiveText.FadeTo(off, TextDuration))
            .Insert(FadeDelay, _activeImage.FadeTo(on, ImageDuration)).Insert(FadeDelay, _inactiveImage.FadeTo(off, ImageDuration));
    }
}
