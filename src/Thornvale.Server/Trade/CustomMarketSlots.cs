using Thornvale.Server.Battles;

namespace Thornvale.Server.Trade;

/// <summary>Fills the slots of the market in which each has rules of its own.</summary>
sealed class CustomMarketSlots(GameWorld world, GameClock clock, GearSmith smith, Random random) : Renewal
{
    public override void Renew(PlayerRequest player)
    {
        var old = player.State.CustomMarket.Slots;
        if (world.CustomMarket.Goods.Count == 0 || old.Count > 0 && !old.Any(slot => IsOver(slot, player))) return;
        ICustomMarketSlot[] slots = [.. Fill(player)];
        player.Change(s => s.CustomMarket).Slots = old.Count == slots.Length
            ? [.. slots.Zip(old, (now, before) => now.GetType() != before.GetType() || IsOver(before, player) ? now : before)]
            : slots;
        if (old.Any(slot => slot is DailyGearMarketSlot && IsOver(slot, player))) player.NotifyMarket(NotificationType.CUSTOM_MARKET_REFRESH);
    }

    /// <summary>Its time has come, or is so far ahead that a wrong clock has set it.</summary>
    bool IsOver(ICustomMarketSlot slot, PlayerRequest player) => slot switch
    {
        MissingHeroShardsMarketSlot shards => !clock.IsAhead(shards.RefreshTimestamp),
        DailyGearMarketSlot gear => !clock.IsAhead(gear.RefreshTimestamp),
        SimpleItemWithPriceMarketSlot item => !GameClock.IsAhead(item.EndTimestamp, player.Now, clock.Week),
        RewardForMedalMarketSlot medal => medal.IsUnlocked != HasAny(player, medal.Cost),
        _ => false,
    };

    IEnumerable<ICustomMarketSlot> Fill(PlayerRequest player)
    {
        var (plan, tomorrow, nextWeek) = (world.CustomMarket, clock.Day(player.Now).End, clock.Week(player.Now).End);
        var hero = PickHero(player);
        yield return new MissingHeroShardsMarketSlot
        {
            ShardReward = new() { Name = Spoils.HeroShards, RelatedGameItem = hero.CreatureConfigId, Amount = plan.HeroShards },
            Cost = plan.HeroShardCosts[hero.Rarity],
            Limit = 1, HasMultipleShards = true, RefreshTimestamp = tomorrow,
        };
        var stars = GearStars(player);
        foreach (var (rarity, cost) in plan.GearCosts)
            yield return new DailyGearMarketSlot { Reward = smith.Find([], stars, stars, [rarity]), Cost = cost, RefreshTimestamp = tomorrow };
        foreach (var ware in plan.Goods)
            yield return new SimpleItemWithPriceMarketSlot
            {
                Reward = ware.Item, Cost = ware.Cost, EndTimestamp = nextWeek, Limit = new() { Left = ware.Limit, Max = ware.Limit, ResetTimestamp = nextWeek },
            };
        foreach (var ware in plan.ForMedals)
            yield return new RewardForMedalMarketSlot { Reward = ware.Item, Cost = ware.Cost, IsUnlocked = HasAny(player, ware.Cost) };
    }

    /// <summary>One whom the player has never met, as long as there is any.</summary>
    CreatureConfig PickHero(PlayerRequest player)
    {
        CreatureConfig[] heroes =
        [
            .. world.Config.GameItemsConfig.Where(item => item is { Category: GameItemCategory.HERO, IsInLottery: true })
                .Select(item => world.Config.CreaturesConfig.GetCreatureConfig(item.Name)).OfType<CreatureConfig>()
                .Where(hero => world.CustomMarket.HeroShardCosts.ContainsKey(hero.Rarity)),
        ];
        var missing = Array.FindAll(heroes, hero => !player.State.HeroesIndex.Contains(hero.CreatureConfigId));
        return random.GetItems(missing.Length > 0 ? missing : heroes, 1)[0];
    }

    /// <summary>As good as what he would find in battles of his strength.</summary>
    static int GearStars(PlayerRequest player) => Math.Min(5, 1 + player.State.HeroCollection.AllItems.Select(hero => hero.Level).DefaultIfEmpty().Max() / 40);

    static bool HasAny(PlayerRequest player, Price price) => player.State.GameItems.GetAmount(price.CurrencyItem) > 0;
}
