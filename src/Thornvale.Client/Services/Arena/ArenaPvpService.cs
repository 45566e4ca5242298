namespace Thornvale.Client.Services.Arena;

/// <summary>The arena over its newer routes.</summary>
public sealed class ArenaPvpService(Gamestate gamestate, GameConfig config, IServerClock clock,
    ArenaPvpSignUpMessage signUp, RefreshOpponentsMessage refresh, ArenaPvpMarkNewCycleAsSeenMessage markAsSeen, ArenaPvpGetRankingMessage getRanking,
    UnlockDefenseBackgroundMessage unlockBackground, SetDefenseTeamBackgroundMessage setBackground,
    SetDefenseTeamHeroesMessage setHeroes, SetDefenseTeamDragonMessage setDragon,
    ClaimCycleRewardsMessage claimCycle, ClaimSeasonRewardsMessage claimSeason) : IPvpArena
{
    bool _markCycleAsSeenInProgress;

    ArenaPvpParticipantData Data => gamestate.ArenaPvpParticipantData;
    ArenaPvpParticipantCycleData Cycle => Data.CurrentCycle;

    public bool IsSignedUp => Cycle.CycleId != "";
    public int CurrentRankingPoints => Cycle.RankingPoints;
    public int CurrentRankingPlace => Cycle.RankingPlace;
    public string CurrentLeagueId => LeagueId(CurrentRankingPoints, CurrentRankingPlace);
    public string NextLeagueId => config.PvpLeaguesConfig.GetNextForId(CurrentLeagueId)?.Id ?? "";
    public string CurrentCycleId => Cycle.CycleId;
    public int CurrentCycleNumber => Cycle.CycleNumber;
    public long CurrentCycleStartTimestamp => Cycle.CycleStartTimestamp;
    public long CurrentCycleEndTimestamp => Cycle.CycleEndTimestamp;
    public bool IsBreak => clock.CurrentServerTime < CurrentCycleStartTimestamp;
    public string CurrentSeasonId => Cycle.SeasonId;
    public string CurrentSeasonViewId => Cycle.SeasonViewId;
    public long CurrentSeasonEndTimestamp => Cycle.SeasonEndTimestamp;
    public bool IsNewCycleStarted => Cycle.NewCycle && !_markCycleAsSeenInProgress;
    public bool IsNewSeasonStarted => Cycle.NewSeason && !_markCycleAsSeenInProgress;
    public int WinStreakLevel => Data.WinStreakLevel;
    public IReadOnlyDictionary<int, SimpleOpponentInfo> Opponents => Data.Opponents;
    public long FreeRefreshOpponentsTimestamp => Data.FreeRefreshOpponentsTimestamp;
    public string DefenseBackground => Data.DefenseBackground;
    public IReadOnlyCollection<string> AvailableDefenseBackgrounds => Data.AvailableDefenseBackgrounds;

    public PvpReward? CycleReward => CycleWithCycleRewards is { } cycle ? Reward(cycle, cycle.CycleRewards, cycle.RankingPoints, cycle.RankingPlace) : null;
    public PvpReward? SeasonReward =>
        CycleWithSeasonRewards is { } cycle ? Reward(cycle, cycle.SeasonRewards, cycle.HighestRankingPoints, cycle.HighestRankingPlace) : null;

    ArenaPvpParticipantCycleData? CycleWithCycleRewards => Data.CycleHistory.Find(cycle => cycle.CycleRewards.Length > 0);
    ArenaPvpParticipantCycleData? CycleWithSeasonRewards => Data.CycleHistory.Find(cycle => cycle.SeasonRewards.Length > 0);

    /// <summary>The league of any player; empty when he has not reached the lowest one.</summary>
    public string LeagueId(int points, int place) => config.PvpLeaguesConfig.GetLeague(points, place)?.Id ?? "";

    PvpReward Reward(ArenaPvpParticipantCycleData cycle, RewardItem[] prizes, int points, int place) =>
        new() { Id = cycle.CycleId, Prizes = [.. prizes], PreviousPoints = points, PreviousRank = place, PreviousLeagueId = LeagueId(points, place) };

    public async Task<Result> SignUp() => await signUp.SendAsync(new());
    public async Task<Result> RefreshOpponents(bool freeRefresh) => await refresh.DecideAsync(new() { FreeRefresh = freeRefresh });

    /// <summary>Nobody is told twice while the server learns of it.</summary>
    public async Task<Result> MarkNewCycleAsSeen()
    {
        _markCycleAsSeenInProgress = true;
        try { return await markAsSeen.SendAsync(new() { CycleId = CurrentCycleId }); }
        finally { _markCycleAsSeenInProgress = false; }
    }

    public async Task<Result<List<RewardItem>>> ClaimCycleReward()
    {
        if (CycleWithCycleRewards is not { } cycle) return new([]);
        var claimed = await claimCycle.SendAsync(new() { CycleId = cycle.CycleId });
        return new(claimed, claimed.Response.Prizes);
    }

    public async Task<Result<List<RewardItem>>> ClaimSeasonReward()
    {
        if (CycleWithSeasonRewards is not { } cycle) return new([]);
        var claimed = await claimSeason.SendAsync(new() { CycleId = cycle.CycleId });
        return new(claimed, claimed.Response.Prizes);
    }

    /// <summary>The whole list comes in one answer.</summary>
    public async Task<Result<List<SimpleOpponentInfo>>> GetRanking(int limit, int offset, CancellationToken cancel = default)
    {
        if (offset > 0) return new([]);
        var ranking = await getRanking.SendAsync(new(), cancel);
        return new(ranking, ranking.Response.TopParticipants);
    }

    public async Task<Result> SetDefenseTeamHeroes(IReadOnlyList<int> heroes, int leaderSlot) =>
        await setHeroes.SendAsync(new() { HeroesIds = [.. heroes], LeaderSlot = leaderSlot });
    public async Task<Result> SetDefenseTeamDragon(int dragonId) => await setDragon.SendAsync(new() { DragonId = dragonId });
    public async Task<Result> SetDefenseTeamBackground(string background) => await setBackground.DecideAsync(new() { Background = background });
    public async Task<Result> UnlockDefenseBackground(string background) => await unlockBackground.DecideAsync(new() { Background = background });
}
