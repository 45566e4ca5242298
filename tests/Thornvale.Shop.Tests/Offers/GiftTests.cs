using Thornvale.Core.Model.Promotions;
using Thornvale.Server.Offers;
using Thornvale.Server.Players;
using Thornvale.Shop.Gifts;

namespace Thornvale.Shop.Tests.Offers;

public sealed class GiftTests : IDisposable
{
    readonly RunningGame _game = new(online: true);
    readonly int _friend;

    public GiftTests() => _friend = _game.Server.Get<Accounts>().SignIn($"friend {Guid.NewGuid()}").GetAwaiter().GetResult().PlayerId;

    public void Dispose() => _game.Dispose();

    void AsFriend(Action<PlayerRequest> action) => _game.Server.Get<Transactions>().Act(_friend, action).GetAwaiter().GetResult();

    [Fact]
    public void A_gift_reaches_a_friend_who_does_not_learn_from_whom_and_a_special_one_comes_once_a_week()
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenSendGift(new() { ReceiverId = _friend }));
        _game.Until(() => _game.Texts().Contains("A Whole Feast"));
        _game.Run(1);
        Assert.Contains($"Wanderer {_friend}", _game.Texts());
        _game.Click("A Whole Feast");
        _game.Run(2);
        var gift = Assert.IsType<GiftWindow>(_game.Windows.TopModel);
        _game.Click("Don't tell them who it was");
        _game.Game.Input.Click(_game.Shown<Text>().Last(text => text.PlainValue == "€9.99").Object);
        _game.Click("Don't tell them who it was"); // too late: the server is being told
        _game.Run(1);
        Assert.True(gift.IsAnonymousBuy);
        _game.Click("Take it");
        _game.Until(() => _game.Texts().Contains($"It is on its way to Wanderer {_friend}."));
        _game.Until(() => !_game.Texts().Contains("A Whole Feast"));

        AsFriend(friend =>
        {
            var gift = (GiftReceivedDeveloperMessageDetails)Assert.Single(friend.State.InboxMessages.Messages).Details;
            Assert.Equal((0, "", true, 3), (gift.SenderId, gift.SenderNick, gift.IsAnonymous, gift.Rewards.Count));
            Assert.True(friend.State.NotificationCollection.Has<NewsNotificationDetails>());
        });
    }

    [Fact]
    public void Who_gets_a_gift_opens_it_and_can_answer_with_another()
    {
        var state = _game.App.Get<Gamestate>();
        var scrolls = state.GameItems.GetAmount("scroll_bronze");
        _game.Until(() => _game.App.Get<WindowNotificationsManager>().AllowedNotification.Count > 0);
        AsFriend(friend =>
        {
            var gift = friend.State.ActiveCrmPromotions.Find(promotion => promotion.PromotionSeriesId == "gift_small")!;
            gift.SetProgress(OfferProgress.Receiver, state.HeroId);
            Presents.Send(friend, gift);
        });
        _game.Until(() => _game.Texts().Contains($"A gift from Wanderer {_friend}"));
        _game.Run(1);
        _game.Click("Send one back");
        _game.Until(() => _game.Texts().Contains("What shall it be?"));
        Assert.Equal(scrolls + 1, state.GameItems.GetAmount("scroll_bronze"));
    }

    [Fact]
    public void A_link_to_nobody_says_so()
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenDeepLink("app-qx://open/GiftsSending?ReceiverId=987654"));
        _game.Until(() => _game.Texts().Contains("There is nobody to send it to."));
        Assert.DoesNotContain("A Whole Feast", _game.Texts());
    }
}
