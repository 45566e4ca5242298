using Thornvale.Client.Services.Heroes;

namespace Thornvale.Heroes;

/// <summary>Counts down how long taking gear off costs nothing. At all other times nobody sees it.</summary>
public sealed class FreeGearRemovalBadgePresenter : Component
{
    [SceneField] CanvasGroup _badge = null!;
    [SceneField] LocalizableText _timerText = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] FreeGearRemovalHelper _freeGearRemoval = null!;
    [Inject] IServerClock _clock = null!;
    IDisposable? _ticks;

    protected override void OnEnable()
    {
        _ticks = _clock.Subscribe(_ => Refresh());
        Refresh();
    }

    protected override void OnDisable() => _ticks?.Dispose();

    void Refresh()
    {
        var seconds = _freeGearRemoval.GetSecondsToFinish();
        _badge.Alpha = seconds > 0 ? 1 : 0;
        if (seconds > 0) _timerText.SetParameters([_texts.FormatAsTimer(seconds, 3)]);
    }
}
