using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Chat;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Settings;

namespace Thornvale.Guilds.Tests;

public sealed class JoiningTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    GuildsScenePanelTab Tab => _game.App.Get<GuildTabs>().Current;
    Gamestate State => _game.App.Get<Gamestate>();

    [Fact]
    public void Going_back_leads_to_the_page_before()
    {
        var (navigation, tabs, guilds) = (_game.App.Get<ApplicationNavigation>(), _game.App.Get<GuildTabs>(), _game.App.Get<GuildsService>());
        GuildsScenePanelTab Back(params GuildsScenePanelTab[] pages)
        {
            foreach (var page in pages)
            {
                _game.Do(() => tabs.Switch(page));
                _game.Run(1);
            }
            _game.Do(() => navigation.GoBack());
            _game.Run(1);
            return Tab;
        }
        _game.EnterGuilds();
        _game.Do(() => _game.App.Get<GuildListPanel>().Open(_game.App.Get<GuildListPanel>().FilteredGuilds[0]));
        Assert.Equal(GuildsScenePanelTab.LIST, Back());
        _game.Game.Loop.Run(async () => await guilds.JoinGuild((await guilds.GetBestPotentialGuilds()).Data![0].Id));
        _game.Run(1);
        Assert.Equal(GuildsScenePanelTab.TITAN, Back(GuildsScenePanelTab.TITAN, GuildsScenePanelTab.TITAN_REWARDS_INDIVIDUAL, GuildsScenePanelTab.TITANS_LEAGUES));
        Assert.Equal(GuildsScenePanelTab.RANKING, Back(GuildsScenePanelTab.RANKING, GuildsScenePanelTab.JOIN));

        // Also after a look at another feature.
        _game.Do(() => tabs.Switch(GuildsScenePanelTab.TITAN));
        _game.Do(() => tabs.Switch(GuildsScenePanelTab.TITAN_REWARDS_GUILD));
        _game.LookElsewhere();
        Assert.Equal((GuildsScenePanelTab.TITAN_REWARDS_GUILD, GuildsScenePanelTab.TITAN), (Tab, Back()));
        _game.Do(() => _game.App.Get<GuildsScene>().OpenHistory().Forget());
        _game.LookElsewhere();
        Back();
        _game.Until(() => _game.App.Get<NavigationManager>().CurrentElementName == ApplicationFeatures.LOBBY);
        _game.EnterGuilds();
        Back(GuildsScenePanelTab.MEMBER, GuildsScenePanelTab.RANKING);
        _game.Until(() => _game.App.Get<NavigationManager>().CurrentElementName == ApplicationFeatures.LOBBY);

        // Whoever is in no guild any more when he has read its history sees where to find one.
        _game.EnterGuilds();
        _game.Do(() => _game.App.Get<GuildsScene>().OpenHistory().Forget());
        _game.Run(1);
        _game.Game.Loop.Run(guilds.LeaveGuild);
        _game.Run(1);
        Assert.Equal(GuildsScenePanelTab.LIST, Back());
        Assert.Single(_game.Shown<GuildListPanelPresenter>());
    }

    [Fact]
    public void A_player_finds_a_guild_joins_it_hangs_up_a_shield_and_leaves_again()
    {
        _game.EnterGuilds();
        var list = _game.App.Get<GuildListPanel>();
        var guild = list.FilteredGuilds.First(guild => guild.Type == GuildType.Open);
        _game.Do(() => list.Open(guild));
        _game.Run(1);
        Assert.Equal(GuildsScenePanelTab.JOIN, Tab);
        _game.Answer("Join", "To the guild", "All right");
        Assert.Equal((GuildsScenePanelTab.MEMBER, guild.Id), (Tab, State.ClanId));

        var members = _game.App.Get<GuildMemberPanel>();
        Assert.True(members.MembersList[0].IsOwn);
        var shields = members.CheckInRewards.ReachTier;
        _game.Answer("Check in");
        Assert.Equal(shields + 1, members.CheckInRewards.ReachTier);
        Assert.Equal(2, _game.App.Get<GuildsService>().GetCheckInCount(State.HeroId, 1, 1)); // the first one hangs there since he has come
        Assert.Contains("Checked in", _game.Texts());
        _game.Game.Input.Click(_game.Shown<CheckInIndicator>().First().Object);
        _game.Answer("OK"); // they are explained

        _game.App.Get<SettingsManager>().SetPreference(SettingsManager.CHAT_TAB, (int)ChatChannelType.GUILD);
        _game.Do(() => members.OpenGuildSettings().Forget());
        _game.Answer("Leave", "Leave"); // he is asked whether he means it
        Assert.Equal((GuildsScenePanelTab.LIST, ""), (Tab, State.ClanId));
        var line = _game.App.Get<Func<Action, ChatBar>>()(() => { });
        _game.Do(line.Selected);
        Assert.NotEmpty(line.Messages); // in place of those of the guild that he has read last
        _game.Do(line.Deselected);
    }

    [Fact]
    public void Whoever_closes_the_quick_search_joins_nobody_and_can_begin_anew()
    {
        _game.EnterGuilds();
        _game.Click("Quick join");
        _game.Run(1);
        _game.Do(_game.Game.Input.GoBack);
        _game.Run(.2);
        Assert.Null(_game.Windows.TopModel);
        _game.Run(5);
        Assert.Equal("", State.ClanId);
        _game.Answer("Quick join", "To the guild");
        Assert.NotEqual("", State.ClanId);
    }

    [Fact]
    public void Who_is_refused_reads_the_reason_in_his_language()
    {
        _game.Game.Loop.Run(() => _game.App.Get<TranslationsService>().GetTranslations("de"));
        _game.Do(() => _game.App.Get<GuildNotices>().ShowRefused(new() { Banner = "slavic_banner" }, "This guild wants more experienced members.").Forget());
        _game.Run(1);
        Assert.Contains("Diese Gilde sucht Leute mit mehr Erfahrung.", _game.Texts());
    }
}
