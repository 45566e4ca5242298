using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Rules;
using Thornvale.Server.Players;
using Thornvale.Server.Routes;

namespace Thornvale.Server.Tests;

/// <summary>Each day has its event, and nobody loses what he has earned.</summary>
public sealed class EventsTests : IDisposable
{
    readonly TestPlayer _player = new();

    public void Dispose() => _player.Dispose();

    Event Today => _player.State.EventsCollection.AllItems.Single(running => running.Data.EventGroup == InGameEventTag.DAILY);

    [Fact]
    public void Points_come_from_what_one_does_and_prizes_wait_in_the_inbox_the_next_morning()
    {
        var player = _player.Request();
        var (today, step) = (Today, Today.SubEvents[0]);
        var quest = player.Config.QuestsConfig[step.Id];
        Assert.Throws<RequestRefused>(() => Claim(0));
        step.CurrentPoints = quest.Target - 1;
        player.Did("finish_battle", to: new Quests.FoughtBattle(new() { Id = "battle01.1" }, BattleType.HEX_MAP, BattleStatus.WON));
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

    [Fact]
    public void Something_new_begins_in_each_week_of_the_month()
    {
        Event Month() => _player.State.EventsCollection.AllItems.Single(running => running.Data.EventGroup == InGameEventTag.RELIC);
        _player.Request();
        while (_player.Get<GameClock>().DayOf(_player.Get<GameClock>().Now).Day != 1) _player.Time.Pass(TimeSpan.FromDays(1));
        Upgrade();
        Assert.Equal(0, Step().CurrentPoints);
        _player.Time.Pass(TimeSpan.FromDays(14));
        Upgrade();
        Assert.Equal(1, Step().CurrentPoints);

        SubEvent Step() => Month().SubEvents.Single(step => _player.Request().Config.QuestsConfig[step.Id].Type == "upgrade_artifact");

        void Upgrade()
        {
            var player = _player.Request();
            player.Did("upgrade_artifact");
            _player.Get<Transactions>().Count(player);
        }
    }

    [Fact]
    public void Battles_of_an_event_open_one_after_the_other_for_those_who_may_fight()
    {
        Event Battles() => _player.State.EventsCollection.AllItems.Single(running => running.Data.Battles.Length > 0);
        _player.Request();
        var id = Battles().Data.EventId;
        var heroes = _player.Get<HeroRecords>();
        var (small, legend) = (heroes.Add(_player.Request(), "tansy").Id, heroes.Add(_player.Request(), "sylvenna").Id);
        Assert.Equal(EventState.EventCurrentState.PENDING, Battles().State.Status);
        Assert.Throws<RequestRefused>(() => Start(0, small));
        _player.Time.Pass(TimeSpan.FromDays(4));
        _player.Request();
        Assert.True(_player.State.IsGearRemovalFree(_player.Get<GameClock>().Now));
        Assert.Throws<RequestRefused>(() => Start(0, legend));
        Assert.Throws<RequestRefused>(() => Start(1, small));

        var energy = _player.State.GameItems.GetAmount("default_energy");
        var battle = Start(0, small);
        Assert.Equal(energy - 4, _player.State.GameItems.GetAmount("default_energy"));
        var won = _player.Ask<FinishEventBattleMessage.Response>("eventBattle/BattleFinish", new FinishEventBattleMessage.Request
        {
            BattleId = battle.BattleId, BattleResult = BattleStatus.WON, KilledEnemies = _player.Player.Memory.Get<Battles.PlayerBattles>().Open!.Enemies, EventId = id,
        })!;
        Assert.Equal((3, 200f), (won.Stars, Battles().CurrentPoints));
        Start(1, small);

        StartBattleMessage.Response Start(int place, int hero) => _player.Ask<StartBattleMessage.Response>("eventBattle/BattleStart", new StartEventBattleMessage.Request
        {
            BattleConfigId = Battles().Data.Battles[place], Difficulty = Difficulty.NORMAL, Heroes = [hero], LeaderSlot = hero, EventId = id, BattleType = BattleType.EVENT,
            DragonId = _player.State.DragonCollection.Keys.FirstOrDefault(),
        })!;
    }
}
