using Thornvale.Client.Services.Switches;

namespace Thornvale.Client.Services.Arena;

/// <summary>The arena over its older routes, and what both kinds share: the daily chests, and the prizes of each league.</summary>
public sealed class PvpService : IPvpArena, IDisposable
{
    readonly Gamestate _gamestate;
    readonly GameConfig _config;
    readonly ActiveFeaturesService _features;
    readonly PvpMessages _messages;
    readonly IDisposable _configChanges;
    IReadOnlyDictionary<string, List<RewardItem>> _cyclePotentialRewards = new Dictionary<string, List<RewardItem>>();

    public PvpService(Gamestate gamestate, GameConfig config, ActiveFeaturesService features, PvpMessages messages, SignalBus signals)
    {
        (_gamestate, _config, _features, _messages) = (gamestate, config, features, messages);
        _configChanges = signals.Subscribe<OnConfigChangedSignal>(() => _cyclePotentialRewards = new Dictionary<string, List<RewardItem>>());
    }

    public void Dispose() => _configChanges.Dispose();

    // For both

    /// <summary>The arena shows nothing but that it is closed.</summary>
    public bool PvpTemporaryLocked => _features.IsFeatureActive(Features.TOTAL_PVP_LOCK);
    public bool PvpUnlocked => _gamestate.OnBoardProgress.IsCompleted(ContentType.PVP_FEATURE);
    public IReadOnlyList<float> GetWinStreakPercentsPerLevel() => _config.PvpBattleConfig.WinStreakConfig.PercentBonusPerLevel;

    /// <summary>What each league gives at the end of the cycle. Empty while the server does not tell.</summary>
    public async Task<IReadOnlyDictionary<string, List<RewardItem>>> GetCyclePotentialRewards(CancellationToken cancel)
    {
        if (_cyclePotentialRewards.Count > 0) return _cyclePotentialRewards;
        var reply = await _messages.PotentialRewards.SendAsync(new(), cancel);
        return _cyclePotentialRewards = reply.Success ? reply.Response.PotentialRewards : [];
    }

    public async Task<Result<DailyArenaChestsProgress>> GetDailyArenaChestsProgress(CancellationToken cancel)
    {
        var reply = await _messages.DailyChests.SendAsync(new(), cancel);
        var chests = reply.Response;
        return new(reply, new(chests.Progress, chests.MaxProgress, chests.Chests, chests.HasWaitingRewardsFromPreviousDay));
    }

    public async Task<Result<List<RewardItem>>> ClaimDailyChest(int chestThreshold)
    {
        var reply = await _messages.ClaimDailyChest.SendAsync(new() { Threshold = chestThreshold });
        return new(reply, reply.Response.Rewards);
    }

    public async Task<Result<List<RewardItem>>> ClaimPreviousDailyChests()
    {
        var reply = await _messages.ClaimPreviousChests.DecideAsync(new());
        return new(reply, reply.Response.Rewards);
    }

    // The older arena

    PvpData Data => _gamestate.PvpData;
    LeagueData League => Data.CurrentLeagueData;

    public bool IsSignedUp => !string.IsNullOrEmpty(Data.CurrentCycleId);
    public int CurrentRankingPoints => League.CurrentPoints;
    public int CurrentRankingPlace => League.CurrentRank;
    public string CurrentLeagueId => League.CurrentLeagueId;
    public string NextLeagueId => League.NextLeagueId;
    public string CurrentCycleId => Data.CurrentCycleId;
    public int CurrentCycleNumber => Data.CycleWeek;
    public long CurrentCycleStartTimestamp => League.NextCycleTimestamp;
    public long CurrentCycleEndTimestamp => League.CycleEndTimestamp;
    public bool IsBreak => League.IsCycleFinish;
    public string CurrentSeasonId => Data.CurrentSeasonId;
    public string CurrentSeasonViewId => Data.CurrentSeasonViewId;
    public long CurrentSeasonEndTimestamp => Data.SeasonEndTimestamp;
    public bool IsNewCycleStarted => Data.HasNewCycleStarted;
    public bool IsNewSeasonStarted => Data.HasNewSeasonStarted;
    public PvpReward? CycleReward => Data.IsCycleRewardReady ? Data.PreviousCycleRewards : null;
    public PvpReward? SeasonReward => Data.IsSeasonRewardReady ? Data.PreviousSeasonRewards : null;
    public int WinStreakLevel => Data.WinStreakLevel;
    public IReadOnlyDictionary<int, SimpleOpponentInfo> Opponents => Data.Opponents;
    public long FreeRefreshOpponentsTimestamp => Data.FreeRefreshOpponentsTimestamp;
    public string DefenseBackground => Data.ActiveDefenseBackground;
    public IReadOnlyCollection<string> AvailableDefenseBackgrounds => Data.DefenseBackgrounds;

    public async Task<Result> SignUp() => await _messages.SignUp.SendAsync(new());

    /// <summary>The server alone knows whether it is free.</summary>
    public async Task<Result> RefreshOpponents(bool freeRefresh) => await _messages.Opponents.DecideAsync(new());

    /// <summary>The reply carries no gamestate.</summary>
    public async Task<Result> MarkNewCycleAsSeen()
    {
        Data.HasNewSeasonStarted = Data.HasNewCycleStarted = false;
        return await _messages.MarkCycle.SendAsync(new());
    }

    public Task<Result<List<RewardItem>>> ClaimCycleReward() => ClaimReward(cycleReward: true);
    public Task<Result<List<RewardItem>>> ClaimSeasonReward() => ClaimReward(cycleReward: false);

    async Task<Result<List<RewardItem>>> ClaimReward(bool cycleReward)
    {
        var reply = await _messages.ClaimReward.SendAsync(new() { IsCycleReward = cycleReward });
        return new(reply, reply.Response.Prizes);
    }

    public async Task<Result<List<SimpleOpponentInfo>>> GetRanking(int limit, int offset, CancellationToken cancel = default)
    {
        var reply = await _messages.Ranking.SendAsync(new() { limit = limit, offset = offset }, cancel);
        return new(reply, reply.Response.RankingInfos);
    }

    public async Task<Result> SetDefenseTeamHeroes(IReadOnlyList<int> heroes, int leaderSlot) =>
        await _messages.SetHeroes.SendAsync(new() { Heroes = [.. heroes], LeaderSlot = leaderSlot });
    public async Task<Result> SetDefenseTeamDragon(int dragonId) => await _messages.SetDragon.SendAsync(new() { DragonId = dragonId });
    public async Task<Result> SetDefenseTeamBackground(string background) => await _messages.SetBackground.DecideAsync(new() { Background = background });
    public async Task<Result> UnlockDefenseBackground(string background) => await _messages.UnlockBackground.DecideAsync(new() { Background = background });
}
