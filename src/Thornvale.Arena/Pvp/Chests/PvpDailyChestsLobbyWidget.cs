using Thornvale.Client.Services.Arena;

namespace Thornvale.Arena.Pvp;

/// <summary>How far today's chests of the arena are, for the tile that leads there.</summary>
public sealed class PvpDailyChestsLobbyWidget : Component
{
    [SceneField] Text _counter = null!;
    [SceneField] SceneObject _content = null!, _dotNotification = null!;
    [Inject] PvpService _pvpService = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] SignalBus _signals = null!;

    protected override void Awake()
    {
        _content.SetActive(false);
        if (!_pvpService.PvpUnlocked) return;
        Lifetime.Register(_signals.Subscribe<OnNewDaySignal>(() => Load().Forget()).Dispose);
        Load().Forget();
    }

    async Task Load()
    {
        var loaded = await _pvpService.GetDailyArenaChestsProgress(Lifetime);
        if (!loaded.Success || Lifetime.IsCancellationRequested) return;
        var chests = loaded.Data!;
        _counter.Value = _texts.FormatAsScope(chests.Progress, chests.MaxProgress);
        _dotNotification.SetActive(chests.HasWaitingRewardsFromPreviousDay || chests.Chests.Any(chest => chest.CanBeClaimed));
        _content.SetActive(true);
    }
}
