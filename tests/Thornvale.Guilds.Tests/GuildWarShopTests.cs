using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Ui.Teams;
using Thornvale.Guilds.War;

namespace Thornvale.Guilds.Tests;

/// <summary>A leader prepares her guild for a war with the mouse, against the real server.</summary>
[Collection("War")]
public sealed class GuildWarShopTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public GuildWarShopTests()
    {
        var (guilds, guild) = (_game.App.Get<GuildsService>(), _game.App.Get<GuildDetails>());
        _game.EnterGuilds();
        _game.OnServer(player =>
        {
            player.Change(s => s.GameItems).Add("coin", 100_000);
            player.State.GameItems.Add("guild_coin", 1_500);
        });
        Succeed(async () => await guilds.CreateGuild(new() { Name = "Owls and Co", Banner = "slavic_banner", CountryCode = "ENGLISH", Type = GuildType.InviteOnly }));
        foreach (var applicant in guild.InternalDetails.PendingRequestsIds) Succeed(() => guilds.ResponseJoinRequest(applicant, accept: true));
        Succeed(guilds.GetGuild);
        _game.EnterWar();
    }

    public void Dispose() => _game.Dispose();

    GuildWarService War => _game.App.Get<GuildWarService>();

    void Succeed(Func<Task<Core.Shared.Result>> request) => _game.Game.Loop.Run(async () => Assert.Null((await request()).Error));

    /// <summary>In the window on top, which has the same words as what lies below.</summary>
    void Press(params string[] buttons)
    {
        foreach (var words in buttons)
        {
            _game.Game.Input.Click(_game.Shown<Text>().Last(text => text.PlainValue == words).Object);
            _game.Run(2);
        }
    }

    [Fact]
    public void Coins_of_members_buy_machines_and_traps()
    {
        var guilds = _game.App.Get<GuildsService>();
        _game.Answer("Shop");
        _game.Answer("Give coins", "Max");
        Press("Give", "Give");
        var coins = guilds.GetItemAmount(GuildWarBankTab.GuildCoin); // others give some, too
        Assert.Equal((0, 1_500), (_game.App.Get<Gamestate>().GameItems.GetAmount(GuildWarBankTab.OwnCoin), guilds.GetWarDonationHistory()[War.CurrentUserId]));
        _game.Answer("All gifts");
        _game.Game.Loop.Run(() => _game.Windows.Clear());
        _game.Answer("Machines");
        _game.Answer("Buy");
        Press("Buy");
        Assert.Equal((1, coins - 200), (War.GetGuildSiegeBoostersTotalCount(), guilds.GetItemAmount(GuildWarBankTab.GuildCoin)));
        _game.Answer("Traps");
        _game.Answer("War");
        _game.Game.Input.Click(_game.Shown<GuildWarIndividualRewardsWidgetPresenter>().Single().Object.GetAllInChildren<SignButton>().First().Object);
        _game.Run(1);
        Assert.Single(_game.Shown<GuildWarIndividualPointTracker>());

        _game.Do(() => _game.App.Get<GuildWarsFeature>().Open(GuildWarsFeaturePanel.SHOP, GuildWarShopPanel.TRAPS).Forget());
        _game.Answer("Machines", "Castle");
        GoBack();
        var shop = Assert.IsType<GuildWarShopPanel>(_game.App.Get<RootSceneHelper>().GetActivePanel());
        Assert.Equal(GuildWarShopPanel.WAR_MACHINES, shop.TabBar.CurrentTab); // where she was before, not where the link had led
    }

    [Fact]
    public void Whoever_leaves_the_choice_of_heroes_for_the_yards_finds_it_as_she_has_left_it()
    {
        var (feature, screen) = (_game.App.Get<GuildWarsFeature>(), _game.App.Get<RootSceneHelper>());
        _game.Answer("Castle", "New squad (0/3)", "Choose heroes");
        var editor = Assert.IsType<HeroesEditPanel>(screen.GetActivePanel());
        VisitYards();
        Assert.Same(editor, screen.GetActivePanel());
        GoBack();
        Assert.IsType<GuildWarAddTeamPanel>(screen.GetActivePanel());
        GoBack();
        Assert.Equal(GuildWarsFeaturePanel.CASTLE, feature.Current);

        // Also whoever has hurried on from the page before.
        _game.Answer("Shop");
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack());
        _game.Run(.1);
        _game.Click("Members");
        _game.Run(1);
        VisitYards();
        Assert.Equal(GuildWarsFeaturePanel.MEMBERS, feature.Current);
    }

    void VisitYards()
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoToFeature(ApplicationFeatures.ARENA).Forget());
        _game.Run(3);
        GoBack();
    }

    void GoBack()
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack());
        _game.Run(3);
    }

    [Fact]
    public void A_leader_lets_somebody_rest()
    {
        _game.Answer("Members");
        _game.Answer("Jorunn");
        Assert.Equal(3, _game.Shown<WarSquadRow>().Count());
        _game.Game.Loop.Run(() => _game.Windows.Clear());
        var before = War.GetActiveParticipatingUsersCount();
        _game.Answer("Let rest");
        Assert.Equal(before - 1, War.GetActiveParticipatingUsersCount());
        Assert.Contains("Stays at home", _game.Texts());
        _game.Answer("Filter", "Stay at home", "Apply");
        Assert.Single(_game.Shown<WarMemberRow>());
        _game.Answer("Filter", "Clear", "Apply", "Send out");
        Assert.Equal(before, War.GetActiveParticipatingUsersCount());
        _game.Answer("Sign up");
        Assert.Equal(WarPhase.POST_SIGN_UP, War.CurrentPhase);
    }
}
