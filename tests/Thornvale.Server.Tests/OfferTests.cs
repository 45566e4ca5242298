using Newtonsoft.Json.Linq;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Promotions;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Days;
using Thornvale.Server.Guilds;
using Thornvale.Server.Maps;
using Thornvale.Server.Offers;
using Thornvale.Server.Players;
using Thornvale.Server.Routes;
using Thornvale.Server.World;

namespace Thornvale.Server.Tests;

public sealed class OfferTests : IDisposable
{
    readonly TestPlayer _player = new();

    Gamestate State => _player.State;

    public void Dispose() => _player.Dispose();

    void Buy(string id) => _player.Ask<object>("store/Buy", new StoreBuyMessage.Request { ProductId = id });
    void Take(string id) => _player.Ask<object>("market/BuyPackage", new MarketBuyPackageRequest { packageId = id });
    Dictionary<string, decimal> Prices => _player.Ask<StoreGetProductsMessage.Response>("store/GetProducts", new { })!.Prices;
    CrmPromotion? Offer(string name) => State.ActiveCrmPromotions.Find(promotion => promotion.PromotionSeriesId == name);
    int News(int promotion) => State.NotificationCollection.GetNotifications<CrmPromotionNotificationDetails>().Count(news => news.Value.PromotionId == promotion);

    void Grow(int level)
    {
        _player.Request().Change(s => s.Commander).Level = level;
        _player.Request();
    }

    void Pass(int days)
    {
        _player.Time.Pass(TimeSpan.FromDays(days));
        _player.Request();
    }

    [Fact]
    public void An_offer_comes_with_its_level_is_sold_once_and_never_returns()
    {
        _player.Request();
        Assert.Null(Offer("starter_pack"));
        Assert.Throws<RequestRefused>(() => Buy("starter_pack"));
        Grow(level: 3);
        var id = Offer("starter_pack")!.PromotionId;
        Assert.Equal((1, 4.99m), (News(id), Prices["starter_pack"])); // it pops up
        var gems = State.GameItems.GetAmount("gold");
        Buy("starter_pack");
        Assert.Equal((gems + 150, null, 0), (State.GameItems.GetAmount("gold"), Offer("starter_pack"), News(id)));
        Assert.Throws<RequestRefused>(() => Buy("starter_pack"));
        Pass(days: 30);
        Assert.Null(Offer("starter_pack"));
    }

    [Fact]
    public void An_offer_that_comes_once_waits_until_the_player_can_pay_it()
    {
        Buy("gems_6");
        Grow(level: 3);
        Assert.Null(Offer("starter_pack"));
        Pass(days: 30);
        Assert.Equal(1, News(Offer("starter_pack")!.PromotionId));
    }

    [Fact]
    public void Whoever_begins_again_at_the_first_level_with_a_prestige_keeps_the_offers_of_higher_ones()
    {
        _player.Request().Change(s => s.Commander).Prestige = 1;
        Grow(level: 1);
        Assert.NotNull(Offer("daily_present"));
    }

    /// <summary>Play money is for everybody, so offers belong to what players earn. Those that come once, and gifts for others, are left out.</summary>
    [Fact]
    public void The_offers_of_a_year_take_turns_and_a_month_of_them_is_worth_3000_gems()
    {
        const int Year = 52 * 7, MostPaid = 4;
        var (world, clock) = (_player.Get<GameWorld>(), _player.Get<GameClock>());
        var prices = Trades.Best(world, "gold");
        var worth = new Dictionary<(string, DateOnly), double>();
        foreach (var day in Enumerable.Range(1, Year).Select(clock.DayOf(clock.Now).AddDays))
        {
            var paid = 0;
            foreach (var (name, plan) in world.Offers)
            {
                if (plan.When.Every == OfferTime.Rhythm.ONCE || plan.Promotion.Content is SendGiftOfferContent || plan.When.Now(clock, clock.StartOf(day)) is not { } days)
                    continue;
                worth[(name, days.First)] = ItemsOf(plan.Promotion).Sum(WorthOf);
                if (plan.IsPaid) paid++;
            }
            Assert.InRange(paid, 1, MostPaid);
        }
        Assert.InRange(worth.Values.Sum() / Year * 30, 2700, 3000);

        // A hero costs the scrolls that one like him takes, and a piece of gear some of the battles that find it.
        double WorthOf(RewardItem item) => item switch
        {
            GearRewardItem => 20,
            { Name: "dragons_tavern_pass" } => 100,
            _ when world.Config.CreaturesConfig.GetCreatureConfig(item.Name) is { } hero =>
                world.Config.ScrollsConfig
                    .Min(scroll => 1 / prices.GetValueOrDefault(scroll.ScrollId!) / scroll.HeroesProbabilities!.Sum(chance => chance.Key >= hero.Rarity ? chance.Value : 0)),
            _ => item.Amount / prices[item.Name],
        };
    }

    static IEnumerable<RewardItem> ItemsOf(CrmPromotion promotion) => promotion.Content switch
    {
        CrmContentAccumulatorOffer { Accumulator: var bank } => [new() { Name = bank.ItemType, Amount = bank.Limit }],
        CrmContentChooseSetOfferMessage offer => [.. offer.Package.Items, .. Enumerable.Repeat(new GearRewardItem(), 6)],
        CrmContentCalendarOffer offer => [.. offer.Package.Items, .. offer.CalendarConfig.Days.Select(day => day.Prize)],
        PathOfferContent offer => offer.Path.SelectMany(step => step.PaidPackage?.Items ?? [step.FreeItem!]),
        FirstPurchaseOfferContent bonus => bonus.Items,
        _ => new CrmPromotionList { promotion }.GetPackages().SelectMany(package => package.Items),
    };

    [Fact]
    public void The_tavern_pass_waits_for_the_tavern()
    {
        bool IsSoldWithinFourWeeks() => Enumerable.Range(0, 4).Any(_ =>
        {
            Pass(days: 7);
            return Offer("dragons_tavern_pass") != null;
        });
        Grow(level: 6);
        Assert.False(IsSoldWithinFourWeeks());
        _player.Request().Change(s => s.OnBoardProgress).UnlockedContents.Add(ContentType.DRAGONS);
        Assert.True(IsSoldWithinFourWeeks());
    }

    [Fact]
    public void The_news_of_a_month_comes_early_or_waits_for_the_next()
    {
        var (clock, days) = (_player.Get<GameClock>(), new Dictionary<int, int>());
        Grow(level: 5);
        for (var day = 0; day < 62; day++, Pass(days: 1))
            if (Offer("battle_pass") is { } news) days.TryAdd(news.PromotionId, clock.DayOf(clock.Now).Day);
        Assert.NotEmpty(days);
        Assert.All(days.Values, day => Assert.InRange(day, 1, 16));
    }

    [Fact]
    public void Each_notice_that_comes_once_finds_a_day_on_which_it_opens()
    {
        var waiting = _player.Get<GameWorld>().Offers.Where(plan => plan.Value is { PopsUp: true, HasRow: false, When.Every: OfferTime.Rhythm.ONCE })
            .Select(plan => plan.Key).ToHashSet();
        Grow(level: 15);
        for (var day = 0; day < 30; day++, Pass(days: 1)) waiting.RemoveWhere(name => Offer(name) is { } notice && News(notice.PromotionId) > 0);
        Assert.Empty(waiting);
    }

    [Fact]
    public async Task A_server_without_a_store_announces_nothing_that_needs_one()
    {
        await using var player = new TestPlayer(store: false);
        player.Request().Change(s => s.Commander).Level = 8;
        player.Request();
        Assert.Contains(player.State.ActiveCrmPromotions, promotion => promotion.PromotionSeriesId == "daily_present");
        Assert.DoesNotContain(player.State.ActiveCrmPromotions,
            promotion => promotion.Content is FirstPurchaseOfferContent or SendGiftOfferContent or CrmContentRewardedVideoOfferMessage);
    }

    [Fact]
    public void Nobody_pays_for_a_calendar_that_he_has()
    {
        Grow(level: 8);
        for (var i = 0; Offer("sun_calendar") == null && i < 4; i++) Pass(days: 7);
        Calendars.Open(_player.Request(), ((CrmContentCalendarOffer)Offer("sun_calendar")!.Content).ToCalendar());
        Assert.Throws<RequestRefused>(() => Buy("sun_calendar"));
        State.Calendars.PromoCalendars.Clear();
        Buy("sun_calendar");
        Assert.Single(State.Calendars.PromoCalendars);
    }

    [Fact]
    public void What_comes_each_day_is_there_again_after_it_was_taken()
    {
        Grow(level: 3);
        Take("daily_present");
        Assert.Throws<RequestRefused>(() => Take("daily_present"));
        Pass(days: 1);
        Take("daily_present");
        Pass(days: 1);
        var second = Offer("daily_present")!.PromotionId;
        Pass(days: 1); // nobody has taken it
        Assert.NotEqual(second, Offer("daily_present")!.PromotionId);
        Assert.Equal(0, News(second));
    }

    [Fact]
    public void An_offer_of_a_week_that_is_there_once_a_day_stays_for_its_week()
    {
        Grow(level: 3);
        var package = ((CrmContentSpecialOfferMessage)Offer("starter_pack")!.Content).Package;
        package.Limits!.ResetDays = 1;
        Buy("starter_pack");
        Assert.Throws<RequestRefused>(() => Buy("starter_pack"));
        Pass(days: 1);
        Buy("starter_pack");
    }

    [Fact]
    public void A_path_is_taken_step_by_step_and_ends_with_the_last()
    {
        Grow(level: 6);
        for (var i = 0; Offer("garden_path") == null && i < 2; i++) Pass(days: 7);
        var (path, next) = (Offer("garden_path")!, 0);
        var steps = ((PathOfferContent)path.Content).Path;
        Assert.Throws<RequestRefused>(() => Take("garden_path"));
        foreach (var step in steps)
        {
            Assert.Equal(next, path.GetNextStep());
            Assert.Throws<RequestRefused>(() => TakeStep(next + 1));
            if (step.PaidPackage is not { } package)
            {
                Assert.Throws<RequestRefused>(() => Buy(steps.Find(other => other.PaidPackage != null)!.PaidPackage!.Id));
                TakeStep(next);
            }
            else
            {
                Assert.Throws<RequestRefused>(() => TakeStep(next));
                Buy(package.Id);
            }
            next++;
        }
        Assert.Null(Offer("garden_path"));

        void TakeStep(int index) =>
            _player.Ask<object>("crm/PathOfferClaimFreeReward", new PathOfferClaimFreeRewardMessage.Request { PromotionId = path.PromotionId, Index = index });
    }

    [Fact]
    public void A_set_is_sold_when_it_is_chosen_and_nothing_else_can_be_told_the_server()
    {
        Grow(level: 5);
        for (var i = 0; Offer("weekend_set") == null && i < 28; i++) Pass(days: 1);
        var offer = Offer("weekend_set")!;
        Assert.Throws<RequestRefused>(() => Buy("weekend_set"));
        foreach (var progress in (JObject[])[new() { ["SetId"] = "sun" }, new() { ["points"] = 100 }]) Assert.Throws<RequestRefused>(() => Tell(progress));
        Tell(new() { ["SetId"] = "oak", ["points"] = 100 });
        Assert.Equal("""{"SetId":"oak"}""", offer.Progress!.ToString(Newtonsoft.Json.Formatting.None));
        Buy("weekend_set");
        Assert.All(State.GearCollection.AllItems.Where(piece => piece.Set == "oak"), piece => Assert.Equal(2, piece.Stars));
        Assert.Equal(6, State.GearCollection.AllItems.Count(piece => piece.Set == "oak"));

        // Whoever finds better gear by now is offered better gear.
        foreach (var region in _player.Request().ChangeRegions(Difficulty.NORMAL)) region.Unlocked = true;
        for (var i = 0; Offer("grandfathers_wardrobe") == null && i < 28; i++) Pass(days: 1);
        var best = _player.Request().Config.BattleActionsConfig.Configs.Where(battle => battle is { BattleType: BattleType.HEX_MAP, BattleKey.Difficulty: Difficulty.NORMAL })
            .Max(battle => battle.GearStars.Max);
        var wardrobe = (CrmContentSpecialOfferMessage)Offer("grandfathers_wardrobe")!.Content;
        Assert.All(wardrobe.Package.Items.OfType<GearRewardItem>(), gear => Assert.Equal(best, gear.Stars));
        Assert.True(best > 2);

        void Tell(JObject progress) =>
            _player.Ask<object>("crm/UpdatePromotionProgress", new CrmUpdatePromotionProgressMessage.Request { PromotionId = offer.PromotionId, Progress = progress });
    }

    [Fact]
    public void Victories_fill_the_bank_until_it_opens_and_no_further_than_its_limit()
    {
        Grow(level: 4);
        var (sales, gems) = (_player.Get<OfferSales>(), State.GameItems.GetAmount("gold"));
        void Win(int times)
        {
            var request = _player.Request();
            for (var i = 0; i < times; i++) sales.Save(request);
        }
        Win(49);
        Assert.Throws<RequestRefused>(() => Buy("brass_pig"));
        Win(1000);
        Assert.Equal(300, Offer("brass_pig")!.GetPoints());
        Buy("brass_pig");
        Assert.Equal(gems + 300, State.GameItems.GetAmount("gold"));
    }

    [Fact]
    public void A_film_is_rewarded_every_ten_hours_and_each_is_announced_once()
    {
        int News() => State.NotificationCollection.GetNotifications<InGameNotificationDetails>().Count(news => news.Value.Type == NotificationType.THEATRE_VIDEO_AD_AVAILABLE);
        bool Watch(string package = "theatre") => _player.Get<Theatre>().Reward(_player.Request(), package);
        Grow(level: 3);
        Assert.Equal((1, false, true, 0, false), (News(), Watch("starter_pack"), Watch(), News(), Watch()));
        _player.Time.Pass(TimeSpan.FromHours(10));
        _player.Request().Withdraw<InGameNotificationDetails>(_ => true); // he has seen it
        _player.Request();
        Assert.Equal((0, true), (News(), Watch()));
    }

    [Fact]
    public void A_purchase_brings_its_bonus_once_which_ends_when_the_player_has_seen_it()
    {
        _player.Request();
        var id = Offer("first_purchase")!.PromotionId;
        void See() => _player.Ask<object>("crm/PromotionShown", new CrmPromotionShownRequest { PromotionId = id });
        See();
        Assert.NotNull(Offer("first_purchase"));
        foreach (var gems in (string[])["gems_1", "gems_2"]) Buy(gems);
        Assert.Equal((1, 1), (State.HeroCollection.AllItems.Count(hero => hero.CreatureConfigId == "robin-thistle"), News(id)));
        See();
        Assert.Equal((null, 0), (Offer("first_purchase"), News(id)));
    }

    [Fact]
    public async Task A_gift_is_sold_for_another_player_only_and_a_barrel_reaches_the_whole_guild()
    {
        _player.Request();
        var friend = (await _player.Get<Accounts>().SignIn("friend")).PlayerId;
        void Choose(string offer, int receiver) => _player.Ask<object>("crm/UpdatePromotionProgress", new CrmUpdatePromotionProgressMessage.Request
        {
            PromotionId = Offer(offer)!.PromotionId, Progress = new JObject { ["ReceiverId"] = receiver },
        });
        Assert.Throws<RequestRefused>(() => Buy("gift_small"));
        foreach (var nobody in (int[])[0, -10001, 999, _player.Player.Id]) Assert.Throws<RequestRefused>(() => Choose("gift_small", nobody));
        Choose("gift_small", friend);
        var scrolls = State.GameItems.GetAmount("scroll_bronze");
        Buy("gift_small");
        Assert.Equal(scrolls, State.GameItems.GetAmount("scroll_bronze"));
        Assert.Throws<RequestRefused>(() => Buy("gift_small")); // for whom?

        var (request, guilds) = (_player.Request(), _player.Get<GuildBook>());
        var guild = guilds.Found(request, default, details => details.Name = "Oak");
        guilds.Enter(request, guild, friend);
        guilds.Save(request, guild);
        _player.Get<Presents>().Share(request, new() { Content = new CrmContentGuildOfferMessage { ItemsForOthers = [new() { Name = "gold", Amount = 10 }] } });
        Assert.Equal(friend, request.Deeds.Single(deed => deed.What is GuildPresent).Receiver);
    }

    [Fact]
    public async Task Whoever_makes_himself_ever_new_friends_gets_no_more_gifts_from_them()
    {
        async Task Send(string friend)
        {
            var sender = await _player.Get<PlayerStore>().Take((await _player.Get<Accounts>().SignIn(friend)).PlayerId);
            await _player.Act(_ => { }, sender);
            var gift = sender.State.ActiveCrmPromotions.Find(promotion => promotion.PromotionSeriesId == "gift_large")!;
            gift.SetProgress(OfferProgress.Receiver, _player.Player.Id);
            await _player.Ask<object>(sender, "store/Buy", new StoreBuyMessage.Request { ProductId = "gift_large" });
        }
        for (var friend = 0; friend < 5; friend++) await Send($"{friend}");
        await Assert.ThrowsAsync<RequestRefused>(() => Send("another"));
        await _player.Act(_ => { }); // he takes them
        await Assert.ThrowsAsync<RequestRefused>(() => Send("one more"));
        _player.Time.Pass(TimeSpan.FromDays(7));
        await Send("the next");
    }
}
