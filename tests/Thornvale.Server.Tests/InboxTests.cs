using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;
using Thornvale.Server.Routes;

namespace Thornvale.Server.Tests;

/// <summary>What waits for the player.</summary>
public sealed class InboxTests : IDisposable
{
    readonly TestPlayer _player = new();

    Gamestate State => _player.State;

    public void Dispose() => _player.Dispose();

    RewardItem? Collect(int id) => _player.Ask<InboxCollectRewardMessage.Response>("inbox/CollectReward", new InboxCollectRewardRequest { RewardId = id })!.Prize;

    int Send(RewardItem prize, int days = 30)
    {
        Prizes.Send(_player.Request(), prize, WaitingRewardType.QUESTS, days: days);
        return State.InboxRewardsCollection.Keys.Max();
    }

    [Fact]
    public void A_reward_is_given_once_when_there_is_room()
    {
        var (hero, coins) = (Send(new() { Name = "hagar", Amount = 1 }), State.GameItems.GetAmount("coin"));
        State.HeroCollection.StorageCapacity = [State.HeroCollection.Keys.Length];
        Assert.Equal(ServerError.LIMIT_REACHED, Assert.Throws<RequestRefused>(() => Collect(hero)).Error);
        State.HeroCollection.StorageCapacity = [State.HeroCollection.Keys.Length + 1];
        Assert.Equal("hagar", Collect(hero)?.Name);
        Assert.Equal(ServerError.NOT_FOUND, Assert.Throws<RequestRefused>(() => Collect(hero)).Error);

        Assert.Equal(500, Collect(Send(new() { Name = "coin", Amount = 500 }))?.Amount);
        Assert.Equal(coins + 500, State.GameItems.GetAmount("coin"));
    }

    [Fact]
    public void What_runs_out_while_the_player_is_away_waits_one_more_day_and_no_longer()
    {
        var (late, later) = (Send(new() { Name = "coin", Amount = 1 }, days: 1), Send(new() { Name = "coin", Amount = 1 }, days: 2));
        _player.Time.Pass(TimeSpan.FromDays(1.5));
        _player.Request();
        Assert.Equal([late, later], State.InboxRewardsCollection.Keys);
        _player.Time.Pass(TimeSpan.FromDays(1.5));
        Assert.Throws<RequestRefused>(() => Collect(late));
        Assert.Equal([later], State.InboxRewardsCollection.Keys);
        Assert.Equal([$"{later}"], State.NotificationCollection.GetNotifications<InboxNotificationDetails>().Values.Select(news => news.MessageId));
    }

    [Fact]
    public void The_present_of_an_unread_letter_outlasts_it()
    {
        _player.Request().Change(s => s.Commander).Level = 2;
        _player.Request();
        _player.Time.Pass(TimeSpan.FromDays(15));
        _player.Request();
        Assert.Equal("coin", State.InboxRewardsCollection.AllItems.Single(waiting => waiting.Type == WaitingRewardType.GIFT).Item.Name);
    }
}
