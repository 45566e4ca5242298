using Thornvale.Client.Contracts.Maps;
using Thornvale.Core.Net.Messages;

namespace Thornvale.Client.Services.Maps;

/// <summary>Where the player stands on each map. A scene has its own, which asks the server once for each map.</summary>
public sealed class HexMapService : IDisposable
{
    readonly Dictionary<HexMapKey, HexMapState> _hexMapStates = [];
    readonly Dictionary<HexMapKey, Task<HexMapState>> _hexRefreshTasks = [];
    readonly GameConfig _config;
    readonly SettingsStore _settings;
    readonly HexMapGetStateMessage _hexMapGetStateMessage;
    readonly HexMapVisitMessage _hexMapVisitMessage;
    readonly ClaimStarRewardMessage _claimStarRewardMessage;
    readonly IDisposable _accountChange;

    public HexMapService(
        GameConfig config, SettingsStore settings, SignalBus signalBus, HexMapGetStateMessage getState, HexMapVisitMessage visit, ClaimStarRewardMessage claim)
    {
        (_config, _settings) = (config, settings);
        (_hexMapGetStateMessage, _hexMapVisitMessage, _claimStarRewardMessage) = (getState, visit, claim);
        _accountChange = signalBus.Subscribe<OnAccountChangedSignal>(ResetData);
    }

    public event Action<HexMapKey, HexMapState>? OnHexStateChanged;

    /// <summary>The setting that holds the view last chosen for a map.</summary>
    public static string ViewSetting(HexMapKey key) => $"{key}_GRIND";

    /// <summary>It may have changed since.</summary>
    public bool Knows(HexMapKey key) => _hexMapStates.ContainsKey(key);

    /// <summary>All who ask while the server is being asked get the same answer.</summary>
    public async Task<HexMapState> GetHexMapState(HexMapKey key)
    {
        if (_hexMapStates.TryGetValue(key, out var known)) return known;
        if (_hexRefreshTasks.TryGetValue(key, out var running)) return await running;
        var refresh = _hexRefreshTasks[key] = RefreshHexMapState(key);
        try { return await refresh; }
        finally { _hexRefreshTasks.Remove(key); }
    }

    public async Task<HexMapState> RefreshHexMapState(HexMapKey key) =>
        Store(key, await _hexMapGetStateMessage.SendAsync(new() { HexMapId = key.Id, Difficulty = key.Difficulty }));

    public async Task<HexMapState> HexMapVisitHexTile(HexMapKey key, string hexName) =>
        Store(key, await _hexMapVisitMessage.SendAsync(new() { HexMapId = key.Id, HexName = hexName, Difficulty = key.Difficulty }));

    /// <summary>Opens a chest, and tells what was in it.</summary>
    public async Task<Result<List<RewardItem>>> ClaimStarReward(HexMapKey key, int stars)
    {
        var result = await _claimStarRewardMessage.DecideAsync(new() { HexMapId = key.Id, Difficulty = key.Difficulty, Stars = stars });
        if (result.Response.MapState is { } state) Store(key, state);
        return new(result, result.Response.Prizes);
    }

    public HexMapConfig? HexMapConfig(string mapId) => _config.HexMapsConfig.GetHexMapConfig(mapId);

    public void Dispose() => _accountChange.Dispose();

    HexMapState Store<TResponse>(HexMapKey key, ResponseMessageResult<TResponse> answer) where TResponse : HexMapGetStateMessage.Response, new() =>
        answer.Success && answer.Response.HexMapState is { } state ? Store(key, state) : throw new HexMapUnavailableException(answer);

    HexMapState Store(HexMapKey key, HexMapState state)
    {
        state.Difficulty = key.Difficulty;
        _hexMapStates[key] = state;
        OnHexStateChanged?.Invoke(key, state);
        return state;
    }

    void ResetData()
    {
        _hexMapStates.Clear();
        var difficulties = Enum.GetValues<Difficulty>();
        _settings.Delete([.. _config.RegionsMapConfig.SelectMany(region => difficulties.Select(difficulty => ViewSetting(new(region.MapId, difficulty))))]);
    }
}
