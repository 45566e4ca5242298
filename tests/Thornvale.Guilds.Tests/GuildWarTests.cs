using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Guilds.War;

namespace Thornvale.Guilds.Tests;

/// <summary>A leader takes her guild to war with the mouse, against the real server.</summary>
public sealed class GuildWarTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    GuildWarService War => _game.App.Get<GuildWarService>();
    Gamestate State => _game.App.Get<Gamestate>();
    GuildWarMapPanel Map => _game.App.Get<GuildWarMapPanel>();

    void FoundGuild()
    {
        var (guilds, guild) = (_game.App.Get<GuildsService>(), _game.App.Get<GuildDetails>());
        _game.EnterGuilds();
        _game.OnServer(player =>
        {
            player.Change(s => s.GameItems).Add("coin", 100_000);
            foreach (var hero in player.Config.CreaturesConfig.Creatures.Where(hero => hero.LeaderSkillConfigId.Length > 0 && hero.Rarity <= CreatureRarity.EPIC).Take(8))
                _game.Server.Get<Server.Players.HeroRecords>().Add(player, hero.CreatureConfigId);
        });
        Succeed(async () => await guilds.CreateGuild(new() { Name = "Owls and Co", Banner = "slavic_banner", CountryCode = "ENGLISH", Type = GuildType.InviteOnly }));
        foreach (var applicant in guild.InternalDetails.PendingRequestsIds) Succeed(() => guilds.ResponseJoinRequest(applicant, accept: true));
        Succeed(guilds.GetGuild);
    }

    void Succeed(Func<Task<Core.Shared.Result>> request) => _game.Game.Loop.Run(async () => Assert.Null((await request()).Error));

    [Fact]
    public void A_leader_signs_up()
    {
        FoundGuild();
        _game.Do(_game.App.Get<ApplicationNavigation>().OpenGuildWar);
        _game.Until(() => _game.Shown<GuildWarMapTile>().Any());
        _game.Run(5);
        _game.Answer("Sign up");
        Assert.Equal(WarPhase.POST_SIGN_UP, War.CurrentPhase);
    }
}
