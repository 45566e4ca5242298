using Thornvale.Server.Battles;
using Thornvale.Server.Company;

namespace Thornvale.Server.Pvp;

/// <summary>A player attacks another one's team: the one that was offered, whatever its owner has done since.</summary>
public sealed class PvpFights(GameWorld world, BattleRecords battles, PvpRecords records, Purse purse, Prizes prizes)
{
    const int KeptReports = 20;

    public ArenaPvpBattleStartMessage.Response Start(PlayerRequest player, ArenaPvpBattleStartMessage.Request request)
    {
        var enemy = request.RevengedBattleId is { Length: > 0 } revenged ? FindAttacker(player, revenged) : FindOpponent(player, request.DefenderUserId);
        if (player.Now < player.State.ArenaPvpParticipantData.CurrentCycle.CycleStartTimestamp)
            throw new RequestRefused(ServerError.NOT_ALLOWED, "The arena is closed until the next cycle.");
        var duel = new Duel
        {
            OpponentId = enemy.ProfileInfo.UserId, RevengedBattleId = request.RevengedBattleId ?? "",
            Gain = enemy.PointsChange, StreakPoints = enemy.WinStreakArenaPoints,
        };
        var (battle, price) = (new OpenBattle { Type = BattleType.PVP_OFFENSE, Duel = duel }, world.Config.PvpBattleConfig.BattleConfig.GetPrice());
        var heroes = request.Heroes.FindAll(hero => hero > 0);
        BattleRecords.Open(player, battle, enemy.DefenseTeam.Heroes.Select(hero => hero.ToCreature(world.Config.CreaturesConfig)),
            new(heroes, request.LeaderId, request.DragonId, []), pay: () =>
        {
            purse.Pay(player, price);
            records.Begin(player, duel);
        });
        Report(player, battle, enemy, BattleStatus.LOSS, -battle.Duel.Loss); // so that whoever never finishes it finds where his points went
        player.UseTeam(nameof(BattleType.PVP_OFFENSE), request.LastUsedTeamId, heroes);
        return new() { BattleId = battle.Id, BattlefieldBackground = enemy.BattlefieldName, BattleSpecialRules = world.RulesOf(GameWorld.Arena) };
    }

    static SimpleOpponentInfo FindOpponent(PlayerRequest player, int id) =>
        player.State.ArenaPvpParticipantData.Opponents.GetValueOrDefault(id) is { IsDefeated: false } opponent
            ? opponent : throw new RequestRefused(ServerError.NOT_FOUND, "This opponent has gone home.");

    static SimpleOpponentInfo FindAttacker(PlayerRequest player, string battleId) =>
        player.State.PvpBattlesDefensiveHistory.GetItem(battleId) is { RevengeAvailable: true } report
            ? report.OpponentInfo : throw new RequestRefused(ServerError.NOT_FOUND, "It is too late for that.");

    public ArenaPvpBattleEndMessage.Response Finish(PlayerRequest player, ArenaPvpBattleEndMessage.Request request) =>
        battles.Finish(player, request, request.Result, [BattleType.PVP_OFFENSE], battle =>
        {
            var (duel, isWon) = (battle.Duel!, request.Result == BattleStatus.WON);
            var change = records.Settle(player, duel, isWon);
            var standing = player.State.ArenaPvpParticipantData.CurrentCycle;
            var pay = isWon ? world.Config.PvpLeaguesConfig.GetLeague(standing.RankingPoints, standing.RankingPlace)?.RewardsPerBattle ?? [] : [];
            if (player.State.PvpBattlesOffensiveHistory.GetItem(battle.Id) is { } begun) Report(player, battle, begun.OpponentInfo, request.Result, change);
            TellOpponent(player, battle, request.Result);
            return new ArenaPvpBattleEndMessage.Response
            {
                BattleId = battle.Id,
                Prizes = prizes.Give(player, [.. pay.Select(prize => prize.Clone())], WaitingRewardType.ARENA),
                ScoreChange = change,
                WinStreakPoints = isWon ? duel.StreakPoints : 0,
            };
        });

    /// <summary>The player has left the fight.</summary>
    public void GiveUp(PlayerRequest player, OpenBattle battle)
    {
        records.Settle(player, battle.Duel!, isWon: false);
        TellOpponent(player, battle, BattleStatus.LOSS);
    }

    static void Report(PlayerRequest player, OpenBattle battle, SimpleOpponentInfo enemy, BattleStatus result, int change)
    {
        var history = player.State.PvpBattlesOffensiveHistory;
        foreach (var old in history.Keys.Where(id => id != battle.Id).SkipLast(KeptReports - 1).ToArray()) player.RemoveItem(s => s.PvpBattlesOffensiveHistory, old);
        player.SetItem(s => s.PvpBattlesOffensiveHistory, battle.Id, new BattleReport
        {
            OpponentId = battle.Duel!.OpponentId,
            OpponentInfo = enemy,
            BattleType = PvpBattleType.Offense,
            ScoreChange = change,
            BattleResult = result,
            BattleDetails = new()
            {
                BattleId = battle.Id, BattleTimestamp = player.Now, DefenderTeam = enemy.DefenseTeam, RevengedBattleId = battle.Duel.RevengedBattleId,
            },
        });
    }

    static void TellOpponent(PlayerRequest player, OpenBattle battle, BattleStatus result)
    {
        if (battle.Duel!.RevengedBattleId != "" && player.State.PvpBattlesDefensiveHistory.ContainsKey(battle.Duel.RevengedBattleId))
        {
            var avenged = player.ChangeItem(s => s.PvpBattlesDefensiveHistory, battle.Duel.RevengedBattleId);
            (avenged.RevengeAvailable, avenged.RevengeResult) = (false, result);
        }
        if (!ComputedPlayers.Has(battle.Duel.OpponentId))
            player.Do(battle.Duel.OpponentId, new Attack(battle.Id, player.PlayerId, result == BattleStatus.WON, player.Now));
    }
}
