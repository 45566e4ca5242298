using Thornvale.Server.Battles;

namespace Thornvale.Server.Routes.Battles;

/// <summary>The player goes into a battle of a running event, with heroes who may take part.</summary>
sealed class StartEventBattle(BattleRecords battles, GameWorld world) : Route<StartEventBattleMessage.Request, StartBattleMessage.Response>
{
    protected override StartBattleMessage.Response Handle(PlayerRequest player, StartEventBattleMessage.Request request)
    {
        var running = player.State.EventsCollection.AllItems
            .Find(running => running.Data.EventId == request.EventId && running.State.Status != EventState.EventCurrentState.PENDING);
        var place = running == null ? -1 : Array.IndexOf(running.Data.Battles, request.BattleConfigId);
        if (place < 0 ||
            player.Config.BattleActionsConfig.GetBattleActionConfig(request.BattleConfigId, request.Difficulty) is not { BattleType: BattleType.EVENT } config)
            throw new RequestRefused(ServerError.NOT_FOUND, "This event is over.");
        if (place > 0 && running!.State.BattleEventState.BattleStateCollection.GetItem(running.Data.Battles[place - 1]) is not { CompletionGrade: > 0 })
            throw new RequestRefused(ServerError.NOT_ALLOWED, "First win the battle before this one.");
        var rules = world.RulesOf(request.BattleConfigId);
        if (!new EventBattleHelper(player.Config, player.State).AreConditionsSatisfiedForTeam(new() { Heroes = [.. request.Heroes] }, rules))
            throw new RequestRefused(ServerError.NOT_ALLOWED, "Not all of these heroes may take part.");
        var battle = new OpenBattle { Type = config.BattleType, Key = config.BattleKey, HexName = request.EventId, MapId = running!.Data.Type };
        var reply = battles.Open(player, battle, config, new(request.Heroes, request.LeaderSlot, request.DragonId, request.BoostersIds),
            pay: () => battle.Pay(player, config.GetPrice()));
        player.UseTeam(nameof(BattleType.EVENT), request.LastUsedTeamId, request.Heroes);
        return reply;
    }
}

/// <summary>The player comes back from it. A victory opens the next one.</summary>
sealed class FinishEventBattle(BattleRecords battles, Spoils spoils) : Route<FinishEventBattleMessage.Request, FinishEventBattleMessage.Response>
{
    protected override FinishEventBattleMessage.Response Handle(PlayerRequest player, FinishEventBattleMessage.Request request) =>
        battles.Finish(player, request, request.BattleResult, [BattleType.EVENT], battle =>
        {
            BattleRecords.CheckLength(player, battle, request);
            var config = player.Config.BattleActionsConfig.GetBattleActionConfig(battle.Key.Id, battle.Key.Difficulty)
                ?? throw new RequestRefused(ServerError.NOT_FOUND, "This battle is no more.");
            var running = player.State.EventsCollection.AllItems.Find(running => running.Data.EventId == battle.HexName); // it may have ended meanwhile
            var before = running?.State.BattleEventState.BattleStateCollection.GetItem(battle.Key.Id)?.CompletionGrade ?? 0;
            var isWon = request.BattleResult == BattleStatus.WON;
            var reply = new FinishEventBattleMessage.Response
            {
                BattleId = battle.Id, Stars = isWon ? BattleTime.CountStars(config, request.Turns) : 0,
                HeroChanges = spoils.Teach(player, battle, config, isWon, isFirst: false),
            };
            if (!isWon) return reply;
            reply.Prizes = spoils.Give(player, battle, config, isFirst: false);
            if (running != null && reply.Stars > before)
                player.ChangeItem(s => s.EventsCollection, running.Id).State.BattleEventState.BattleStateCollection
                    .SetItem(battle.Key.Id, new() { CompletionGrade = reply.Stars });
            return reply;
        });
}
