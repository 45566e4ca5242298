using Thornvale.Server.Battles;
using Thornvale.Server.Days;

namespace Thornvale.Server.Routes.Battles;

/// <summary>The player tries his heroes in a competition. That costs nothing.</summary>
sealed class StartCompetitionBattle(BattleRecords battles) : Route<StartCompetitionBattleMessage.Request, StartBattleMessage.Response>
{
    protected override StartBattleMessage.Response Handle(PlayerRequest player, StartCompetitionBattleMessage.Request request)
    {
        if (player.Config.BattleActionsConfig.GetBattleActionConfig(request.BattleConfigId, request.Difficulty) is not { BattleType: BattleType.COMPETITION } config)
            throw new RequestRefused(ServerError.NOT_FOUND, "There is no such competition.");
        var reply = battles.Open(player, new() { Type = config.BattleType, Key = config.BattleKey }, config,
            new(request.Heroes, request.LeaderSlot, request.DragonId, request.BoostersIds), pay: () => { });
        player.UseTeam(nameof(BattleType.COMPETITION), 0, request.Heroes); // there is one team for all of them
        return reply;
    }
}

/// <summary>The player comes back from a competition. The first time each day there is something for taking part.</summary>
sealed class FinishCompetitionBattle(BattleRecords battles, Prizes prizes, GameWorld world, GameClock clock, Events events)
    : Route<FinishCompetitionBattleMessage.Request, FinishCompetitionBattleMessage.Response>
{
    protected override FinishCompetitionBattleMessage.Response Handle(PlayerRequest player, FinishCompetitionBattleMessage.Request request) =>
        battles.Finish(player, request, request.BattleResult, [BattleType.COMPETITION], battle =>
        {
            if (events.FindTournament(player, battle.Key.Id) is { } tournament) Tournaments.Enter(player, tournament, ScoreOf(player, battle, request));
            var next = player.Remember<PlayerBattles>().NextCompetitionPrizes;
            if (clock.IsAhead(next.GetValueOrDefault(battle.Key.Id))) return new();
            next[battle.Key.Id] = clock.Tomorrow;
            var won = world.Economy.Battles.CompetitionPrizes.Select(prize => prize.Clone());
            return new FinishCompetitionBattleMessage.Response { Prizes = prizes.Give(player, [.. won]) };
        });

    /// <summary>Only the damage of some heroes counts, as the player's screen has told him.</summary>
    static long ScoreOf(PlayerRequest player, OpenBattle battle, FinishCompetitionBattleMessage.Request request)
    {
        var counting = player.Config.BattleActionsConfig.GetBattleActionConfig(battle.Key.Id, battle.Key.Difficulty)?.EventHeroes ?? [];
        return (long)request.CreaturesFightData
            .Where(fighter => player.State.HeroCollection.GetItem(fighter.HeroId) is { } hero && counting.Contains(hero.CreatureConfigId))
            .Sum(fighter => (double)fighter.DealtDamage);
    }
}
