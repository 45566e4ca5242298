using Thornvale.Client.Services.Guilds;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Guilds.Tests;

public sealed class GuildsServiceTests : IDisposable
{
    readonly RunningGame _game = new();
    readonly GuildsService _guilds;
    readonly GuildDetails _guild;
    readonly int _player;

    public GuildsServiceTests()
    {
        (_guilds, _guild) = (_game.App.Get<GuildsService>(), _game.App.Get<GuildDetails>());
        _player = _game.App.Get<IUserAccount>().UserId;
        _game.App.Get<Gamestate>().ClanId = _guild.Id = "7";
    }

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(GuildMemberRank.SQUAD_1, false, false, false)]
    [InlineData(GuildMemberRank.GUARD_1, true, false, false)]
    [InlineData(GuildMemberRank.VICE_LEADER, true, true, false)]
    [InlineData(GuildMemberRank.LEADER, true, true, true)]
    public void A_rank_permits_what_its_family_may_do_to_the_others(GuildMemberRank rank, bool kicksSquad, bool kicksGuard, bool kicksLeadership)
    {
        _guild.MembersDetails = new() { [_player] = new() { Rank = rank }, [-1] = new() { Rank = GuildMemberRank.SQUAD_3 } };
        Assert.Equal(kicksSquad, _guilds.IsActionPossible(GuildAction.KICK_MEMBER, userId: -1));
        Assert.Equal(kicksGuard, _guilds.IsActionPossible(GuildAction.KICK_MEMBER, GuildMemberRank.GUARD_2));
        Assert.Equal(kicksLeadership, _guilds.IsActionPossible(GuildAction.KICK_MEMBER, GuildMemberRank.VICE_LEADER));
        Assert.False(_guilds.IsActionPossible(GuildAction.KICK_MEMBER));
        Assert.False(_guilds.IsActionPossible(GuildAction.KICK_MEMBER, userId: -2));
    }

    [Theory]
    [InlineData(1, 2, 2)]
    [InlineData(2, 3, 5)]
    [InlineData(1, 7, 11)]
    public void Shields_are_counted_by_days(int fromDay, int toDay, int expected)
    {
        _guild.CheckInData = new() { [_player] = new() { DailyCheckIn = new() { CheckedIn = true }, MemberCheckIn = new() { CheckedIn = true } } };
        _guild.CheckInHistory = [.. new[] { 1, 3, 5 }.Select(count => new CheckInHistory { MembersCheckInCount = new() { [_player] = count } })];
        Assert.Equal(expected, _guilds.GetCheckInCount(_player, fromDay, toDay));
    }

    [Fact]
    public void A_titan_rests_before_it_leaves()
    {
        var (now, titans) = (_game.App.Get<IServerClock>().CurrentServerTime, _game.App.Get<GameConfig>().TitansConfig);
        (bool Playable, bool Over) At(long left)
        {
            _guild.RaidBoss = new() { EndTimestamp = now + left };
            return (_guilds.RaidBossPlayableBreakActive(), _guilds.RaidBossNonPlayableBreakActive());
        }
        Assert.Equal((false, false), At(titans.GracePeriod + 5));
        Assert.Equal((true, false), At(titans.NoFightPeriod + 5));
        Assert.Equal((false, true), At(titans.NoFightPeriod - 5));
    }
}
