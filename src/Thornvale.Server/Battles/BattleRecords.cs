using Thornvale.Core.Model.Json;
using Thornvale.Server.Quests;

namespace Thornvale.Server.Battles;

/// <summary>Opens and closes the battles of every kind. A player fights one at a time, and leaves it when he starts another one.</summary>
public sealed class BattleRecords(GameWorld world, Purse purse)
{
    /// <summary>For the ways of the messages, and for clocks that count whole seconds.</summary>
    const int SecondsAside = 5;
    const int Day = 24 * 60 * 60;

    /// <summary>A battle of the configuration.</summary>
    public StartBattleMessage.Response Open(PlayerRequest player, OpenBattle battle, BattleConfig config, BattleTeam team, Action pay)
    {
        battle.Rules = world.RulesOf(config.BattleKey.Id);
        var enemies = new BattleBuilder(world.Config, world.Creatures).CreateEnemies(config);
        Open(player, battle, enemies.SelectMany(wave => wave), team, pay);
        return new() { BattleId = battle.Id, Creatures = enemies, BattleSpecialRules = battle.Rules };
    }

    /// <summary>
    /// The same battle started again while it is open, because its answer was lost, is the same one for the team that is sent now, and costs nothing.
    /// </summary>
    /// <param name="pay">Takes what the battle costs, or refuses it.</param>
    public static void Open(PlayerRequest player, OpenBattle battle, IEnumerable<Creature> enemies, BattleTeam team, Action pay)
    {
        battle.Boosters = team.Check(player);
        battle.Heroes = team.Heroes;
        var battles = player.Remember<PlayerBattles>();
        if (battles.Open is { } before && before.IsSame(battle))
        {
            (battle.Id, battle.StartedAt) = (before.Id, before.StartedAt);
            (battle.Duel, battle.UsedBoosters, battle.Cost) = (before.Duel, before.UsedBoosters, before.Cost);
        }
        else
        {
            pay();
            Leave(player);
            (battle.Id, battle.StartedAt) = (Guid.NewGuid().ToString(), player.Now);
        }
        battles.Open = battle;
        battle.Enemies = enemies.CountBy(enemy => new KilledEnemy(enemy.Color, enemy.Size, enemy.CreatureConfigId)).ToDictionary();
    }

    /// <summary>
    /// The open battle ends without a finish: the program has ended in it, or its result was lost. The energy for it waits in the inbox, but only once in a day,
    /// or nobody would stay for a defeat. A fight against others is lost.
    /// </summary>
    /// <returns>Whether the player gets the energy back.</returns>
    public static bool Leave(PlayerRequest player)
    {
        var battles = player.Remember<PlayerBattles>();
        if (battles.Open is not { } left) return false;
        battles.Open = null;
        if (left.Type is BattleType.PVP_OFFENSE or BattleType.GUILD_WAR) battles.Left.Add(left);
        if (left.Cost is not { } cost || GameClock.IsAhead(battles.PaidBackAt + Day, player.Now, player.Now + Day)) return false;
        Prizes.Send(player, cost, WaitingRewardType.INBOX);
        battles.PaidBackAt = player.Now;
        return true;
    }

    /// <summary>A battle that the player is fighting. Any other is refused.</summary>
    public static OpenBattle Fought(PlayerRequest player, string battleId) =>
        player.Remember<PlayerBattles>().Open is { } battle && battle.Id == battleId
            ? battle : throw new RequestRefused(ServerError.NOT_FOUND, "This battle is over.");

    /// <summary>Closes a battle. Its finish may come again, because the answer was lost: then it gets the first one's answer.</summary>
    /// <param name="types">The kinds of battle that the route finishes.</param>
    /// <param name="settle">Gives the player what the battle brings.</param>
    public TResponse Finish<TResponse>(PlayerRequest player, FinishedBattleRequest request, BattleStatus result, BattleType[] types,
        Func<OpenBattle, TResponse> settle) where TResponse : class
    {
        if (request.BattleId.Length > 0 && player.Memory<PlayerBattles>() is var past && past.ClosedId == request.BattleId)
        {
            player.SendAll(); // what the lost answer carried
            return ModelJson.Read<TResponse>(past.ClosedReply)!;
        }
        var battle = Fought(player, request.BattleId);
        Require(types.Contains(battle.Type), "This battle ends in another way.");
        Require(request.CreaturesFightData.TrueForAll(fighter => fighter.HeroId is < 0 or >= FirstHelper || battle.Heroes.Contains(fighter.HeroId)),
            "Somebody else has fought.");
        if (result == BattleStatus.WON)
            Require(battle.Enemies.All(enemy => request.KilledEnemies.GetValueOrDefault(enemy.Key) == enemy.Value), "An enemy is still there.");

        if (battle.Cost is { } cost) purse.Spend(player, cost.Name, cost.Amount);
        var own = request.CreaturesFightData.Where(fighter => fighter.HeroId > 0).ToArray(); // enemies have ids below zero
        CountFight(player, new(battle.Key, battle.Type, result),
            (long)own.Sum(fighter => (double)fighter.DealtDamage), (long)own.Sum(fighter => (double)fighter.Healed));
        player.Did("use_dragon_skill", request.DragonSkillsUsed);
        if (result == BattleStatus.WON) player.Change(s => s.Commander).WonBattles++;
        var reply = settle(battle);
        var battles = player.Remember<PlayerBattles>();
        (battles.Open, battles.ClosedId, battles.ClosedReply) = (null, battle.Id, ModelJson.Write(reply));
        // What the start has cost: its own answer has no place for that.
        player.Change(s => s.GameItems);
        player.Change(s => s.Regenerators);
        player.Change(s => s.Commander);
        return reply;
    }

    /// <summary>For quests, of whatever kind.</summary>
    public static void CountFight(PlayerRequest player, FoughtBattle fight, long damage, long healed)
    {
        player.Did("finish_battle", to: fight);
        player.Did("deal_damage", damage);
        player.Did("heal_damage", healed);
    }

    /// <summary>Dragons and boosters have ids above those of heroes.</summary>
    const int FirstHelper = 1_000_000;

    /// <summary>Refuses a time that has not passed yet, and a victory after the last turn.</summary>
    public static void CheckLength(PlayerRequest player, OpenBattle battle, FinishedAdventureRequest request)
    {
        var seconds = request.TimeElapsed;
        Require(battle.IsQuick ? seconds == int.MaxValue : seconds >= 0 && seconds <= player.Now - battle.StartedAt + SecondsAside, "The battle was shorter.");
        var limit = battle.Rules.FindLast(rule => rule.Type == BattleRuleType.TURN_LIMIT)?.Value ?? 0;
        Require(limit == 0 || request.Turns <= limit || request.BattleResult != BattleStatus.WON, "The battle had fewer turns.");
    }

    static void Require(bool condition, string otherwise)
    {
        if (!condition) throw new RequestRefused(ServerError.BAD_REQUEST, otherwise);
    }
}
