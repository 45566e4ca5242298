using Thornvale.Server.Maps;
using Thornvale.Server.Offers;

namespace Thornvale.Server.Battles;

/// <summary>What victories bring: coins and experience by the level of the enemies, and finds.</summary>
public sealed class Spoils(GameWorld world, Prizes prizes, HeroRecords heroes, GearSmith smith, OfferSales offers, Random random)
{
    const string Coins = "coin";

    /// <summary>As players see pieces before they know of what.</summary>
    public const string ScrollShards = "scroll_shards", HeroShards = "hero_shard", OtherShards = "shard";

    public static string ShardsOf(string item, GameConfig config) => config.GameItemsConfig.GetCategory(item) == GameItemCategory.HERO ? HeroShards : OtherShards;

    Economy.VictoryPay Pay => world.Economy.Victory;

    /// <param name="isFirst">The player has never won this battle before.</param>
    public List<RewardItem> Give(PlayerRequest player, OpenBattle battle, BattleConfig config, bool isFirst)
    {
        offers.Save(player);
        var level = LevelOf(config);
        var isNewPlace = isFirst && config.BattleKey.Difficulty == Difficulty.NORMAL; // later difficulties lead back there
        var opensRegion = isFirst && config.Tags.Contains(BattleHexTag.UnlockRegion);
        var boss = opensRegion ? config.Waves[^1].Enemies.Find(enemy => enemy.Size == CreatureSize.BOSS) : null; // of the region
        var gear = FindGear(battle, config, isNewPlace).Select(piece => Take(player, battle, piece)).ToArray();
        var coins = Boosted(player, Pay.Coins.At(level) * (isFirst ? Pay.FirstTimes : 1), boost => boost.SoftCurrencyBonusPercent);
        IEnumerable<RewardItem> extra = isNewPlace || boss != null ? Pay.FirstPrizes.GetValueOrDefault(battle.HexName, []) : [];
        if (boss != null) extra = extra.Prepend(BestGear(config));
        RewardItem[] others = [new() { Name = Coins, Amount = coins + gear.Sum(piece => piece.Coins) }, .. extra, .. FindItems(battle, config, level)];
        var given = prizes.Give(player, others);
        given.InsertRange(1, gear.Select(piece => piece.Prize));
        if (boss != null) given.Insert(1, Portraits.Win(player, boss, config.BattleKey.Difficulty));
        return given;
    }

    /// <summary>The heroes learn from a victory, unless they have learnt all they can. Nobody learns from a defeat, but everybody is listed.</summary>
    public List<HeroLevelChange> Teach(PlayerRequest player, OpenBattle battle, BattleConfig config, bool isWon, bool isFirst)
    {
        var experience = isWon ? Boosted(player, Pay.Experience.At(LevelOf(config)) * (isFirst ? Pay.FirstTimes : 1), boost => boost.XpBonusPercent) : 0;
        return battle.Heroes.ConvertAll(id =>
        {
            var hero = player.State.HeroCollection.GetItem(id);
            if (hero == null) return new HeroLevelChange { HeroId = id };
            var change = new HeroLevelChange { HeroId = id, LevelBefore = hero.Level, ExperienceBefore = hero.Experience };
            if (experience == 0 || player.Config.AscensionMaxLevelConfig.IsMaxed(hero)) return change;
            change.ExperienceGained = experience;
            change.LevelGained = heroes.Learn(player, id, experience).Level - change.LevelBefore;
            return change;
        });
    }

    /// <summary>
    /// The stars that gear has at least where the best of it is found, of all regions that the player has opened. Dungeons reach deeper than he does.
    /// </summary>
    public static int StarsOfGear(PlayerRequest player) =>
    (
        from map in player.Config.HexMapsConfig.HexMaps
        from difficulty in map.AvailableInDifficulties
        where MapProgress.IsOpen(player, map.Id, difficulty)
        from tile in map.Tiles
        let battle = player.Config.BattleActionsConfig.GetBattleActionConfig(tile.ActionId, difficulty)
        where battle is { BattleType: BattleType.HEX_MAP }
        select battle.GearStars.Min
    ).DefaultIfEmpty(1).Max();

    /// <summary>Leaders of a wave are above the others.</summary>
    static int LevelOf(BattleConfig battle) => battle.Waves.SelectMany(wave => wave.Enemies).Min(enemy => enemy.Level);

    static int Boosted(PlayerRequest player, int amount, Func<CommanderBoost, int> percent)
    {
        var (vip, item) = (player.State.Commander.VipBoost, player.State.Commander.XpItemBoost);
        return amount + amount * ((CommanderBoost?[])[vip, item]).Sum(boost => boost is { Active: true } ? percent(boost) : 0) / 100;
    }

    IEnumerable<GearRewardItem> FindGear(OpenBattle battle, BattleConfig config, bool isNewPlace)
    {
        var pieces = Potential(config, GameItemCategory.GEAR);
        if (pieces.Length == 0) yield break;
        var isSure = isNewPlace && Pay.SureGear.Contains(battle.MapId);
        if (isSure || random.NextDouble() < Pay.GearChances.GetValueOrDefault(battle.MapId, Pay.GearChance))
            yield return smith.Find(pieces, config.GearStars.Min, config.GearStars.Max);
    }

    /// <summary>Who guards a region has it.</summary>
    GearRewardItem BestGear(BattleConfig config) => smith.Find(Potential(config, GameItemCategory.GEAR), config.GearStars.Max, config.GearStars.Max, [Pay.BossGear]);

    /// <summary>Gear for which there is no place is lost, unless the player has asked to sell such pieces at once.</summary>
    (RewardItem Prize, int Coins) Take(PlayerRequest player, OpenBattle battle, GearRewardItem gear)
    {
        if (battle.SoldGear.GetValueOrDefault(gear.Rarity)?.Contains(gear.Stars) == true)
        {
            gear.Status = RewardStatus.SOLD;
            return (gear, world.Config.GearPriceConfig.GetPrice(gear.Rarity, gear.Stars) ?? 0);
        }
        if (prizes.HasRoom(player, gear)) return (prizes.Give(player, [gear])[0], 0);
        gear.Status = RewardStatus.LOST;
        return (gear, 0);
    }

    IEnumerable<RewardItem> FindItems(OpenBattle battle, BattleConfig config, int level)
    {
        var scrolls = Potential(config, GameItemCategory.SCROLL);
        if (scrolls.Length > 0 && random.NextDouble() < Pay.ScrollChance) yield return new() { Name = random.GetItems(scrolls, 1)[0], Amount = 1 };
        if (scrolls.Length > 0 && random.NextDouble() < Pay.ScrollShardChance) yield return Shards(ScrollShards, random.GetItems(scrolls, 1)[0]);
        foreach (var find in world.Economy.Finds.GetValueOrDefault(battle.MapId) ?? [])
        {
            if (find.At(level) is not { Count: > 0 } items) continue;
            if (random.NextDouble() < find.Chance) yield return new() { Name = items[random.Next(items.Count)], Amount = find.Amount.At(level) };
            if (random.NextDouble() < find.PieceChance && items[random.Next(items.Count)] is var item) yield return Shards(ShardsOf(item, world.Config), item);
        }
    }

    static ShardReward Shards(string kind, string item) => new() { Name = kind, RelatedGameItem = item, Amount = 1 };

    string[] Potential(BattleConfig battle, GameItemCategory category) =>
        [.. battle.PotentialRewards.Where(name => world.Config.GameItemsConfig.GetCategory(name) == category)];
}
