using Thornvale.Client.Services.Notifications;
using Thornvale.Core.Model.Promotions;
using Thornvale.Core.Model.State;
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
    public void No_banner_comes_under_a_window()
    {
        _game.Choose("Dungeons");
        Push("The market is open");
        Assert.DoesNotContain("The market is open", _game.Texts());
    }

    [Fact]
    public void A_promotion_opens_its_window_where_it_belongs_and_is_done_with_then()
    {
        _game.OnServer(player =>
        {
            player.Change(s => s.ActiveCrmPromotions).Add(new()
            {
                PromotionId = 7, Type = "MailingListMessage", Content = new CrmContentMailingListMessage { Title = "A letter", Message = "The vale thanks you." },
            });
            player.Notify(new CrmPromotionNotificationDetails { Type = NotificationType.CRM_PROMOTION, PromotionId = 7, Scenes = [ScenesForCrm.REGION_MAP] });
        });
        _game.Hear();
        Assert.DoesNotContain("The vale thanks you.", _game.Texts());
        _game.Choose("Campaign");
        _game.Run(1);
        Assert.Contains("The vale thanks you.", _game.Texts());
        _game.Choose("All right");
        Assert.Empty(_game.App.Get<Gamestate>().NotificationCollection.GetNotifications<CrmPromotionNotificationDetails>());
    }

    void Push(string title)
    {
        _game.Do(() => _game.App.Get<InGameNotificationsService>().AddNewNotificationFromDetails(
            new PushNotificationDetails { Type = NotificationType.PUSH_NOTIFICATION, Title = title, Body = "Come and see.", DeepLink = "app-qx://open/RegionMap" }));
        _game.Run(.7);
    }
}
