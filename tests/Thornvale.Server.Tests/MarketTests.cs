using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Routes;
using Thornvale.Server.World;

namespace Thornvale.Server.Tests;

public sealed class MarketTests : IDisposable
{
    /// <summary>It is Monday, two in the afternoon.</summary>
    readonly TestPlayer _player = new();

    public void Dispose() => _player.Dispose();

    Market MarketOf(string id) => _player.State.Markets.GetItem(id)!;
    string[] Goods(string id) => [.. MarketOf(id).Slots.Select(slot => slot.Item.Name)];
    int Has(string item) => _player.State.GameItems.GetAmount(item);
    void Give(string item, int amount) => _player.Request().Change(s => s.GameItems).Add(item, amount);
    void Refresh(string market) => _player.Ask<object>("market/Refresh", new MarketRefreshRequest { MarketType = market });
    void Unlock(int slot) => _player.Ask<object>("market/UnlockSlot", new MarketUnlockSlotRequest { index = slot });

    RewardItem Buy(string market, int slot, string? item = null) => _player.Ask<MarketBuyItemResponse>("market/BuyItem",
        new MarketBuyItemRequest { MarketType = market, index = slot, ItemName = item ?? MarketOf(market).Slots[slot].Item.Name })!.BoughtItem!;

    [Fact]
    public void What_is_bought_is_paid_and_gone_until_new_goods_come()
    {
        _player.Request();
        Give("coin", 100_000);
        Give("gold", 1000);
        var slot = MarketOf(Markets.PLAYER_MARKET).Slots[0];
        int had = Has(slot.ItemCost.CurrencyItem);
        Assert.Throws<RequestRefused>(() => Buy(Markets.PLAYER_MARKET, 0, "the moon"));
        Assert.Throws<RequestRefused>(() => Buy(Markets.PLAYER_MARKET, 4)); // closed
        Assert.Equal(slot.Item.Amount, Buy(Markets.PLAYER_MARKET, 0).Amount);
        Assert.Equal(had - slot.ItemCost.Cost * slot.Item.Amount, Has(slot.ItemCost.CurrencyItem));
        Assert.Throws<RequestRefused>(() => Buy(Markets.PLAYER_MARKET, 0));

        Assert.Throws<RequestRefused>(() => Unlock(5));
        Unlock(4);
        _player.Time.Pass(TimeSpan.FromHours(2)); // at four
        _player.Request();
        Assert.Equal([true, true, true, true, true, false, false, false], MarketOf(Markets.PLAYER_MARKET).Slots.Select(other => other.Unlock));
        Assert.DoesNotContain(MarketOf(Markets.PLAYER_MARKET).Slots, other => other.ItemBought);
        Assert.Equal(TimeSpan.FromHours(6).TotalSeconds, MarketOf(Markets.PLAYER_MARKET).ResetTimestamp - _player.Get<GameClock>().Now);
    }

    [Fact]
    public void A_clock_that_was_wrong_for_a_while_keeps_nothing_from_the_player()
    {
        const int Year = 365 * 24 * 60 * 60;
        _player.Request();
        long[] Times() => [.. _player.State.Markets.AllItemsEnumerable.Select(market => market.ResetTimestamp), .. _player.State.CustomMarket.Slots.Select(slot => slot switch
        {
            DailyGearMarketSlot gear => gear.RefreshTimestamp, SimpleItemWithPriceMarketSlot item => item.EndTimestamp, _ => 0,
        })];
        var times = Times();
        _player.Ask<object>("market/BuyPackage", new MarketBuyPackageRequest { packageId = "free_bronze_scroll" });
        _player.State.PackageLimitList.GetItem("free_bronze_scroll")!.ResetTimestamp += Year;
        foreach (var market in _player.State.Markets.AllItemsEnumerable) market.ResetTimestamp += Year;
        foreach (var slot in _player.State.CustomMarket.Slots)
        {
            if (slot is DailyGearMarketSlot gear) gear.RefreshTimestamp += Year;
            if (slot is SimpleItemWithPriceMarketSlot item) item.EndTimestamp += Year;
        }
        _player.Request();
        Assert.Equal(times, Times());
        Assert.False(_player.State.PackageLimitList.ContainsKey("free_bronze_scroll"));
    }

    [Fact]
    public void Other_goods_come_once_a_day_for_nothing_and_then_for_gems()
    {
        _player.Request();
        Give("gold", 20 - Has("gold"));
        var first = Goods(Markets.PLAYER_MARKET);
        Refresh(Markets.PLAYER_MARKET);
        Assert.Empty(first.Intersect(Goods(Markets.PLAYER_MARKET)));
        Assert.Equal(20, Has("gold"));
        Refresh(Markets.PLAYER_MARKET);
        Assert.Equal(0, Has("gold"));
        Assert.Throws<RequestRefused>(() => Refresh(Markets.PLAYER_MARKET));
        Assert.Throws<RequestRefused>(() => Refresh(Markets.GUILD_MARKET));

        Give("gold", 20);
        var arena = Goods(Markets.ARENA_MARKET);
        Refresh(Markets.ARENA_MARKET);
        Assert.Equal([true, true, true, false, false, false], arena.Zip(Goods(Markets.ARENA_MARKET), (before, now) => before == now));
        _player.Time.Pass(TimeSpan.FromDays(1));
        Refresh(Markets.PLAYER_MARKET);
    }

    [Fact]
    public void A_ticket_that_was_won_keeps_and_each_day_brings_its_own()
    {
        _player.Request();
        Refresh(Markets.PLAYER_MARKET);
        Give(Trade.NewGoods.FreeRefresh, 1);
        for (var day = 0; day < 2; day++)
        {
            _player.Time.Pass(TimeSpan.FromDays(1));
            _player.Request();
            Assert.Equal(2, Has(Trade.NewGoods.FreeRefresh));
            Refresh(Markets.PLAYER_MARKET);
        }
    }

    [Fact]
    public void Weekly_goods_have_limits_until_Monday()
    {
        _player.Request();
        Give("guild_coin", 3000);
        Assert.Equal("chalice", Buy(Markets.GUILD_MARKET, 0).Name);
        Assert.Throws<RequestRefused>(() => Buy(Markets.GUILD_MARKET, 0));
        _player.Time.Pass(TimeSpan.FromDays(7) - TimeSpan.FromHours(11));
        Assert.Throws<RequestRefused>(() => Buy(Markets.GUILD_MARKET, 0));
        _player.Time.Pass(TimeSpan.FromHours(1));
        Buy(Markets.GUILD_MARKET, 0);
    }

    [Fact]
    public void What_was_bought_counts_until_Monday_also_when_other_goods_have_come_between()
    {
        _player.Request();
        Give("arena_coin", 1000);
        Give("gold", 40);
        var bought = MarketOf(Markets.ARENA_MARKET).Slots.FindIndex(slot => slot is { OverrideGlobalNoRefreshCondition: true, Limit.Max: > 1 });
        var good = Buy(Markets.ARENA_MARKET, bought).Name;
        Refresh(Markets.ARENA_MARKET);
        Assert.DoesNotContain(good, Goods(Markets.ARENA_MARKET));
        Refresh(Markets.ARENA_MARKET);
        var limit = MarketOf(Markets.ARENA_MARKET).Slots.Single(slot => slot.Item.Name == good).Limit!;
        Assert.Equal(1, limit.Max - limit.Left);
    }

    [Fact]
    public void Merchants_sell_gear_heroes_and_more_each_by_its_own_rule()
    {
        const string hero = "brannoc"; // the only one whom the player has never met
        _player.State.HeroesIndex = [.. _player.Get<GameWorld>().Config.CreaturesConfig.Creatures.Select(other => other.CreatureConfigId).Where(other => other != hero)];
        _player.Request();
        var before = _player.State.CustomMarket.Slots;
        Assert.Equal([0], before.Index().Where(slot => slot.Item is MissingHeroShardsMarketSlot).Select(slot => slot.Index));
        Assert.Throws<RequestRefused>(() => BuyCustom(8, "scroll_diamond")); // nobody has given him any honour
        foreach (var currency in (string[])["gold", "event_coin", "legendary_equipment_currency", "honor"]) Give(currency, 500);
        _player.Request();

        var shards = Assert.IsType<ShardReward>(BuyCustom(0, hero));
        Assert.Equal((hero, 5), (shards.RelatedGameItem, shards.Amount));
        Assert.Throws<RequestRefused>(() => BuyCustom(0, hero));
        Assert.Contains(_player.State.Challenges.Lines[ChallengesCategory.ARTIFACTS].Quests,
            quest => quest.Counter == 1 && _player.Request().Config.QuestsConfig[quest.Id].Type == "purchase_at_market"); // they belong to the market, too
        var gear = Assert.IsType<GearRewardItem>(BuyCustom(4, ((DailyGearMarketSlot)before[4]).Reward.Name));
        Assert.Equal(CreatureRarity.LEGENDARY, _player.State.GearCollection.GetItem(gear.LinkedGearId)!.Rarity);
        for (var time = 0; time < 2; time++) BuyCustom(5, "scroll_silver");
        Assert.Throws<RequestRefused>(() => BuyCustom(5, "scroll_silver"));
        BuyCustom(8, "scroll_diamond");
        Assert.Throws<RequestRefused>(() => BuyCustom(8, "scroll_diamond"));

        _player.Time.Pass(TimeSpan.FromDays(1));
        _player.Request();
        Assert.Equal([false, false, true], _player.State.CustomMarket.Slots.Select(slot => slot switch
        {
            MissingHeroShardsMarketSlot shards => shards.ItemBought,
            DailyGearMarketSlot piece => piece.ItemBought,
            SimpleItemWithPriceMarketSlot simple => simple.ItemBought,
            _ => false,
        }).Where((_, index) => index is 0 or 4 or 5));

        RewardItem BuyCustom(int slot, string item) => _player.Ask<CustomMarketBuyItemMessage.CustomMarketBuyItemResponse>("custom_market/BuyItem",
            new CustomMarketBuyItemMessage.CustomMarketBuyItemRequest { Index = slot, ItemName = item })!.BoughtItem!;
    }

    [Fact]
    public void Mixers_know_every_recipe_and_take_what_they_need()
    {
        _player.Request();
        var world = _player.Get<GameWorld>().Config;
        string[] colors = ["red", "green", "blue", "yellow", "purple"], sizes = ["small", "medium", "big"], food = ["fruit", "meat"];
        string[] recipes =
        [
            .. ((string[])[.. colors.Select(color => $"stardust_{color}"), "stardust_rainbow", "moondust"])
            .SelectMany(dust => (string[])[$"{dust}_small_to_medium", $"{dust}_medium_to_big"]),
            .. sizes.SelectMany(size => colors.Append("moondust").Select(color => $"rainbow_{size}_to_{color}")),
            .. food.SelectMany(kind => Enumerable.Range(1, 4).Select(level => $"{kind}_{level}_to_{level + 1}")),
        ];
        Assert.Equal(recipes.Order(), world.MixersConfig.Select(mixer => mixer.MixId).Order());
        Assert.All(world.MixersConfig, mixer => Assert.All((string[])[mixer.InputItem.Name, mixer.OutputItem.Name],
            item => Assert.NotEqual(GameItemCategory.UNDEFINED, world.GameItemsConfig.GetCategory(item))));

        Give("stardust_rainbow_medium", 7);
        Give("coin", 10_000);
        var coins = Has("coin");
        Mix("rainbow_medium_to_moondust", 3);
        Assert.Equal((4, 3, coins - 300), (Has("stardust_rainbow_medium"), Has("moondust_medium"), Has("coin")));
        foreach (var batches in (int[])[0, -1, 5, int.MaxValue]) Assert.Throws<RequestRefused>(() => Mix("rainbow_medium_to_moondust", batches));
        Assert.Throws<RequestRefused>(() => Mix("lead_to_gold", 1));

        void Mix(string recipe, int batches) => _player.Ask<object>("mixers/mix", new MixItemsMessage.Request { MixId = recipe, SelectedBatches = batches });
    }

    [Fact]
    public void Markets_sell_only_what_the_world_has()
    {
        var world = _player.Get<GameWorld>();
        foreach (var (id, market) in world.Markets)
        {
            Assert.True(market.Goods.Count >= market.Slots + market.MoreSlots.Count, id);
            foreach (var item in market.Goods.SelectMany(ware => (string[])[ware.Item.Name, ware.Cost.CurrencyItem]))
                Assert.True(world.Config.GameItemsConfig.GetCategory(item) != GameItemCategory.UNDEFINED, $"{id} sells {item}");
        }
    }

    [Fact]
    public void Nobody_grows_rich_by_buying_mixing_and_selling()
    {
        var world = _player.Get<GameWorld>();
        Assert.All(Trades.Currencies(world), start => Assert.InRange(Trades.Best(world, start)[start], 0, 1.000001));
    }
}
