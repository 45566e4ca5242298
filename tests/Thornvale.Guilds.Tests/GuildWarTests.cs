using Thornvale.Battles.Window;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Core.Rules.GuildWar;
using Thornvale.Guilds.War;
using Thornvale.Maps.Lobby;

namespace Thornvale.Guilds.Tests;

/// <summary>A leader takes her guild to war with the mouse, against the real server. Guilds that sign up at the same time would meet: such tests take turns.</summary>
[Collection("War")]
public sealed class GuildWarTests : IDisposable
{
    /// <summary>A war may wait for a computer that is so busy that it seems to sleep.</summary>
    const double Patience = 10_000;

    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    GuildWarService War => _game.App.Get<GuildWarService>();
    Gamestate State => _game.App.Get<Gamestate>();
    GuildWarsFeaturePanel Screen => _game.App.Get<GuildWarsFeature>().Current;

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
    public void A_leader_makes_a_squad_signs_up_attacks_and_sees_the_war_end()
    {
        FoundGuild();
        _game.EnterWar();

        _game.Answer("Rewards", "Show me");
        Assert.Equal(GuildWarsFeaturePanel.REWARDS, Screen);
        _game.Answer("Castle", "Rewards"); // they are introduced once
        Assert.Equal(GuildWarsFeaturePanel.REWARDS, Screen);

        _game.Answer("Members");
        _game.Click("Let rest");
        _game.Click("Sign up"); // before the server has heard that they are too few now
        _game.Run(2);
        Assert.Null(_game.Windows.TopModel);
        _game.Answer("Send out");

        var ways = _game.App.Get<GuildWarBottomBar>();
        Assert.True(ways.IsCalling(GuildWarsFeaturePanel.CASTLE)); // she has no squad yet
        _game.Answer("Castle", "New squad (0/3)");
        _game.Do(() => _game.App.Get<GuildWarAddTeamPanel>().Rename().Forget());
        _game.Do(() => ((InputFieldWindow)_game.Windows.TopModel!).InputString = "Odd Socks");
        _game.Answer("Confirm", "Choose heroes");
        ChooseHeroes();
        var own = Assert.Single(War.GetTeamIdsForUser(State.HeroId));
        Assert.Equal("Odd Socks", War.GetTeamData(own)!.Name);
        Assert.False(ways.IsCalling(GuildWarsFeaturePanel.CASTLE));
        _game.Answer("Squad 2");
        Assert.Contains("Choose heroes", _game.Texts()); // that place is still free
        _game.Answer("War");
        ClickField(new(WarMap.Gate, false));
        _game.Answer("Room for squad 1", "Place");
        Assert.Equal([own], War.GetTeamIdsForField(new(WarMap.Gate, false)));
        _game.Answer("Lock", "Take off");
        _game.Do(() => ((RemoveTeamWindow)_game.Windows.TopModel!).ConfirmAction(ConfirmWindow2.ActionType.OPTION_2));
        _game.Until(() => _game.Texts().Contains("Take it off?"));
        Assert.False(((RemoveTeamWindow)_game.Windows.TopModel!).Squad.IsLocked);
        _game.Answer("Cancel", "Fill the field", "Back", "Sign up");
        Assert.Equal(WarPhase.POST_SIGN_UP, War.CurrentPhase);

        _game.Until(() => War is { CurrentPhase: WarPhase.WAR, HasWarData: true }, limit: Patience);
        foreach (var war in _game.Server.Get<Server.Players.SharedStore>().All<Server.War.WarRecord>()) war.Plans.Clear(); // nobody else fights for the same squads
        _game.Run(5); // the phase is announced
        ClickField(new("Campfire", true));
        Assert.Equal(GuildWarsFeaturePanel.WAR, Screen); // no way leads there yet
        ClickField(new(WarMap.Gate, true));
        Assert.Contains(_game.Texts(), text => text.EndsWith("left, then +90 points", StringComparison.Ordinal));
        _game.Click("Fight");
        _game.Click("Back"); // too late: the squad waits for her
        _game.Until(() => _game.Texts().Contains("Change leader"), limit: 1200);
        _game.Answer("Change leader");
        ChooseHeroes();
        _game.Click("Fight");
        _game.Click("Change leader");
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel { GameInput.Active: true }, limit: 1200);
        var battle = (GenericBattlefieldPanel)_game.Panels.ActivePanel!;
        _game.Do(() =>
        {
            foreach (var enemy in battle.Battlefield.EnemyTeam.AllCreatures()) enemy.Health = 1;
            battle.ToggleAutoPlay(true);
        });
        _game.Until(() => _game.Panels.ActivePanel != battle, limit: 1200);
        _game.Answer("Onward");
        _game.Until(() => Screen == GuildWarsFeaturePanel.SELECT_FIGHT && _game.Texts().Contains("Beaten"), limit: 600);
        Assert.Contains("12/16", _game.Texts());

        _game.Answer("War");
        _game.Until(() => _game.Texts().Any(text => text.Contains(" has beaten ", StringComparison.Ordinal))); // the map tells it, too
        _game.Game.Loop.Run(() => _game.Server.Get<Server.Players.Transactions>().Share(what =>
        {
            var (fields, wars) = (_game.Server.Get<Server.War.WarFields>(), _game.Server.Get<Server.War.WarStore>());
            var war = wars.Find(War.CurrentWarId)!;
            var own = war.SideOf(State.ClanId)!;
            fields.Take(what, war, own, Server.War.WarRecord.FieldId(war.Against(own), WarMap.Gate));
            wars.Save(what, war);
        }));
        _game.Until(() => _game.App.Get<GuildWarFieldsService>().IsFieldOwned(new(WarMap.Gate, true)));
        ClickField(new("Campfire", true));
        Assert.Contains(_game.Texts(), text => text.StartsWith("The way there opens in ", StringComparison.Ordinal)); // the gate is theirs only since now
        _game.Do(() => _game.Game.Input.Click(_game.Shown<ChatMiniBarPresenter>().First().Object));
        _game.Until(() => _game.Texts().Contains("Both guilds") && _game.Texts().Any(text => text.StartsWith("has beaten ", StringComparison.Ordinal)));
        _game.Run(2);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoToFeature(ApplicationFeatures.GUILD_WAR).Forget());
        _game.Until(() => War.CurrentPhase == WarPhase.FINISHED, limit: Patience);
        _game.Answer("Who has fought");
        var members = Assert.IsType<GuildWarUsersSummaryWindow>(_game.Windows.TopModel).MembersInfo;
        Assert.Equal((5, members.Min(member => member.AttacksLeft)), (members.Count, members[^1].AttacksLeft)); // those who could still have attacked stand first
        _game.Do(_game.Windows.DefaultClose);
        _game.Answer("Continue");
        Assert.DoesNotContain("Continue", _game.Texts());
        _game.Answer("Rewards", "Back"); // she is there already
        Assert.Equal(GuildWarsFeaturePanel.WAR, Screen);
        Assert.False(State.NotificationCollection.Has<GuildWarFinishedDetails>());
        _game.Reopen();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoToFeature(ApplicationFeatures.GUILD_WAR).Forget());
        var map = _game.App.Get<GuildWarMapPanel>();
        _game.Until(() => map.LastWar is { GuildsResults.Count: 2 });

        var first = map.LastWar;
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoToFeature(ApplicationFeatures.LOBBY).Forget());
        _game.Until(() => War.CurrentPhase == WarPhase.PRE_SIGN_UP, limit: Patience);
        Succeed(() => War.RegisterToWar());
        _game.Until(() => War.CurrentPhase == WarPhase.FINISHED, limit: Patience);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoToFeature(ApplicationFeatures.GUILD_WAR).Forget());
        _game.Until(() => map.LastWar is { } second && second != first);
        _game.Until(() => _game.Texts().Contains("Continue"));
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoToFeature(ApplicationFeatures.LOBBY).Forget());
        _game.Run(2);
        Assert.DoesNotContain("Continue", _game.Texts()); // the result belongs to the war
    }

    void ChooseHeroes()
    {
        foreach (var card in _game.Shown<GridCollectionHeroCard>().Take(4).ToArray()) _game.Do(() => _game.Game.Input.Click(card.Object));
        _game.Answer("Ready");
    }

    int AskForScore()
    {
        var score = 0;
        _game.Game.Loop.Run(async () => score = (await _game.App.Get<GuildWarRankingService>().GetPlayerGuildRank())!.Score);
        return score;
    }

    void ClickField(FieldIdType field)
    {
        _game.Do(() => _game.Game.Input.Click(_game.Shown<GuildWarMapTile>().First(tile => tile.Field == field).Object.Children[0]));
        _game.Run(2);
    }

    [Fact]
    public void Members_open_their_chests_and_read_how_the_war_went()
    {
        FoundGuild();
        Succeed(() => War.RegisterToWar());
        _game.Until(() => War.CurrentPhase == WarPhase.PLANNING, limit: Patience);
        _game.Game.Loop.Run(_game.Server.GoToTomorrow); // as after a night in which the computer has slept, too: the war waits
        _game.Game.Loop.Run(async () => await War.AutofillWarField(new("Gate", false), CreatureRarity.LEGENDARY));
        _game.Until(() => War is { CurrentPhase: WarPhase.WAR, HasWarData: true }, limit: Patience);
        _game.Reopen();
        var score = AskForScore();
        var lobby = _game.App.Get<LobbyHexMap>();
        var way = lobby.FindTile("OPEN_GUILD")!;
        _game.Until(() => lobby.GetButtonState(way).Notification); // her heroes have yet to attack
        _game.EnterWar();
        _game.Answer("Members");
        Assert.NotEmpty(_game.Shown<WarMemberRow>()); // everybody is known by now
        _game.Do(() => _game.App.Get<WarMemberWindows>().Open(War.GetMembers().First(member => member.UserId != State.HeroId).UserId).Forget());
        _game.Run(1);
        Assert.All(Assert.IsType<GuildWarMemberDetailsWindow>(_game.Windows.TopModel).Squads, squad => Assert.NotEqual("Somebody", squad.Squad!.Owner.Username));
        _game.Do(_game.Windows.DefaultClose);
        _game.Do(() => _game.App.Get<GuildWarsFeature>().Open(GuildWarsFeaturePanel.REWARDS).Forget());
        var chests = _game.App.Get<GuildWarRewardsPanel>();
        _game.Until(() => chests is { IsCurrentWar: true, RewardItems.Count: 5 });
        var record = _game.Server.Get<Server.Players.SharedStore>().All<Server.War.WarRecord>().Single(war => war.Id == War.CurrentWarId);
        record.PointsOf(record.SideOf(State.Commander.ClanId)!).GuildPoints += 10_000;
        _game.Until(() => State.Wars.WarsHistory.Count == 1, limit: Patience);
        var war = State.Wars.WarsHistory[0].LocationId;
        _game.Until(() => chests.RewardItems is [{ CanUserOpen: true }, ..]); // the player looks on
        Assert.Equal((war, 5, true), (chests.WarId, chests.RewardItems.Count, War.HasReward));
        _game.Do(() => chests.Open(chests.RewardItems[1]).Forget());
        _game.Answer("Open");
        _game.Until(() => _game.Windows.TopModel is ClaimChestRewardWindow);
        _game.Run(5);
        _game.Answer("Take it all");
        _game.Until(() => chests.RewardItems[1].IsOpen);
        Assert.Contains(State.SpecialItems.ProfileAvatars.AllItems, portrait => portrait.AvatarName == "war-recruit_avatar"); // only victories bring it
        Assert.InRange(AskForScore(), score + 1, int.MaxValue); // so chests are shown as its new league fills them
        Assert.False(War.HasReward);
        Assert.All(chests.RewardItems, chest => Assert.False(chest.CanUserOpen));

        _game.Click("Past wars");
        _game.Until(() => _game.App.Get<GuildWarHistoryPanel>().Members.Count == 5);
        _game.Run(1);
        Assert.Equal(5, _game.App.Get<GuildWarHistoryPanel>().Members.DistinctBy(member => member.UserId).Count());
        _game.Click("Ranking");
        _game.Until(() => _game.App.Get<GuildWarRankingPanel>().GuildRanks is { Count: > 1 });
        Assert.NotNull(_game.App.Get<GuildWarRankingPanel>().PlayerGuild);
        _game.Do(() => _game.App.Get<ChestsInfo>().Open(ChestsInfoWindow.Tab.GUILD).Forget());
        _game.Until(() => _game.Windows.TopModel is ChestsInfoWindow { Chests.Count: 2 });
    }
}
