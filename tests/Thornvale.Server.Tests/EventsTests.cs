using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;
using Thornvale.Server.Routes;

namespace Thornvale.Server.Tests;

/// <summary>Each day has its event, and nobody loses what he has earned.</summary>
public sealed class EventsTests : IAsyncDisposable
{
    readonly TestPlayer _player = new();

    public ValueTask DisposeAsync() => _player.DisposeAsync();

    Event Today => _player.State.EventsCollection.AllItems.Single(running => running.Data.EventGroup == InGameEventTag.DAILY);

    [Fact]
    public void Points_come_from_what_one_does_and_prizes_wait_in_the_inbox_the_next_morning()
    {
        var player = _player.Request();
        var (today, step) = (Today, Today.SubEvents[0]);
        var quest = player.Config.QuestsConfig[step.Id];
        Assert.Throws<RequestRefused>(() => Claim(0));
        step.CurrentPoints = quest.Target - 1;
        player.Did("finish_battle", to: new Quests.FoughtBattle(new() { Id = "battle01.1" }, Core.Model.Battle.BattleType.HEX_MAP, Core.Model.Battle.BattleStatus.WON));
        foreach (var word in new[] { "upgrade_artifact", "open_scroll", "level_up_hero", "use_dragon_skill", "complete_mission" }) player.Did(word);
        player.Did("spend_resource", 1, "coin");
        _player.Get<Transactions>().Count(player);
        Assert.Equal((step.PointForComplete, true), (today.CurrentPoints, today.IsRewardAvailable));

        Assert.Equal("event_coin", Claim(0)!.Name);
        Assert.Throws<RequestRefused>(() => Claim(0));
        Assert.Throws<RequestRefused>(() => Claim(today.Data.Prizes.Count));
        today.CurrentPoints = 300;
        _player.Time.Pass(TimeSpan.FromDays(1));
        _player.Request();
        Assert.NotEqual(today.Id, Today.Id);
        Assert.Equal("coin", _player.State.InboxRewardsCollection.AllItems.Single(waiting => waiting.Type == WaitingRewardType.EVENT).Item.Name);

        GameItem? Claim(int index) => _player.Ask<ClaimRewardEventMessage.Response>("events/ClaimReward", new ClaimRewardEventRequest { EventId = today.Id, Index = index })!.Prize;
    }
}
