using Thornvale.Server.Battles;

namespace Thornvale.Server.Routes.Battles;

/// <summary>Each run of the program begins with it: a battle that is still open was broken off by the end of the last one.</summary>
sealed class FinishCurrentBattle : Route<BaseRequestMsg, FinishCurrentBattleMessage.Response>
{
    public override string Name => NameOf<FinishCurrentBattleMessage>();

    protected override FinishCurrentBattleMessage.Response Handle(PlayerRequest player, BaseRequestMsg request)
    {
        if (player.Memory<PlayerBattles>().Open is not { } battle) return new();
        return new() { BattleId = battle.Id, BattleType = battle.Type, IsPaidBack = BattleRecords.Leave(player) };
    }
}

/// <summary>A booster is used up.</summary>
sealed class UseBooster(Purse purse) : Route<BoosterUsedMessage.Request>
{
    protected override void Handle(PlayerRequest player, BoosterUsedMessage.Request request)
    {
        var battle = BattleRecords.Fought(player, request.BattleId);
        if (battle.Boosters.GetValueOrDefault(request.Booster) == 0) throw new RequestRefused(ServerError.NOT_ALLOWED, "You have not brought this potion.");
        battle.Boosters[request.Booster]--;
        battle.UsedBoosters[request.Booster] = battle.UsedBoosters.GetValueOrDefault(request.Booster) + 1;
        purse.Pay(player, request.Booster, 1);
        player.Did("use_potions");
    }
}

/// <summary>The fallen get up again, once a battle.</summary>
sealed class Revive(Purse purse) : Route<ReviveMessage.Request>
{
    protected override void Handle(PlayerRequest player, ReviveMessage.Request request)
    {
        var battle = BattleRecords.Fought(player, request.BattleId);
        if (battle.IsRevived || battle.IsQuick) throw new RequestRefused(ServerError.LIMIT_REACHED, "Nobody gets up twice.");
        if (player.Config.BattleActionsConfig.GetBattleActionConfig(battle.Key.Id, battle.Key.Difficulty) is { } config) purse.Pay(player, config.Revive);
        battle.IsRevived = true;
    }
}

/// <summary>Tells what is special about a battle before it is fought.</summary>
sealed class GetBattleSpecialRules(GameWorld world) : Route<GetBattleSpecialRulesMessage.Request, GetBattleSpecialRulesMessage.Response>
{
    protected override GetBattleSpecialRulesMessage.Response Handle(PlayerRequest player, GetBattleSpecialRulesMessage.Request request)
    {
        if (world.Config.BattleActionsConfig.GetBattleActionConfig(request.BattleId, request.Difficulty) == null)
            throw new RequestRefused(ServerError.NOT_FOUND, "There is no such battle.");
        return new() { BattleSpecialRules = world.RulesOf(request.BattleId) };
    }
}

/// <summary>Tells all about an enemy.</summary>
sealed class CreatureDetails(GameWorld world) : Route<BattleCreatureDetailsMessage.Request, BattleCreatureDetailsMessage.Response>
{
    const int HighestLevel = 1000;

    protected override BattleCreatureDetailsMessage.Response Handle(PlayerRequest player, BattleCreatureDetailsMessage.Request request)
    {
        if (world.Config.CreaturesConfig.GetCreatureConfig(request.CreatureConfigId) == null)
            throw new RequestRefused(ServerError.NOT_FOUND, "There is no such creature.");
        var ascension = Math.Clamp(request.Ascension, 1, CreatureBuilder.MaxAscension);
        return new() { Creature = world.Creatures.Build(request.CreatureConfigId, instanceId: -1, Math.Clamp(request.Level, 1, HighestLevel), ascension) };
    }
}
