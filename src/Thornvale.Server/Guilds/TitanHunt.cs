using Thornvale.Combat.Engine;
using Thornvale.Core.Rules.Guilds;
using Thornvale.Core.Shared;
using Thornvale.Server.Battles;

namespace Thornvale.Server.Guilds;

/// <summary>A member fights his guild's titan, which has the health that all before him have left.</summary>
public sealed class TitanHunt(GameWorld world, GuildBook guilds, Titans titans, GuildFair fair, Purse purse, Prizes prizes)
{
    public StartBattleMessage.Response Start(PlayerRequest player, StartBattleMessage.Request request)
    {
        var (guild, titan) = Find(player);
        Require(!player.State.HeroCollection.GetCreaturesWithIds(request.Heroes).Any(TitanExhaustion.IsExhausted),
            "Whoever has fought the titan needs apples first.");
        var battle = new OpenBattle { Type = BattleType.TITAN, Key = titan.BattleConfig.BattleKey, MapId = guild.Id, HexName = $"{titan.Id}" };
        var cost = titan.BattleConfig.GetPrice();
        BattleRecords.Open(player, battle, [titan.Titan], new(request.Heroes, request.LeaderId, request.DragonId, request.BoosterIds),
            pay: () => purse.Pay(player, cost));
        player.UseTeam(nameof(BattleType.TITAN), request.LastUsedTeamId, request.Heroes);
        return new() { BattleId = battle.Id, Creatures = [[titan.Titan]] };
    }

    /// <summary>A titan that nobody can fight refuses.</summary>
    (GuildRecord Guild, RaidBoss Titan) Find(PlayerRequest player)
    {
        var guild = guilds.Mine(player);
        var titan = guild.Details.RaidBoss!;
        Require(player.Now < titan.EndTimestamp - world.Config.TitansConfig.NoFightPeriod, "The titan is leaving. The next one comes tomorrow.");
        Require(player.Memory<TitanMemory>().Guild is var last && (last == "" || last == guild.Id), "You have fought another guild's titan today.");
        return (guild, titan);
    }

    /// <summary>The fight of somebody who has left the guild meanwhile, or whose titan has gone, does not count.</summary>
    public FinishBattleMessage.Response Finish(PlayerRequest player, FinishBattleMessage.Request request, OpenBattle battle)
    {
        var guild = guilds.FindMine(player);
        if (guild?.Id != battle.MapId || guild.Details.RaidBoss is not { } titan || $"{titan.Id}" != battle.HexName)
            return new() { BattleId = battle.Id, ScoreRejected = true };
        var heroes = player.State.HeroCollection.GetCreaturesWithIds(battle.Heroes).ToArray();
        var fight = CompanyHabits.Summarize(player.PlayerId, battle.Id, battle.StartedAt, player.Now,
            heroes, request.CreaturesFightData, request.DamageReceived.Values.Sum(damage => (long)damage));
        fight.UsedBoosters = battle.UsedBoosters;
        return new()
        {
            BattleId = battle.Id, BattleTime = request.TimeElapsed, Prizes = Count(player, guild, titan, fight), HeroChanges = [.. heroes.Select(Unchanged)],
        };
    }

    static HeroLevelChange Unchanged(Creature hero) => new() { HeroId = hero.Id, LevelBefore = hero.Level, ExperienceBefore = hero.Experience };

    List<RewardItem> Count(PlayerRequest player, GuildRecord guild, RaidBoss titan, TitanFightSummary fight)
    {
        Titans.Add(titan, fight);
        fair.Count(guild, player.PlayerId, player.Now);
        guild[player.PlayerId].LastActivityTimestamp = player.Now;
        guilds.Save(player, guild);
        foreach (var hero in fight.PlayerHeroes.Select(hero => hero.Creature.HeroId).Where(player.State.HeroCollection.ContainsKey))
        {
            var tired = player.ChangeItem(s => s.HeroCollection, hero);
            if (!tired.IsExhausted()) tired.LockedBy = [.. tired.LockedBy, CapturingFeature.TITAN_EXHAUSTED];
        }
        TitanMemory.Note(player, guild.Id);
        return prizes.Give(player, [titans.PayOf(titan)]);
    }

    /// <summary>The best fight counts once more, for gems in place of the trouble.</summary>
    public GuildDuplicateTitanBattleMessage.Response Repeat(PlayerRequest player)
    {
        var (guild, titan) = Find(player);
        if (titan.FindBest(player.PlayerId) is not { } best) throw new RequestRefused(ServerError.NOT_FOUND, "You have not fought this titan yet.");
        Require(best.CanDuplicateTitanResult(player.State), "Somebody who fought then can't come along.");
        var canBeFree = world.Switches.ActiveFeatures.Contains(Features.FREE_TITAN_DUPLICATION);
        var offer = new GuildTitanDuplicationDetails(player.State, world.Config, titan, best, canBeFree);
        purse.Pay(player, offer.KeyCost.ItemName, offer.KeyCost.Needed);
        purse.Pay(player, offer.TotalDuplicateCost.ItemName, offer.Price);
        if (offer.IsFree) purse.Pay(player, GuildTitanDuplicationDetails.FreeItem, 1);
        // what is missing was in the fee
        foreach (var cost in offer.BoostersCosts.Prepend(offer.RegenerationCost)) purse.Pay(player, cost.ItemName, Math.Min(cost.Owned, cost.Needed));

        var repeated = new TitanFightSummary
        {
            BattleId = Guid.NewGuid().ToString(), PlayerId = player.PlayerId, StartTimestamp = player.Now,
            EndTimestamp = player.Now, PlayerHeroes = best.PlayerHeroes, TitanReceiveDamage = best.TitanReceiveDamage,
            DragonDamageDealt = best.DragonDamageDealt, BoostersDamageDealt = best.BoostersDamageDealt, UsedBoosters = best.UsedBoosters,
        };
        BattleRecords.CountFight(player, new(titan.BattleConfig.BattleKey, BattleType.TITAN, BattleStatus.LOSS),
            best.TitanReceiveDamage, best.PlayerHeroes.Sum(hero => hero.Healed));
        return new()
        {
            BattleId = repeated.BattleId,
            Prizes = Count(player, guild, titan, repeated),
            TitanDamageReceived = repeated.TitanReceiveDamage,
            CreaturesFightData =
            [
                .. repeated.PlayerHeroes.Select(hero => Describe(player, hero)),
                new() { Creature = new() { Id = TeamCommander.PLAYER_COMMANDER_ID }, DealtDamage = repeated.DragonDamageDealt },
                new() { Creature = new() { Id = Booster.BOOSTER_ID }, DealtDamage = repeated.BoostersDamageDealt },
            ],
        };
    }

    static GuildDuplicateTitanBattleMessage.CreatureFightData Describe(PlayerRequest player, CreatureFightData hero) => new()
    {
        Creature = DescribeCreature(player.State.HeroCollection.GetItem(hero.Creature.HeroId)!),
        DealtDamage = hero.DealtDamage, ReceiveDamage = hero.ReceiveDamage, Healed = hero.Healed,
    };

    static CreatureDescription DescribeCreature(Creature hero) => new()
    {
        Id = hero.Id, CreatureConfigId = hero.CreatureConfigId, AppearanceId = hero.AppearanceId,
        Color = hero.Color, Rarity = hero.Rarity, Size = hero.Size, Level = hero.Level, Ascension = hero.Ascension,
        Awakening = hero.Awakening, BloodStars = hero.BloodStars,
    };

    static void Require(bool condition, string otherwise)
    {
        if (!condition) throw new RequestRefused(ServerError.NOT_ALLOWED, otherwise);
    }
}
