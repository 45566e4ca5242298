using Newtonsoft.Json;
using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Services.Maps;
using Thornvale.Core.Net;
using Thornvale.Core.Net.Messages;

namespace Thornvale.Client.Tests.Services.Maps;

/// <summary>The server's part is spoken by hand, so that its answers come when the test wants them.</summary>
public class HexMapServiceTests
{
    static readonly HexMapKey Normal = new("silverhorn", Difficulty.NORMAL), Hard = new("silverhorn", Difficulty.HARD);

    readonly SignalBus _signals = new();
    readonly SettingsStore _settings = new();
    readonly GameConfig _config = new();
    readonly HexMapGetStateMessage _getState = new();
    readonly ClaimStarRewardMessage _claim = new();
    readonly HexMapService _maps;
    int _answered;

    public HexMapServiceTests()
    {
        var time = TimeProvider.System;
        var context = new MessageContext(new(), new(), _config, new ServerClock(time), _signals, new(time), new(), new());
        _ = new KivConnection([_getState, _claim], context, time);
        _maps = new(_config, _settings, _signals, _getState, new(), _claim);
    }

    [Fact]
    public async Task Each_map_is_asked_for_once_in_each_difficulty()
    {
        var (first, second) = (_maps.GetHexMapState(Normal), _maps.GetHexMapState(Normal));
        Answer(_getState, new { HexMapState = new { LastHex = "gate", Difficulty = "HARD" } });
        Assert.Same(await first, await second);
        Assert.Equal(("gate", Difficulty.NORMAL), ((await first).LastHex, (await first).Difficulty));
        Assert.Same(await first, await _maps.GetHexMapState(Normal));
    }

    [Fact]
    public async Task A_failed_answer_fails_all_who_wait_and_the_next_one_asks_again()
    {
        var waiting = new[] { _maps.GetHexMapState(Hard), _maps.GetHexMapState(Hard) };
        Answer(_getState, null);
        foreach (var task in waiting) Assert.Equal("NOT_FOUND", (await Assert.ThrowsAsync<HexMapUnavailableException>(() => task)).Error.Name);
        var again = _maps.GetHexMapState(Hard);
        Answer(_getState, new { HexMapState = new { LastHex = "gate" } });
        Assert.Equal("gate", (await again).LastHex);
    }

    [Fact]
    public async Task A_claim_brings_the_new_state_and_the_prizes_or_nothing()
    {
        var states = new List<HexMapState>();
        _maps.OnHexStateChanged += (_, state) => states.Add(state);
        var refused = _maps.ClaimStarReward(Normal, 5);
        Answer(_claim, null);
        Assert.False((await refused).Success);
        Assert.Empty(states);

        var claimed = _maps.ClaimStarReward(Normal, 5);
        Answer(_claim, new { MapState = new { TierRewardStates = new[] { new { Stars = 5, Claimed = true } } }, Prizes = Array.Empty<object>() });
        Assert.True((await claimed).Success);
        Assert.True(Assert.Single(states).GetTierRewardState(5));
    }

    [Fact]
    public async Task Another_account_starts_afresh()
    {
        _config.RegionsMapConfig.AddRegion(new() { MapId = "silverhorn" });
        _settings.SetInt("silverhorn_HARD_GRIND", 1);
        var state = _maps.GetHexMapState(Hard);
        Answer(_getState, new { HexMapState = new { } });
        await state;
        _signals.Fire(new OnAccountChangedSignal());
        Assert.False(_maps.GetHexMapState(Hard).IsCompleted); // asks again
        Assert.Equal(0, _settings.GetInt("silverhorn_HARD_GRIND"));
    }

    void Answer(IKivMessage message, object? response) => message.Handle(JsonConvert.SerializeObject(new
    {
        Status = response != null, RequestId = ++_answered, ErrorCode = response == null ? 404 : 0, ErrorName = response == null ? "NOT_FOUND" : "",
        Response = response,
    }, new JsonSerializerSettings { NullValueHandling = NullValueHandling.Ignore }));
}
