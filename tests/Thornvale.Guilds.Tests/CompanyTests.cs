using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Guilds;
using Thornvale.Core.Model.Json;
using Thornvale.Server.Players;
using Thornvale.Server.Routes;

namespace Thornvale.Guilds.Tests;

/// <summary>What others do to the player before his eyes.</summary>
public sealed class CompanyTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    /// <summary>Another player asks the server for something. Its computed players, who are busy in his guild, too, have to wait meanwhile.</summary>
    Task Ask(int player, string route, object request) => _game.Server.Get<Transactions>().Act(player, begun =>
        _game.Server.Get<IEnumerable<Route>>().OfType<PlayerRoute>().Single(found => found.Name == route).Answer(begun, ModelJson.Write(request)), isSharing: true);

    /// <summary>The next request comes after all that the server had to tell.</summary>
    void Hear(Func<Task> tell)
    {
        _game.Game.Hear(_game.App, tell);
        _game.HearNews();
    }

    [Fact]
    public void A_leader_accepts_the_player_and_throws_him_out_again()
    {
        int leader = 0;
        _game.Game.Loop.Run(async () =>
        {
            leader = (await _game.Server.Get<Accounts>().SignIn("elsewhere")).PlayerId;
            await _game.Server.Get<Transactions>().Act(leader, player => player.Change(state => state.GameItems).Add("coin", 100_000));
            await Ask(leader, "guild/Create",
                new GuildCreateMessage.Request { Name = "Owls and Co", Banner = "slavic_banner", CountryCode = "ENGLISH", Type = GuildType.InviteOnly });
        });
        _game.EnterGuilds();
        var list = _game.App.Get<GuildListPanel>();
        list.SearchingName = "owls";
        _game.Do(() => list.SearchAction().Forget());
        _game.Do(() => list.Open(list.FilteredGuilds.Single()));
        _game.Answer("Ask to join", "All right");
        Assert.Contains("Take back", _game.Texts());

        var player = _game.App.Get<Gamestate>().HeroId;
        Hear(() => Ask(leader, "guild/JoinResponse", new GuildJoinResponseRequest { userId = player, accept = true }));
        _game.Answer("To the guild");
        Assert.Equal(GuildsScenePanelTab.MEMBER, _game.App.Get<GuildTabs>().Current);
        Assert.Contains("Owls and Co", _game.Texts());

        Hear(() => Ask(leader, "guild/Kick", new GuildKickMessage.Request { UserId = player, Reason = "You snore." }));
        _game.Run(2);
        Assert.Contains("You snore.", _game.Texts());
        _game.Answer("Find a guild");
        Assert.Equal((GuildsScenePanelTab.LIST, false), (_game.App.Get<GuildTabs>().Current, _game.App.Get<GuildsService>().IsInGuild));
    }
}
