using Thornvale.Client.Services.Guilds;

namespace Thornvale.Battles.Units;

/// <summary>The titan is about to rest: counts the time in which it can still be fought.</summary>
public sealed class RaidBossBreakWidget : Component
{
    const float FadeDuration = .5f;
    [SceneField] LocalizableText _timer = null!;
    [SceneField] CanvasGroup _group = null!;
    [Inject] IServerClock _serverClock = null!;
    [Inject] LocalizationManager _localizationManager = null!;
    [Inject] GameConfig _config = null!;
    [Inject] GuildsService _guilds = null!;
    IDisposable? _clockSubscription;

    public bool CanShow => _clockSubscription == null && _guilds.RaidBossPlayableBreakActive();

    public void Show()
    {
        Object.SetActive(true);
        RefreshTimer(_serverClock.CurrentServerTime);
        _clockSubscription = _serverClock.Subscribe(RefreshTimer);
        _group.FadeTo(1, FadeDuration).From(0);
    }

    public void Hide()
    {
        _clockSubscription?.Dispose();
        _clockSubscription = null;
        Object.SetActive(false);
    }

    void RefreshTimer(long serverTime) =>
        _timer.SetParameters(_localizationManager.FormatAsTimer(_guilds.GetRaidBossBreakTimer() - _config.TitansConfig.NoFightPeriod, 2));
}
