using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Promotions;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Rules;
using Thornvale.Server.Players;
using Thornvale.Server.Routes;
using Thornvale.Server.Summoning;

namespace Thornvale.Server.Tests;

/// <summary>Scrolls that become heroes.</summary>
public sealed class SummoningTests : IDisposable
{
    readonly TestPlayer _player = new();

    Gamestate State => _player.State;

    public void Dispose() => _player.Dispose();

    T Ask<T>(string route, object request) => _player.Ask<T>(route, request)!;

    OpenScrollsMessage.Response Open(string scroll, int amount = 1) =>
        Ask<OpenScrollsMessage.Response>("scroll/Open", new OpenScrollsMessage.Request { ScrollId = scroll, Amount = amount });

    void Own(string item, int amount) => _player.Get<Prizes>().Give(_player.Request(), [new() { Name = item, Amount = amount }]);

    CreatureRarity RarityOf(RewardItem hero) => _player.Request().Config.CreaturesConfig.GetCreatureConfig(hero.Name)!.Rarity;

    [Fact]
    public void Ten_scrolls_call_ten_heroes_whom_only_the_altar_reveals()
    {
        int heroes = State.HeroCollection.Keys.Length, coins = State.GameItems.GetAmount("coin");
        var company = Open("scroll_bronze", 10).Prizes;
        Assert.Equal(10, company.Count);
        Assert.Contains(company, hero => RarityOf(hero) > CreatureRarity.COMMON);
        Assert.Equal(ServerError.NOT_ENOUGH_RESOURCES, Assert.Throws<RequestRefused>(() => Open("scroll_bronze")).Error);
        Assert.Single(Ask<BuyAndOpenScrollMessage.Response>("scroll/BuyAndOpen", new BuyAndOpenScrollMessage.Request { ScrollId = "scroll_bronze" }).Prizes);
        Assert.Equal((heroes + 11, coins - 500), (State.HeroCollection.Keys.Length, State.GameItems.GetAmount("coin")));
        Assert.Empty(State.NotificationCollection.GetNotifications<UnlockedHeroNotificationDetails>());
        foreach (var (scroll, amount) in new[] { ("scroll_bronze", 3), ("scroll_platinum", 10), ("scroll_of_doom", 1) })
            Assert.Throws<RequestRefused>(() => Open(scroll, amount));
    }

    [Fact]
    public void Bad_luck_ends_at_the_guarantee()
    {
        Own("scroll_gold", 2);
        State.PitySystem.UnluckyScrollsStreak["scroll_gold"] = 39;
        Assert.Equal(CreatureRarity.LEGENDARY, RarityOf(Open("scroll_gold").Prizes.Single()));
        Assert.Equal(0, State.PitySystem.UnluckyScrollsStreak["scroll_gold"]);
    }

    [Fact]
    public void Boosts_change_nothing_about_who_is_certain()
    {
        Own("scroll_gold", 1);
        State.PitySystem.UnluckyScrollsStreak["scroll_gold"] = 39;
        ScrollsBoostContent[] boosts =
        [
            new ScrollsRarityBoostContent { Type = ScrollBoostType.RARITY_BOOST, Rarity = CreatureRarity.LEGENDARY, Multiplier = 10 }, // more often than epic heroes
            new ScrollsDropRateBoostContent
            {
                Type = ScrollBoostType.HEROES_DROP_RATE_BOOST,
                Groups = [new() { Heroes = [.. _player.Request().Config.CreaturesConfig.Creatures.Select(hero => hero.CreatureConfigId)] }],
            },
        ];
        State.ActiveCrmPromotions.AddRange(boosts.Select((boost, place) => new CrmPromotion { PromotionId = place + 1, Content = boost }));
        Assert.Equal(CreatureRarity.LEGENDARY, RarityOf(Open("scroll_gold").Prizes.Single()));
    }

    [Fact]
    public void Heroes_without_a_place_wait_in_the_inbox_and_nobody_pays_for_more()
    {
        (State.HeroCollection.StorageCapacity, State.InboxRewardsCollection.Capacity) = ([State.HeroCollection.Keys.Length + 1], 1);
        Assert.Equal(ServerError.LIMIT_REACHED, Assert.Throws<RequestRefused>(() => Open("scroll_bronze", 10)).Error);
        Own("scroll_silver", 2);
        Assert.Equal(0, Open("scroll_silver").Prizes.Single().SendToInbox.Days);
        var waiting = Open("scroll_silver").Prizes.Single();
        Assert.Equal(30, waiting.SendToInbox.Days);
        Assert.Contains(waiting.Name, State.HeroesIndex); // or he would be revealed once more when he leaves the inbox
        Assert.Throws<RequestRefused>(() => Open("scroll_silver"));
    }

    [Fact]
    public void A_blessed_legend_is_chosen_once()
    {
        Own("scroll_diamond", 1);
        Own("legend_blessing", 1);
        var answer = Open("scroll_diamond");
        Assert.Equal((true, 0, 0), (answer.Blessed, answer.Prizes.Count, State.GameItems.GetAmount("legend_blessing")));
        var process = State.RunningProcesses.AllItemsEnumerable.Single();
        var heroes = ((HeroSummonSelectionLongRunningProcessData)process.Data).HeroesToSelect;
        Assert.Equal(2, heroes.Distinct().Count());

        SelectHeroFromBlessingMessage.Response Choose(int hero) =>
            Ask<SelectHeroFromBlessingMessage.Response>("scroll/ConfirmSelection", new SelectHeroFromBlessingMessage.Request { ProcessId = process.Id, SelectedHero = hero });
        Assert.Throws<RequestRefused>(() => Choose(2));
        Assert.Equal(heroes[1], Choose(1).Rewards.Single().Name);
        Assert.Throws<RequestRefused>(() => Choose(0));
        Assert.Single(State.HeroCollection.GetCreaturesByConfigId(heroes[1]));
    }

    [Fact]
    public void A_wish_comes_true_after_enough_tries()
    {
        Own("scroll_red", 100);
        State.Wishlist.SelectedHeroes = ["oni-goro"];
        for (var tries = 0; State.Wishlist.SelectedHeroes.Count > 0; tries = Math.Max(tries, State.Wishlist.UnsuccessfulTries))
        {
            Open("scroll_red");
            Assert.InRange(tries, 0, 5);
        }
        Assert.NotEmpty(State.HeroCollection.GetCreaturesByConfigId("oni-goro"));
        Assert.Equal(0, State.Wishlist.UnsuccessfulTries);
    }

    [Fact]
    public void Every_scroll_has_heroes_of_each_rarity_that_it_promises()
    {
        var config = _player.Request().Config;
        Assert.All(config.ScrollsConfig, scroll =>
        {
            var pool = config.GetPool(scroll.ScrollId!).ToLookup(hero => hero.Rarity);
            Assert.All(scroll.HeroesProbabilities!, chance => Assert.NotEmpty(pool[chance.Key]));
            Assert.Equal(1, scroll.HeroesProbabilities!.Values.Sum(), 4);
            if (scroll.Pity is { } pity) Assert.True(config.ScrollsConfig.Exists(pity.Id));
        });
        Assert.All(config.GetPool("scroll_red"), hero => Assert.Equal(Core.Model.Battle.TileColor.RED, hero.Color));
    }

    [Fact]
    public void Each_week_has_a_special_summon_and_some_days_a_boost()
    {
        CrmPromotion[] Promotions() => [.. _player.Request().State.ActiveCrmPromotions];
        var config = _player.Request().Config;
        var boosts = new HashSet<ScrollBoostType>();
        for (var day = 0; day < 28; day++, _player.Time.Pass(TimeSpan.FromDays(1)))
        {
            var now = _player.Request().Now;
            var summons = Promotions().Select(promotion => promotion.Content).OfType<SpecialGachaContent>().Select(content => content.Config).ToArray();
            Assert.Equal([true, false], summons.Select(summon => summon.Runs(now)));
            foreach (var chance in summons[0].HeroesProbabilities)
                Assert.Contains(summons[0].Heroes, hero => config.CreaturesConfig.GetCreatureConfig(hero)!.Rarity == chance.Key);
            var boost = ScrollBoosts.At(now, config, State);
            if (boost.Any != null) boosts.Add(boost.Any.Type);
            Assert.All(boost.Heroes.Groups.SelectMany(group => group.Heroes), hero => Assert.NotNull(config.CreaturesConfig.GetCreatureConfig(hero)));
        }
        Assert.Equal(3, boosts.Count);

        var running = Promotions().Select(promotion => promotion.Content).OfType<SpecialGachaContent>().First().Config;
        Own(running.OpenCost.CurrencyItem, running.OpenCost.Cost);
        var candles = State.GameItems.GetAmount(running.OpenCost.CurrencyItem);
        var answer = Ask<SummonSpecialGachaMessage.Response>("special_gacha/summon", new SummonSpecialGachaMessage.Request { GachaId = running.Id });
        Assert.Contains(answer.Prizes.Single().Name, running.Heroes);
        Assert.Equal(candles - running.OpenCost.Cost, State.GameItems.GetAmount(running.OpenCost.CurrencyItem));
        Assert.Throws<RequestRefused>(() => Ask<SummonSpecialGachaMessage.Response>("special_gacha/summon", new SummonSpecialGachaMessage.Request { GachaId = "last year's" }));
    }

    [Fact]
    public void A_new_wish_is_paid_and_begins_its_own_count()
    {
        void Wish(string hero) => _player.Ask<object>("wishlist/SetHero", new WishlistSetHeroMessage.Request { WishlistHero = hero });
        Own("gold", 200);
        var gems = State.GameItems.GetAmount("gold");
        Wish("nyx");
        State.Wishlist.UnsuccessfulTries = 4;
        Wish("nyx");
        Assert.Equal((gems - 150, 4), (State.GameItems.GetAmount("gold"), State.Wishlist.UnsuccessfulTries));
        Wish("barley");
        Assert.Equal((gems - 160, 0), (State.GameItems.GetAmount("gold"), State.Wishlist.UnsuccessfulTries));
        Assert.Equal(ServerError.NOT_ENOUGH_RESOURCES, Assert.Throws<RequestRefused>(() => Wish("oldwick")).Error);
        Assert.Throws<RequestRefused>(() => Wish("queen-of-thorns"));
        Wish("");
        Assert.Empty(State.Wishlist.SelectedHeroes);
    }
}
