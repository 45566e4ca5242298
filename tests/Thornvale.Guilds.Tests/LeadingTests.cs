using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Guilds;
using Thornvale.Server.Company;
using Thornvale.Server.Guilds;
using Thornvale.Server.Players;

namespace Thornvale.Guilds.Tests;

public sealed class LeadingTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    GuildDetails Guild => _game.App.Get<GuildDetails>();

    void ChangeGuild(Action<GuildRecord, PlayerRequest> change)
    {
        _game.Game.Loop.Run(() => _game.Server.Get<Transactions>().Act(_game.App.Get<Gamestate>().HeroId, player =>
        {
            var guild = _game.Server.Get<GuildBook>().Mine(player);
            change(guild, player);
            _game.Server.Get<GuildBook>().Save(player, guild);
        }, isSharing: true));
        _game.HearNews();
    }

    [Fact]
    public void A_player_founds_a_guild_lets_others_in_promotes_one_and_throws_him_out()
    {
        _game.OnServer(player => _game.Server.Get<Prizes>().Give(player, [new RewardItem { Name = "coin", Amount = 100_000 }]));
        _game.EnterGuilds(GuildsScenePanelTab.CREATE);
        var draft = _game.App.Get<GuildCreatePanel>();
        _game.Answer("Found the guild", "All right"); // it has no name yet
        Assert.Equal("", Guild.Id);
        _game.Do(() => draft.Change(guild => guild with { Name = "The Late Risers", Language = GuildLanguage.GERMAN }));
        _game.Answer("Found the guild", "OK", "To the guild");
        Assert.Equal(("The Late Risers", "GERMAN", GuildsScenePanelTab.MEMBER), (Guild.Name, Guild.CountryCode, _game.App.Get<GuildTabs>().Current));

        _game.Do(() => _game.App.Get<GuildTabs>().Switch(GuildsScenePanelTab.RECEIVED_REQUESTS));
        _game.Until(() => _game.Texts().Contains("Let in"));
        _game.Run(1);
        _game.Click("Let in");
        _game.Click("Refuse"); // too late: he is in
        _game.Run(2);
        Assert.Equal((2, null), (Guild.MembersIds.Length, _game.Windows.TopModel));
        var applicant = Guild.InternalDetails.PendingRequestsIds[0];
        ChangeGuild((guild, player) =>
        {
            var others = _game.Server.Get<ComputedPlayers>().All.Select(computed => computed.Id).Except([.. guild.Company, .. guild.Requests.Keys]);
            foreach (var id in others.Take(28).ToArray()) _game.Server.Get<GuildBook>().Enter(player, guild, id);
        });
        _game.Answer("Let in"); // the weakest of so much company makes way
        Assert.Equal((30, true), (Guild.MembersIds.Length, Guild.MembersIds.Contains(applicant)));

        var member = _game.App.Get<GuildMemberPanel>();
        _game.Do(() => _game.App.Get<GuildTabs>().Switch(GuildsScenePanelTab.MEMBER));
        _game.Run(1);
        var newcomer = member.MembersList[1].Data;
        _game.Do(() => member.Windows.EditRank(newcomer).Forget());
        _game.Answer("Guard II", "Change");
        Assert.Equal(GuildMemberRank.GUARD_2, Guild.MembersDetails[newcomer.UserId].Rank);
        _game.Do(() => member.Windows.Kick(newcomer).Forget());
        _game.Answer("Confirm");
        Assert.DoesNotContain(newcomer.UserId, Guild.MembersIds);

        _game.Do(() => member.OpenGuildSettings().Forget());
        _game.Answer("Leave");
        Assert.Contains(_game.Texts(), text => text.Contains("it ends when you go", StringComparison.Ordinal));
    }

    [Fact]
    public void Who_changes_nothing_pays_nothing_and_changes_wait_while_he_looks_elsewhere()
    {
        _game.EnterGuilds();
        var (tabs, looks) = (_game.App.Get<GuildTabs>(), _game.App.Get<GuildCreatePanel>());
        _game.Game.Loop.Run(() => _game.App.Get<GuildsService>().JoinGuild("1")); // which has its words in every language
        ChangeGuild((guild, player) => guild[player.PlayerId].Rank = GuildMemberRank.VICE_LEADER);
        var words = (Guild.Description, Guild.Rules.Text);

        _game.Do(() => _game.App.Get<GuildRulesService>().Edit().Forget());
        _game.Answer("Confirm");
        _game.Do(looks.Edit);
        _game.Answer("Save", "OK");
        Assert.Equal((words, GuildsScenePanelTab.MEMBER), ((Guild.Description, Guild.Rules.Text), tabs.Current));

        _game.Do(looks.Edit);
        _game.Run(1);
        _game.Do(() => looks.Change(guild => guild with { Description = "We have lunch first." }));
        _game.LookElsewhere();
        Assert.Equal((GuildsScenePanelTab.CREATE, "We have lunch first."), (tabs.Current, looks.Draft.Description));
    }
}
