using Thornvale.Core.Model.Promotions;
using Thornvale.Server.World;
using Thornvale.Shop.Notices;

namespace Thornvale.Shop.Tests.Offers;

public sealed class NoticeTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Every_notice_of_the_year_has_its_window_and_leads_back()
    {
        var manager = _game.App.Get<WindowNotificationsManager>();
        foreach (var (name, plan) in SampleWorld.Load().Content.Offers.Where(plan => plan.Value.IsNotice))
        {
            _game.Do(() => manager.OpenPromotion(plan.Promotion).Forget());
            _game.Run(1.5);
            Assert.True(_game.Windows.TopModel != null, name);
            _game.Do(() => _game.Windows.Pop().Forget());
            _game.Run(.5);
        }
    }

    [Fact]
    public void Who_likes_the_game_less_is_asked_why_and_thanked()
    {
        _game.OnServer(player => player.Change(s => s.Commander).Level = 15);
        for (var day = 0; day < 20 && _game.Windows.TopModel is not RateUsWindow; day++) // other things pop up first
        {
            _game.Game.Loop.Run(_game.Server.GoToTomorrow);
            _game.HearNews();
            _game.Run(3);
            if (_game.Windows.TopModel is not (null or RateUsWindow)) _game.Do(() => _game.Windows.Pop().Forget()); // and no other one that comes after it
            _game.Run(1);
        }
        var window = Assert.IsType<RateUsWindow>(_game.Windows.TopModel);
        _game.Do(() => window.StarClicked(3));
        _game.Run(.5);
        _game.Click("Rate");
        _game.Run(.5);
        _game.Do(() => window.OpinionChanged("More soup."));
        _game.Run(.5);
        _game.Click("Send");
        _game.Run(.5);
        _game.Click("OK");
        _game.Run(1);
        Assert.Null(_game.Windows.TopModel);
    }

    [Fact]
    public void An_event_that_the_server_wants_is_sent_once_and_ends()
    {
        bool Waits() => _game.App.Get<Gamestate>().ActiveCrmPromotions.Exists(promotion => promotion.Content is AnalyticsEventContent);
        _game.OnServer(player => player.Change(s => s.ActiveCrmPromotions)
            .Add(new() { PromotionId = player.NewId(), Type = "AnalyticsEvent", Content = new AnalyticsEventContent { EventName = "spring" } }));
        _game.HearNews();
        _game.Run(2);
        _game.Until(() => !Waits());
        _game.OnServer(player => Assert.DoesNotContain(player.State.ActiveCrmPromotions, promotion => promotion.Content is AnalyticsEventContent));
    }
}
