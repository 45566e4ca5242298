using Thornvale.Client.Services.Inbox;
using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;
using Thornvale.Server.Players;

namespace Thornvale.Maps.Tests;

/// <summary>What the server and others tell the player while he is in the lobby.</summary>
public sealed class NewsTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_banner_comes_goes_and_leads_to_what_it_tells_of()
    {
        Push("The market is open");
        Assert.Contains("The market is open", _game.Texts());
        _game.Run(4);
        Assert.DoesNotContain("The market is open", _game.Texts());

        Push("Saltmere waits");
        _game.Choose("Saltmere waits");
        _game.Run(1);
        Assert.Contains("Fernmarch", _game.Texts());
    }

    [Fact]
    public void A_banner_makes_way_for_a_lesson()
    {
        Push("The market is open");
        _game.Do(() => _game.App.Get<Lessons>().Begin(new("wide_lobby")));
        _game.Run(1);
        Assert.DoesNotContain("The market is open", _game.Texts());
    }

    [Fact]
    public void No_banner_comes_under_a_window()
    {
        _game.Choose("Dungeons");
        Push("The market is open");
        Assert.DoesNotContain("The market is open", _game.Texts());
    }

    [Fact]
    public void A_promotion_opens_its_window_where_it_belongs_and_is_done_with_then()
    {
        Promote(new() { PromotionId = 7, Type = "MailingListMessage", Content = new CrmContentMailingListMessage { Title = "A letter", Message = "The vale thanks you." } });
        Assert.DoesNotContain("The vale thanks you.", _game.Texts());
        _game.Choose("Campaign");
        _game.Run(1);
        Assert.Contains("The vale thanks you.", _game.Texts());
        _game.Choose("All right");
        Assert.False(Waits(promotion: 7));
    }

    [Fact]
    public void A_promotion_that_nobody_shows_yet_waits()
    {
        Promote(new() { PromotionId = 6, Type = "NewHeroMessage", Content = new NewHeroMessage { Title = "Somebody new" } });
        _game.Choose("Campaign");
        _game.Run(1);
        Assert.True(Waits(promotion: 6));
    }

    [Fact]
    public void What_comes_with_a_letter_is_given_once()
    {
        Promote(new()
        {
            PromotionId = 8, Type = "InboxMessageWithRewards",
            Content = new CrmContentInboxMessageWithRewards
            {
                Title = "A letter", Message = "For your trouble.", Rewards = [new() { Name = "coin", Amount = 50 }],
            },
        });
        var coins = Coins();
        _game.Choose("Campaign");
        _game.Run(1);
        _game.Choose("Thank you!");
        _game.Run(3);
        Assert.Equal(coins + 50, Coins());
        _game.Do(() => _game.App.Get<CrmService>().SendPromotionShown(8).Forget());
        _game.Run(1);
        Assert.Equal(coins + 50, Coins());
    }

    [Fact]
    public void A_present_from_another_player_is_given_once()
    {
        _game.OnServer(player =>
        {
            player.Change(s => s.InboxMessages).Messages.Add(new()
            {
                Id = 4,
                Details = new GiftReceivedDeveloperMessageDetails
                {
                    SenderNick = "Bo", RewardTitle = "For you", Rewards = [new() { Name = "coin", Amount = 50 }],
                },
            });
            player.Notify(new NewsNotificationDetails { Type = NotificationType.NEWS, NewsId = 4 });
        });
        var coins = Coins();
        _game.Hear();
        _game.Run(1);
        _game.Choose("Thank you!");
        _game.Run(3);
        Assert.Equal(coins + 50, Coins());
        _game.Do(() => _game.App.Get<InboxService>().ReadMessages([4]).Forget());
        _game.Run(1);
        Assert.Equal(coins + 50, Coins());
    }

    bool Waits(int promotion) =>
        _game.App.Get<Gamestate>().NotificationCollection.CheckNotification<CrmPromotionNotificationDetails>(news => news.PromotionId == promotion);

    int Coins() => _game.App.Get<Gamestate>().GameItems.GetAmount("coin");

    [Fact]
    public void Offers_take_turns_beside_the_lobby_while_the_shop_is_open()
    {
        var shop = _game.App.Get<Shop>();
        Promote(new()
        {
            PromotionId = 3, PromotionSeriesId = "two_in_one", Type = "SpecialMultiOfferMessage",
            Content = new CrmContentSpecialMultiOfferMessage
            {
                Variants = [Variant("offers.garden_path.label"), Variant("offers.brass_pig.label")],
            },
        });
        foreach (var (id, tag) in new[] { (1, "starter_pack_promo_offer"), (2, "founder_pack_promo_offer") }) Promote(Offer(id, $"gems_{id}", tag));
        Assert.DoesNotContain("Starter", _game.Texts());
        shop.IsShopReady = true;
        _game.Hear();
        _game.Choose("Starter");
        _game.Run(1);
        Assert.Contains("Buy gems_1", _game.Texts());
        _game.Do(_game.Windows.DefaultClose);
        _game.Run(8);
        Assert.Contains("Starter", _game.Texts()); // the pointer rests on it
        _game.Game.Input.Leave();
        _game.Run(7.5);
        Assert.Contains("Founders", _game.Texts());
        Assert.DoesNotContain("Starter", _game.Texts());
        foreach (var next in (string[])["The path", "The pig", "Offers", "Starter"]) _game.Until(() => _game.Texts().Contains(next), limit: 8);

        static CrmContentSpecialOfferMessage Variant(string label) => new() { OfferIcon = new() { Slot = 1, AssetUri = "bundle://offer_present", Label = label } };
    }

    [Fact]
    public void Offers_wait_until_the_shop_has_its_prices()
    {
        var shop = _game.App.Get<Shop>();
        Promote(Offer(9, "gems_1", "one_item_promo_offer"));
        _game.Choose("Campaign");
        _game.Run(1);
        Assert.DoesNotContain("Buy gems_1", _game.Texts());
        shop.IsShopReady = true;
        _game.Hear();
        _game.Run(1);
        Assert.Contains("Buy gems_1", _game.Texts());
    }

    static CrmPromotion Offer(int id, string package, string tag) => new()
    {
        PromotionId = id, PromotionSeriesId = tag, Type = "SpecialOfferMessage",
        Content = new CrmContentSpecialOfferMessage
        {
            PackageId = package, Package = new() { Id = package, Tags = [tag] }, Texts = new() { ["shop_offer_title"] = $"Buy {package}" },
        },
    };

    /// <summary>It is shown on the map of the regions.</summary>
    void Promote(CrmPromotion promotion)
    {
        _game.OnServer(player =>
        {
            player.Change(s => s.ActiveCrmPromotions).Add(promotion);
            player.Notify(new CrmPromotionNotificationDetails { Type = NotificationType.CRM_PROMOTION, PromotionId = promotion.PromotionId, Scenes = [ScenesForCrm.REGION_MAP] });
        });
        _game.Hear();
    }

    void Push(string title)
    {
        _game.Do(() => _game.App.Get<InGameNotificationsService>().AddNewNotificationFromDetails(
            new PushNotificationDetails { Type = NotificationType.PUSH_NOTIFICATION, Title = title, Body = "Come and see.", DeepLink = "app-qx://open/RegionMap" }));
        _game.Run(.7);
    }
}
