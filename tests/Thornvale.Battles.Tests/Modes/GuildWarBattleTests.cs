using Thornvale.Battles.Modes;
using Thornvale.Battles.Modes.GuildWar;
using Thornvale.Battles.Outcome;
using Thornvale.Battles.Summary;
using Thornvale.Battles.Teams;
using Thornvale.Battles.Tests.Window;
using Thornvale.Battles.Window;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Teams;
using Thornvale.Core.Rules.GuildWar;

namespace Thornvale.Battles.Tests.Modes;

/// <summary>A leader takes her guild to war and attacks the gate, against the real server.</summary>
public sealed class GuildWarBattleTests : IDisposable
{
    /// <summary>A war may wait for a computer that is so busy that it seems to sleep.</summary>
    const double Patience = 10_000;

    readonly RunningGame _game = new(online: true);

    public GuildWarBattleTests() => _game.OpenLobby();
    public void Dispose() => _game.Dispose();

    GuildWarBattleMode Mode => _game.App.Get<GuildWarBattleMode>();
    GuildWarService War => _game.App.Get<GuildWarService>();
    Gamestate State => _game.App.Get<Gamestate>();

    void Succeed(Func<Task<Result>> request) => _game.Game.Loop.Run(async () => Assert.Null((await request()).Error));

    void Reach(BattleStage stage)
    {
        _game.Until(() => Mode.Stage == stage && !_game.App.Get<NavigationManager>().InTransition, limit: 1200);
        _game.Run(.5);
    }

    [Fact]
    public void A_player_tries_his_own_squad_with_a_trap_and_machines()
    {
        var (mode, heroes) = (_game.App.Get<GuildWarTestBattleMode>(), State.HeroCollection.Keys);
        var squad = new TeamData { TrapId = "swamp", Heroes = [.. heroes.Select(id => GuildWarHero.FromCreature(State.HeroCollection.GetItem(id)!))] };
        Open();
        _game.Do(() => ((TeamPanel)_game.Panels.ActivePanel!).SwitchTeam(1));
        Edit<HeroesEditPanel>(() => mode.EditHeroes(), editor => editor.Team.HeroChosen(heroes[0]));
        Edit<BoostersEditPanel>(() => mode.EditBoosters(), editor =>
        {
            for (var tap = 0; tap < 3; tap++) editor.Choose(editor.Boosters.First(machine => machine.Name == "catapult"));
        });
        _game.Do(mode.GoBack);
        _game.Run(1);
        Open(); // he has made the squad better, and tries again with the same team
        var team = mode.Run!.Team;
        Assert.Equal((1, heroes[0]), (team.IndexPerType, team.Heroes[0]));
        Assert.Equal(["catapult", "catapult", "", ""], team.Boosters);
        _game.Click("Fight");
        _game.Until(() => _game.Windows.TopModel is GuildWarTestBattleTrapsWindow { Chosen: "swamp" });
        _game.Do(() => ((GuildWarTestBattleTrapsWindow)_game.Windows.TopModel!).StartFight().Forget());
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel { GameInput.Active: true }, limit: 120);
        Assert.Equal(2, Assert.Single(_game.Battle.Battlefield.HeroTeam.Boosters).Charges);
        Assert.Equal(-heroes[0], _game.Battle.Battlefield.EnemyTeam.AllCreatures().First().Id);
        _game.Do(() => _game.Battle.FinishBattle(BattleStatus.LOSS));
        _game.Until(() => _game.Panels.ActivePanel is DuelSummaryPanel, limit: 600);

        void Open()
        {
            _game.Do(() => _game.App.Get<ApplicationNavigation>().StartGuildWarTestBattle(squad, default));
            Show<TeamPanel>();
        }

        void Edit<T>(Func<Task> open, Action<T> change) where T : TeamEditPanel
        {
            _game.Do(() => open().Forget());
            var editor = Show<T>();
            _game.Do(() => change(editor));
            _game.Click("Ready");
            Show<TeamPanel>();
        }

        T Show<T>()
        {
            _game.Until(() => _game.Panels.ActivePanel is T && !_game.App.Get<NavigationManager>().InTransition);
            _game.Run(.5);
            return (T)_game.Panels.ActivePanel!;
        }
    }

    [Fact]
    public void A_leader_goes_to_war_beats_a_squad_and_sees_the_map_change()
    {
        var (guilds, guild, fields) = (_game.App.Get<GuildsService>(), _game.App.Get<GuildDetails>(), _game.App.Get<GuildWarFieldsService>());
        _game.OnServer(player =>
        {
            player.Change(s => s.GameItems).Add("coin", 100_000);
            foreach (var hero in player.Config.CreaturesConfig.Creatures.Where(hero => hero.LeaderSkillConfigId.Length > 0 && hero.Rarity <= CreatureRarity.EPIC).Take(8))
                _game.Server.Get<Server.Players.HeroRecords>().Add(player, hero.CreatureConfigId);
        });
        Succeed(async () => await guilds.CreateGuild(new() { Name = "Owls and Co", Banner = "slavic_banner", CountryCode = "ENGLISH", Type = GuildType.InviteOnly }));
        foreach (var applicant in guild.InternalDetails.PendingRequestsIds) Succeed(() => guilds.ResponseJoinRequest(applicant, accept: true));
        Succeed(guilds.GetGuild);
        _game.Until(() => War.CurrentPhase == WarPhase.PRE_SIGN_UP);
        Assert.True(War.CanSignUpForWar());

        var heroes = State.HeroCollection.Keys;
        Succeed(() => War.SetTeam(heroes[..4], State.DragonCollection.Keys[0], War.GetNextFreeIndex(State.HeroId), "", "First Watch", 0, 0));
        var own = Assert.Single(War.GetTeamIdsForUser(State.HeroId));
        Succeed(() => War.PlaceTeamOnField(own, new(WarMap.Gate, false)));
        Succeed(() => War.RegisterToWar());
        Assert.Equal(WarPhase.POST_SIGN_UP, War.CurrentPhase); // the push was here before the reply
        _game.Until(() => War.CurrentPhase == WarPhase.PLANNING, limit: Patience);
        foreach (var field in War.GetFieldIdsForActivePhase().Where(field => War.GetTeamIdsForField(field).Count < fields.GetMaxFieldTeams(field)).ToArray())
            _game.Game.Loop.Run(async () => await War.AutofillWarField(field, CreatureRarity.LEGENDARY));
        _game.Until(() => War is { CurrentPhase: WarPhase.WAR, HasWarData: true }, limit: Patience);

        var gate = new FieldIdType(WarMap.Gate, true);
        Assert.True(War.PathExists(gate));
        Assert.False(War.PathExists(new("Campfire", true)));
        var target = War.GetTeamIdsForField(gate).First(squad => War.GetTeamState(squad) is { IsDefeated: false, InBattle: false, IsEnemyTeamPreparing: false });
        Succeed(() => War.StartPrepareToBattle(target));
        Assert.True(War.GetTeamState(target)!.IsEnemyTeamPreparing);

        var teams = _game.App.Get<PlayerTeamsService>();
        var team = teams.GetTeamByIndex(BattleType.GUILD_WAR, 0).Clone();
        heroes[^4..].CopyTo(team.Heroes, 0);
        team.Boosters[0] = "catapult"; // lent to practise with, so it stays at home
        Succeed(() => teams.SaveTeam(team));
        var points = _game.App.Get<GuildWarPointsService>().GetGuildPoints(GuildSource.PLAYER);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().StartGuildWarBattle(new() { TeamId = target }));
        Reach(BattleStage.TEAM_SELECTION);
        var used = _game.App.Get<GuildWarState>().HeroesUsed;
        foreach (var (tired, places) in new[] { (14, 2), (0, 4) })
        {
            used[State.HeroId] = new() { Used = [.. Enumerable.Range(1_000, tired)] };
            Assert.Equal((places, places == 4), (Mode.Rules.Places, Mode.CanStartBattle(Mode.Run!.Team)));
        }
        Reserve(-10100);
        _game.Click("Fight");
        _game.Until(() => _game.Texts().Contains("Somebody else was quicker."));
        _game.Until(() => _game.App.Get<NavigationManager>() is { InTransition: false, CurrentElementName: ApplicationFeatures.LOBBY }); // from where she has come
        Reserve(State.HeroId);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().StartGuildWarBattle(new() { TeamId = target }));
        Reach(BattleStage.TEAM_SELECTION);
        ChangeWar(war =>
        {
            foreach (var other in war.Standing(war.Squads.GetItem(target)!.UniqueFieldId).Where(other => other != target).ToArray()) war.Squads.GetItem(other)!.IsDefeated = true;
        });
        _game.Click("Fight");
        _game.Game.Input.Click(_game.Shown<TeamHeroSlot>().First().Object);
        Assert.Equal(BattleStage.TEAM_SELECTION, Mode.Stage); // too late to change the team
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel { GameInput.Active: true });
        var ends = _game.Battle.Rules.TimeLimit.EndBattleTimestamp;
        ChangeWar(war => war.Postpone(600)); // it has waited, and her battle with it
        Succeed(guilds.GetGuild);
        Assert.Equal(ends + 600, _game.Battle.Rules.TimeLimit.EndBattleTimestamp);
        _game.Do(() =>
        {
            foreach (var enemy in _game.Battle.Battlefield.EnemyTeam.AllCreatures()) enemy.Health = 1;
            _game.Battle.ToggleAutoPlay(true);
        });
        _game.Until(() => _game.Panels.ActivePanel is BattleResultPanel, limit: 1200);
        Assert.True(War.GetTeamState(target)!.IsDefeated || War.GetTeamState(target)!.UniqueFieldId == "");
        Assert.True(_game.App.Get<GuildWarPointsService>().GetGuildPoints(GuildSource.PLAYER) >= points + 20);
        Assert.Equal(4, War.GetHeroesUsedForAttack().Count);
        _game.Run(4);
        Reach(BattleStage.BATTLE_SUMMARY);
        Assert.Equal(2, Assert.IsType<DuelSummaryPanel>(_game.Panels.ActivePanel).WarPoints.Length);
        Assert.Contains("Your guild has taken the field: +90 points", _game.Texts());

        // All her teams have fought. Who is left needs their places.
        for (var index = 1; index < teams.GetTeamsCount(BattleType.GUILD_WAR); index++)
        {
            var other = teams.GetTeamByIndex(BattleType.GUILD_WAR, index).Clone();
            team.Heroes.CopyTo(other.Heroes, 0);
            Succeed(() => teams.SaveTeam(other));
        }
        var next = War.GetTeamIdsForField(new("TowerLeft", true)).Concat(War.GetTeamIdsForField(new("TowerRight", true))).First(War.CanAttackTeam);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().StartGuildWarBattle(new() { TeamId = next }));
        Reach(BattleStage.TEAM_SELECTION);
        Assert.True(Mode.Run!.Team.IsEmpty());

        // One of them has somebody new, who goes alone and leads.
        var fresh = heroes.Except(War.GetHeroesUsedForAttack()).First(hero => State.HeroCollection.GetItem(hero)!.Rarity <= CreatureRarity.EPIC);
        team.Heroes[3] = fresh;
        Succeed(() => teams.SaveTeam(team));
        _game.Do(() => _game.App.Get<ApplicationNavigation>().StartGuildWarBattle(new() { TeamId = next }));
        Reach(BattleStage.TEAM_SELECTION);
        Assert.Equal([Team.Nobody, Team.Nobody, Team.Nobody, fresh], Mode.Run!.Team.Heroes);
        Assert.Equal((fresh, State.HeroCollection.GetItem(fresh)!.Power), (Mode.Run.Team.GetLeaderHero(), Mode.Run.Team.Power));
        Assert.Equal("", Mode.Run.Team.Boosters[0]);
        Assert.Equal(team.Heroes, teams.GetTeamByIndex(BattleType.GUILD_WAR, 0).Heroes); // the others only stay at home this time

        _game.Until(() => War.CurrentPhase == WarPhase.FINISHED, limit: Patience);
        _game.Do(() => Mode.StartBattle(team).Forget()); // her choice is open still
        _game.Until(() => _game.Texts().Contains("The war is over. Everybody goes home."));
        _game.Until(() => State.Wars.WarsHistory.Count == 1, limit: 30);
        _game.Game.Loop.Run(async () => Assert.NotNull((await War.GetWarResult(State.Wars.WarsHistory[0].LocationId, isLatest: true)).Data!.PlayerResults));
    }

    /// <summary>Whoever else prepares for the squad keeps the player from it.</summary>
    void Reserve(int attacker) => ChangeWar(war =>
    {
        foreach (var attack in war.Attacks.Values) attack.Attacker = attacker;
    });

    void ChangeWar(Action<Server.War.WarRecord> change) => _game.Game.Loop.Run(() => _game.Server.Get<Server.Players.Transactions>().Share(what =>
    {
        var war = _game.Server.Get<Server.Players.SharedStore>().All<Server.War.WarRecord>().Single();
        change(war);
        _game.Server.Get<Server.War.WarStore>().Save(what, war);
    }));
}
