using Thornvale.Battles.Outcome;
using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Services.Arena;

namespace Thornvale.Battles.Modes.Arena;

/// <summary>The player attacks somebody's team in the arena, for points and a ticket.</summary>
public sealed class PvpBattleMode(BattleModeServices services, PvpArena arena,
    ArenaPvpBattleStartMessage start, ArenaPvpBattleEndMessage end, StartPvpBattleMessage olderStart, FinishPvpBattleMessage olderEnd,
    EnergyRefillPurchaseHelper refills) : DuelMode(ApplicationFeatures.PVP_BATTLE, BattleType.PVP_OFFENSE, services)
{
    const string RefreshStamp = "REFRESH_PVP_TICKETS";

    /// <summary>Before the fight: the server may count it as lost until it ends.</summary>
    (string League, int Streak) _standing = ("", 0);

    protected override Currency[] TeamCurrencies => [CurrencyType.PVP_TICKET];
    protected override Currency[] SummaryCurrencies => [CurrencyType.PVP_TICKET];

    protected override BattleRun? Prepare(object? parameters)
    {
        if (parameters is not PvpBattleParameters { Enemy: var enemy } pvp) return null;
        var (cycle, revenged) = (arena.Current.CurrentCycleId, pvp.RevengedBattleId ?? "");
        var duel = new Duel(enemy)
        {
            Start = team => Start(team, enemy, cycle, revenged),
            Begins = battle => ReportStart(battle, enemy, revenged != ""),
            Finish = (battle, result) => Finish(battle, result, enemy, cycle, revenged),
        };
        var (teams, battle) = (Services.Teams, duel.CreateBattle(Services.Config.PvpBattleConfig.BattleConfig, Services.Config.CreaturesConfig));
        return new(battle)
        {
            Title = "team.duel",
            Duel = duel,
            IsGuided = pvp.OnboardingTeamSelection && HasTickets(battle),
            Team = teams.GetTeamByIndex(BattleType, teams.GetLastUsedTeamIdForBattleType(BattleType)).Clone(),
        };
    }

    protected override async Task<bool> MayStart(BattleRun run)
    {
        if (HasTickets(run.Config)) return true;
        await refills.ShowPvpTicketRefillAsync(() => Services.Gamestate.Stamps.Stamps.Find(stamp => stamp.Name == RefreshStamp)?.Timestamp ?? 0,
            ShopEvents.EnergyBuySource.TeamSelection);
        return false;
    }

    bool HasTickets(BattleConfig battle) => Services.Gamestate.GameItems.CanPay(battle.GetPrice());

    async Task<Result<DuelStart>> Start(Team team, SimpleOpponentInfo enemy, string cycle, string revenged)
    {
        var request = new ArenaPvpBattleStartMessage.Request
        {
            Heroes = [.. team.Heroes],
            DragonId = team.DragonId,
            LeaderSlot = team.LeaderSlot,
            LeaderId = team.GetLeaderHero(),
            BattleType = BattleType,
            CycleId = cycle,
            DefenderUserId = enemy.ProfileInfo.UserId,
            RevengedBattleId = revenged,
            DefenderTeam = enemy.DefenseTeam,
            BattlefieldBackground = enemy.BattlefieldName,
            LastUsedTeamId = team.IndexPerType,
        };
        _standing = (arena.Current.CurrentLeagueId, arena.Current.WinStreakLevel);
        var started = arena.IsNew ? await start.SendAsync(request) : await olderStart.SendAsync(request);
        if (!started.Success) return started;
        return new(new DuelStart(started.Response.BattleId, started.Response.BattleSpecialRules, started.Response.BattlefieldBackground));
    }

    async Task<Result<DuelEnd>> Finish(BattleInProgress battle, BattleStatus result, SimpleOpponentInfo enemy, string cycle, string revenged)
    {
        var stats = battle.Battlefield.Stats;
        var request = new ArenaPvpBattleEndMessage.Request
        {
            RevengedBattleId = revenged,
            Result = result,
            DefenderInfo = enemy,
            DefenderUserId = enemy.ProfileInfo.UserId,
            DefenderTeam = enemy.DefenseTeam,
            InitCycleId = cycle,
            MatchedTilesByCreatureId = BattleStatsHelper.GetMatchedTilesByCreatureId(stats),
            BattleScore = stats.GetBattleScore(),
        }.Report(battle.BattleGuid, stats);
        var finished = arena.IsNew ? await end.SendAsync(request) : await olderEnd.SendAsync(request);
        if (!finished.Success) return finished;
        var reply = finished.Response;
        ReportEnd(battle, result, enemy, reply.Prizes);
        return new(new DuelEnd { Prizes = reply.Prizes, ScoreChange = reply.ScoreChange, WinStreakPoints = reply.WinStreakPoints });
    }

    protected override object? CreateResultPanel(BattleResults results) =>
        new PvpBattleResultPanel(results, arena, _standing.League, Services.Summary.Heroes.GetCreatures(Run!.Team.Heroes), Services.Summary.Items, NoticeSeen);

    void ReportStart(BattleInProgress battle, SimpleOpponentInfo enemy, bool isRevenge)
    {
        var (team, dragons) = (Run!.Team, Editing.Dragons);
        Services.Analytics.Send(Services.Analytics.GameEvents.PvpStartFight(isRevenge,
            HeroTeamInfoHelper.GetHeroTeamLevelMap2(team.Heroes, Services.Gamestate.HeroCollection),
            dragons.GetOwnedDragon(team.DragonId), enemy.DefenseTeam.Dragon is { } dragon ? dragons.BuildDragon(dragon) : default,
            HeroTeamInfoHelper.GetCreaturesLevelMap(enemy.DefenseTeam.Heroes), new(enemy.ProfileInfo.CurrentLeagueId, enemy.ArenaPoints), battle.BattleGuid));
    }

    void ReportEnd(BattleInProgress battle, BattleStatus result, SimpleOpponentInfo enemy, List<RewardItem> prizes)
    {
        var stats = battle.Battlefield.Stats;
        Services.Analytics.Send(Services.Analytics.GameEvents.PvpEndFight(BattleStatsHelper.GetWinCode(result, stats), battle.BattleGuid,
            prizes.GroupBy(prize => prize.Name).ToDictionary(same => same.Key, same => same.Sum(prize => prize.Amount)),
            BattleStatsHelper.GetCreaturesHealthData(battle.Battlefield.HeroTeam).Percents, bot: enemy.ProfileInfo.UserId < 0, stats, _standing.Streak,
            arena.Current.WinStreakLevel));
    }
}
