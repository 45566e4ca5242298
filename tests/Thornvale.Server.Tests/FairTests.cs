using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Days;
using Thornvale.Server.Guilds;
using Thornvale.Server.Players;
using Thornvale.Server.Routes;

namespace Thornvale.Server.Tests;

/// <summary>Events that several have together: a guild's week, and tournaments.</summary>
public sealed class FairTests : IDisposable
{
    readonly TestPlayer _anna = new();

    public void Dispose() => _anna.Dispose();

    Event Find(InGameEventTag group) => _anna.State.EventsCollection.AllItems.Single(running => running.Data.EventGroup == group);

    Task Act(Player player, Action<PlayerRequest> action) => _anna.Act(action, player);
    Task Act(Action<PlayerRequest> action) => _anna.Act(action);

    async Task<Player> Meet(string name) => await _anna.Get<PlayerStore>().Take((await _anna.Get<Accounts>().SignIn(name)).PlayerId);

    GameItem? Claim(int id, int index, string list = "") =>
        _anna.Ask<ClaimRewardEventMessage.Response>("events/ClaimReward", new ClaimRewardEventRequest { EventId = id, Index = index, RewardsList = list })!.Prize;

    [Fact]
    public async Task Whoever_has_fought_a_titan_shares_what_the_guild_has_done_until_the_morning_after()
    {
        const int Computed = -10_001;
        GuildRecord guild = null!;
        await Act(player =>
        {
            player.Change(s => s.OnBoardProgress).UnlockedContents.Add(ContentType.GUILD);
            guild = _anna.Get<GuildBook>().Found(player, Gender.MALE, details => details.Name = "Owls and Co");
            _anna.Get<GuildBook>().Enter(player, guild, Computed);
        });
        await Fight(Computed, times: 20);
        Assert.Equal(0, Find(InGameEventTag.GUILD).CurrentPoints);
        await Fight(_anna.Player.Id, times: 1);
        var week = Find(InGameEventTag.GUILD);
        Assert.Equal((105f, 5f), (week.CurrentPoints, week.Contribution));

        _anna.Time.Pass(TimeSpan.FromDays(7));
        await Act(_ => { });
        Assert.Equal(EventState.EventCurrentState.FINISHED, week.State.Status);
        Assert.Equal("event_coin", Claim(week.Id, 0)!.Name);
        Assert.Equal(2, _anna.State.EventsCollection.AllItems.Count(running => running.Data.EventGroup == InGameEventTag.GUILD));
        _anna.Time.Pass(TimeSpan.FromDays(1));
        await Act(_ => { });
        Assert.NotEqual(week.Id, Find(InGameEventTag.GUILD).Id);

        async Task Fight(int member, int times)
        {
            await Act(player =>
            {
                for (var fight = 0; fight < times; fight++) _anna.Get<GuildFair>().Count(guild, member, player.Now);
                _anna.Get<GuildBook>().Save(player, guild);
            });
            await Act(_ => { });
        }
    }

    [Fact]
    public async Task A_tournament_is_for_everybody_and_pays_by_place_where_three_people_are()
    {
        await Act(_ => { });
        var tournament = Find(InGameEventTag.TOURNAMENT);
        await Enter(_anna.Player, 300);
        await Look();
        Assert.Equal((1, null), (tournament.State.CompetitionRanking.OurRank, tournament.PrizeOfPlace));
        Player[] others = [await Meet("bert"), await Meet("carla")];
        await Look();
        Assert.Equal(60, tournament.PrizeOfPlace!.Reward.Amount);
        await Enter(_anna.Player, 100);
        await Enter(others[0], 500);
        await Enter(others[1], 300);
        Assert.Throws<RequestRefused>(() => Claim(tournament.Id, 1, ClaimRewardEventRequest.PLACES));

        _anna.Time.Pass(TimeSpan.FromDays(4));
        await Act(_ => { });
        Assert.Equal((2, 300, true), (tournament.State.CompetitionRanking.OurRank, tournament.State.CompetitionRanking.OurScore, tournament.HasSomethingToClaim));
        Assert.Throws<RequestRefused>(() => Claim(tournament.Id, 0, ClaimRewardEventRequest.PLACES));
        Assert.Equal(40, Claim(tournament.Id, 1, ClaimRewardEventRequest.PLACES)!.Amount);
        Assert.Throws<RequestRefused>(() => Claim(tournament.Id, 1, ClaimRewardEventRequest.PLACES));

        Task Look() => Act(player => _anna.Get<Events>().Accept(player, tournament.Id));
        Task Enter(Player player, int score) => Act(player, request => Tournaments.Enter(request, tournament.Data.EventId, score));
    }

    [Theory]
    [InlineData(4)] // it is still to be seen
    [InlineData(40)]
    public async Task What_only_a_wrong_clock_has_ended_goes_on_and_pays_once(int days)
    {
        await Meet("bert");
        await Meet("carla");
        await Act(_ => { });
        var id = Find(InGameEventTag.TOURNAMENT).Data.EventId;
        await Act(player => Tournaments.Enter(player, id, 300));
        for (var passed = 0; passed < days; passed += 4)
        {
            _anna.Time.Pass(TimeSpan.FromDays(4));
            await Act(_ => { });
        }
        if (Now() is { } seen) // or else it has gone, and its prize lies in the inbox
            await _anna.Tell("events/ClaimReward", new ClaimRewardEventRequest { EventId = seen.Id, RewardsList = ClaimRewardEventRequest.PLACES });
        _anna.Time.Pass(TimeSpan.FromDays(-days));
        await _anna.Restart();
        await Act(_ => { });
        Assert.Equal(EventState.EventCurrentState.STARTED, Now()?.State.Status);

        _anna.Time.Pass(TimeSpan.FromDays(4));
        await Act(_ => { });
        Assert.Equal((EventState.EventCurrentState.FINISHED, true, false), (Now()?.State.Status, Now()?.IsPlaceClaimed, Now()?.HasSomethingToClaim));

        Event? Now() => _anna.State.EventsCollection.AllItems.Find(running => running.Data.EventId == id);
    }

    [Fact]
    public async Task A_step_that_begins_anew_gathers_its_prizes_and_what_is_left_waits_in_the_inbox()
    {
        await Act(player => player.Change(s => s.OnBoardProgress).UnlockedContents.Add(ContentType.GUILD));
        await Act(_ => { });
        var week = Find(InGameEventTag.GUILD);
        await Fight(times: 7);
        Assert.Equal((2, 1f), (week.SubEvents[0].WaitingRewardCounter, week.SubEvents[0].CurrentPoints));
        Assert.Equal(4, Claim().Amount);
        Assert.Throws<RequestRefused>(Claim);
        await Fight(times: 2);
        _anna.Time.Pass(TimeSpan.FromDays(7));
        await Act(_ => { });
        _anna.Time.Pass(TimeSpan.FromDays(1));
        await Act(_ => { });
        Assert.Contains(_anna.State.InboxRewardsCollection.AllItems, waiting => waiting is { Type: WaitingRewardType.EVENT, Item: { Name: "event_coin", Amount: 2 } });

        GameItem Claim() =>
            _anna.Ask<ClaimSubEventRewardEventMessage.Response>("events/ClaimSubEventReward", new ClaimSubEventRewardEventRequest { EventId = week.Id, SubEventId = 0 })!.Prizes[0];

        async Task Fight(int times)
        {
            for (var fight = 0; fight < times; fight++)
                await Act(player => player.Did("finish_battle", to: new Quests.FoughtBattle(new() { Id = "titan" }, BattleType.TITAN, BattleStatus.LOSS)));
        }
    }
}
