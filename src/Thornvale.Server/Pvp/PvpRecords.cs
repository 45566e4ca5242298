using Thornvale.Core.Shared;
using Thornvale.Server.Battles;

namespace Thornvale.Server.Pvp;

/// <summary>The players' records in the arena. Whatever changes one goes through here, so that points, place, league and both forms of the record agree.</summary>
public sealed class PvpRecords(GameWorld world, PvpCalendar calendar, PvpStandings standings, PvpOpponents opponents, Prizes prizes)
{
    const int SecondsPerHour = 3600, KeptCycles = 8;

    /// <summary>The end of one season lies nowhere else by more, in whichever time zone it is reckoned.</summary>
    const int SameEnd = 48 * SecondsPerHour;

    Economy.ArenaRules Rules => world.Economy.Arena;

    public static bool IsSignedUp(PlayerRequest player) => player.State.ArenaPvpParticipantData.CurrentCycle.CycleId != "";

    /// <summary>A player begins a little below what his best heroes are worth, so that he wins at first. Who is there already stays as he is.</summary>
    public void SignUp(PlayerRequest player)
    {
        if (IsSignedUp(player)) return;
        var background = world.Config.PvpBattleConfig.BattleConfig.BattlefieldName;
        Change(player, data =>
        {
            data.CurrentCycle = calendar.CycleAt(player.Now);
            data.CurrentCycle.RankingPoints = Math.Max(0, standings.WorthOf(player.State.Commander.TeamPower) - Rules.Handicap);
            (data.DefenseBackground, data.AvailableDefenseBackgrounds) = (background, [background, .. data.AvailableDefenseBackgrounds]);
            Offer(player, data);
            data.FreeRefreshOpponentsTimestamp = player.Now + Rules.FreeOpponentsHours * SecondsPerHour;
        });
        player.Remember<PvpMemory>().DefendedUntil = player.Now;
    }

    /// <summary>Others come, and the streak ends.</summary>
    /// <param name="pay">Takes the price when none is free.</param>
    public void Refresh(PlayerRequest player, bool mustBeFree, Action pay)
    {
        Require(IsSignedUp(player), "You do not take part yet.");
        var isFree = player.Now >= player.State.ArenaPvpParticipantData.FreeRefreshOpponentsTimestamp;
        Require(isFree || !mustBeFree, "Nobody else is here yet.");
        if (!isFree) pay();
        Change(player, data =>
        {
            data.WinStreakLevel = 0;
            Offer(player, data);
            if (isFree) data.FreeRefreshOpponentsTimestamp = player.Now + Rules.FreeOpponentsHours * SecondsPerHour;
        });
    }

    void Offer(PlayerRequest player, ArenaPvpParticipantData data) =>
        data.Opponents = opponents.Choose(player, data.CurrentCycle.RankingPoints, data.WinStreakLevel, [.. data.Opponents.Keys]);

    /// <summary>A fight begins, and counts as lost until it is won.</summary>
    public void Begin(PlayerRequest player, Duel duel) => Change(player, data =>
    {
        duel.Loss = Math.Min(data.CurrentCycle.RankingPoints, PvpStakes.Loss(Rules, duel.Gain));
        duel.Streak = data.WinStreakLevel;
        data.CurrentCycle.RankingPoints -= duel.Loss;
        data.WinStreakLevel = 0;
        RenewStreakPoints(data);
    });

    /// <returns>How many points that has brought, or cost.</returns>
    public int Settle(PlayerRequest player, Duel duel, bool isWon)
    {
        var memory = player.Remember<PvpMemory>();
        memory.CycleFights++;
        memory.SeasonFights++;
        memory.Battles++;
        if (!isWon) return -duel.Loss;
        Change(player, data =>
        {
            data.CurrentCycle.RankingPoints += duel.Loss + duel.Gain + duel.StreakPoints;
            data.WinStreakLevel = duel.Streak + 1;
            if (duel.RevengedBattleId == "" && data.Opponents.TryGetValue(duel.OpponentId, out var beaten)) beaten.IsDefeated = true;
            if (data.Opponents.Values.All(opponent => opponent.IsDefeated)) Offer(player, data);
            else RenewStreakPoints(data);
        });
        return duel.Gain + duel.StreakPoints;
    }

    void RenewStreakPoints(ArenaPvpParticipantData data)
    {
        var bonus = world.Config.PvpBattleConfig.WinStreakConfig.PercentBonusPerLevel;
        foreach (var opponent in data.Opponents.Values)
            opponent.WinStreakArenaPoints = PvpStakes.StreakPoints(bonus, data.WinStreakLevel, opponent.PointsChange);
    }

    /// <summary>Points that somebody else has won or lost for the player.</summary>
    public void Move(PlayerRequest player, int points) =>
        Change(player, data => data.CurrentCycle.RankingPoints = Math.Max(0, data.CurrentCycle.RankingPoints + points));

    /// <summary>
    /// When the next cycle is due it begins. Points stay, and the old one pays whoever has fought in it. One that a wrong clock has begun ends, too.
    /// </summary>
    public void GoOn(PlayerRequest player)
    {
        var next = calendar.CycleAt(player.Now);
        if (player.State.ArenaPvpParticipantData.CurrentCycle.CycleId == next.CycleId) return;
        Change(player, data =>
        {
            var (old, memory) = (data.CurrentCycle, player.Remember<PvpMemory>());
            var isNewSeason = Math.Abs(next.SeasonEndTimestamp - old.SeasonEndTimestamp) > SameEnd;
            old.RankingPlace = standings.PlaceOf(player.PlayerId, old.RankingPoints);
            old.NewCycle = old.NewSeason = false;
            if (memory.CycleFights > 0) old.CycleRewards = PrizesFor(Rules.CyclePrizes, old.RankingPoints, old.RankingPlace);
            if (isNewSeason && memory.SeasonFights > 0) old.SeasonRewards = PrizesFor(Rules.SeasonPrizes, old.HighestRankingPoints, old.HighestRankingPlace);
            var history = data.CycleHistory;
            data.CycleHistory = [.. history.Where((past, index) => past.CycleRewards.Length + past.SeasonRewards.Length > 0 || index > history.Count - KeptCycles), old];

            (next.RankingPoints, next.NewCycle, next.NewSeason) = (old.RankingPoints, true, isNewSeason);
            if (!isNewSeason) (next.HighestRankingPoints, next.HighestRankingPlace) = (old.HighestRankingPoints, old.HighestRankingPlace);
            data.CurrentCycle = next;
            memory.CycleFights = 0;
            if (isNewSeason) memory.SeasonFights = 0;
        });
    }

    /// <summary>Where a clock ahead has set them, the next free opponents and the next attack on the defence would be far away.</summary>
    public void ComeBack(PlayerRequest player)
    {
        var latest = player.Now + Rules.FreeOpponentsHours * SecondsPerHour;
        if (player.State.ArenaPvpParticipantData.FreeRefreshOpponentsTimestamp > latest) Change(player, data => data.FreeRefreshOpponentsTimestamp = latest);
        if (player.Memory<PvpMemory>().DefendedUntil > player.Now) player.Remember<PvpMemory>().DefendedUntil = player.Now;
    }

    /// <summary>What one of the past cycles has brought; it may have been the last of a season.</summary>
    public List<RewardItem> Claim(PlayerRequest player, Func<ArenaPvpParticipantCycleData, bool> which, bool ofSeason)
    {
        var past = player.State.ArenaPvpParticipantData.CycleHistory.Find(cycle => which(cycle) && (ofSeason ? cycle.SeasonRewards : cycle.CycleRewards).Length > 0)
            ?? throw new RequestRefused(ServerError.NOT_FOUND, "Nothing waits for you.");
        var won = ofSeason ? past.SeasonRewards : past.CycleRewards;
        Change(player, _ =>
        {
            if (ofSeason) past.SeasonRewards = [];
            else past.CycleRewards = [];
        });
        return prizes.Give(player, won, WaitingRewardType.ARENA);
    }

    /// <summary>The player chooses where his defence fights.</summary>
    public void Fight(PlayerRequest player, string background)
    {
        Require(player.State.ArenaPvpParticipantData.AvailableDefenseBackgrounds.Contains(background), "This place is not yours.");
        Change(player, data => data.DefenseBackground = background);
    }

    public void Buy(PlayerRequest player, string background, Purse purse)
    {
        var place = world.Config.DefenseBackgroundsConfig.GetConfigById(background);
        Require(IsSignedUp(player) && place is { AvailableToBuy: true }, "This place is not for sale.");
        Require(!player.State.ArenaPvpParticipantData.AvailableDefenseBackgrounds.Contains(background), "This place is yours already.");
        purse.Pay(player, place!.CostToUnlock);
        Change(player, data => data.AvailableDefenseBackgrounds = [.. data.AvailableDefenseBackgrounds, background]);
    }

    /// <summary>What a league gives at the end of a cycle.</summary>
    public List<RewardItem> CyclePrizesOf(LeagueConfig league) => PrizesFor(Rules.CyclePrizes, world.Config.PvpLeaguesConfig.IndexOf(league));

    RewardItem[] PrizesFor(Dictionary<string, Economy.Rising> prizes, int points, int place) =>
        world.Config.PvpLeaguesConfig.GetLeague(points, place) is { } league ? [.. PrizesFor(prizes, world.Config.PvpLeaguesConfig.IndexOf(league))] : [];

    static List<RewardItem> PrizesFor(Dictionary<string, Economy.Rising> prizes, int rank) =>
        [.. prizes.Select(prize => new RewardItem { Name = prize.Key, Amount = prize.Value.At(rank) })];

    /// <summary>The only way to change the record.</summary>
    public void Change(PlayerRequest player, Action<ArenaPvpParticipantData> change)
    {
        var data = player.Change(s => s.ArenaPvpParticipantData);
        change(data);
        var cycle = data.CurrentCycle;
        cycle.RankingPlace = standings.PlaceOf(player.PlayerId, cycle.RankingPoints);
        cycle.HighestRankingPoints = Math.Max(cycle.HighestRankingPoints, cycle.RankingPoints);
        cycle.HighestRankingPlace = cycle.HighestRankingPlace == 0 ? cycle.RankingPlace : Math.Min(cycle.HighestRankingPlace, cycle.RankingPlace);
        PvpStandings.Enter(player, cycle.RankingPoints);
        if (IsOlder) WriteOlder(player);
    }

    /// <summary>Players see the older form of their record.</summary>
    public bool IsOlder => !world.Switches.ActiveFeatures.Contains(Features.NEW_ARENA_PVP);

    public void WriteOlder(PlayerRequest player)
    {
        var (data, older, leagues) = (player.State.ArenaPvpParticipantData, player.Change(s => s.PvpData), world.Config.PvpLeaguesConfig);
        var cycle = data.CurrentCycle;
        var league = leagues.GetLeague(cycle.RankingPoints, cycle.RankingPlace)?.Id ?? "";
        (older.Opponents, older.FreeRefreshOpponentsTimestamp, older.WinStreakLevel) = (data.Opponents, data.FreeRefreshOpponentsTimestamp, data.WinStreakLevel);
        (older.CurrentSeasonId, older.CurrentSeasonViewId, older.SeasonEndTimestamp) = (cycle.SeasonId, cycle.SeasonViewId, cycle.SeasonEndTimestamp);
        (older.CurrentCycleId, older.CycleWeek) = (cycle.CycleId, cycle.CycleNumber);
        (older.HasNewCycleStarted, older.HasNewSeasonStarted) = (cycle.NewCycle, cycle.NewSeason);
        (older.DefenseBackgrounds, older.ActiveDefenseBackground) = ([.. data.AvailableDefenseBackgrounds], data.DefenseBackground);
        older.CurrentLeagueData = new()
        {
            CurrentLeagueId = league,
            NextLeagueId = leagues.GetNextForId(league)?.Id ?? "",
            CurrentPoints = cycle.RankingPoints,
            CurrentRank = cycle.RankingPlace,
            CycleEndTimestamp = cycle.CycleEndTimestamp,
            NextCycleTimestamp = cycle.CycleStartTimestamp,
            IsCycleFinish = player.Now < cycle.CycleStartTimestamp,
        };
        older.PreviousCycleRewards = Waiting(data.CycleHistory.Find(past => past.CycleRewards.Length > 0),
            past => past.CycleRewards, past => (past.RankingPoints, past.RankingPlace));
        older.PreviousSeasonRewards = Waiting(data.CycleHistory.Find(past => past.SeasonRewards.Length > 0),
            past => past.SeasonRewards, past => (past.HighestRankingPoints, past.HighestRankingPlace));
    }

    PvpReward Waiting(ArenaPvpParticipantCycleData? cycle, Func<ArenaPvpParticipantCycleData, RewardItem[]> prizes,
        Func<ArenaPvpParticipantCycleData, (int Points, int Place)> standing)
    {
        if (cycle == null) return new();
        var (points, place) = standing(cycle);
        return new()
        {
            Id = cycle.CycleId, Prizes = [.. prizes(cycle)], PreviousPoints = points, PreviousRank = place,
            PreviousLeagueId = world.Config.PvpLeaguesConfig.GetLeague(points, place)?.Id ?? "",
        };
    }

    static void Require(bool condition, string otherwise)
    {
        if (!condition) throw new RequestRefused(ServerError.NOT_ALLOWED, otherwise);
    }
}
