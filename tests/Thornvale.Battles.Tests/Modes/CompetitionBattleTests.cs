using Thornvale.Battles.Modes;
using Thornvale.Battles.Modes.Competition;
using Thornvale.Battles.Summary;
using Thornvale.Battles.Teams;
using Thornvale.Battles.Tests.Window;
using Thornvale.Battles.Window;
using Thornvale.Client.Contracts.Battles;
using Thornvale.Combat.Rules;

namespace Thornvale.Battles.Tests.Modes;

/// <summary>A player tries for the most damage, against the real server.</summary>
public sealed class CompetitionBattleTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public CompetitionBattleTests() => _game.OpenLobby();
    public void Dispose() => _game.Dispose();

    CompetitionBattleMode Mode => _game.App.Get<CompetitionBattleMode>();
    NavigationManager Navigation => _game.App.Get<NavigationManager>();

    void Open(string competition) =>
        _game.Do(() => _game.App.Get<ApplicationNavigation>()
            .GoToFeature(ApplicationFeatures.COMPETITION_BATTLE, new CompetitionBattleParameters { BattleConfigId = competition }).Forget());

    void Reach(BattleStage stage)
    {
        _game.Until(() => Mode.Stage == stage && !Navigation.InTransition, limit: 1200);
        _game.Run(.5);
    }

    [Fact]
    public void The_damage_of_some_heroes_counts_whatever_the_end()
    {
        Open("great_threshing");
        Reach(BattleStage.TEAM_SELECTION);
        _game.Click("Fight");
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel { GameInput.Active: true });
        var (battle, energy) = (_game.Battle, _game.App.Get<Gamestate>().GameItems.GetAmount("default_energy"));
        Assert.Equal(40, battle.Battlefield.GetTurnLimit());
        _game.Do(() =>
        {
            // By chance, those who count might fall or hit nothing but shields before the end, so one of them strikes at once.
            var barley = battle.Battlefield.HeroTeam.AllCreatures().Single(hero => hero.Creature.CreatureConfigId == "barley");
            var giant = battle.Battlefield.EnemyTeam.AllCreatures().Single(enemy => enemy.Creature.CreatureConfigId == "mill-giant");
            DamageSystem.DealDamage(giant, 100, new(barley.Id, Combat.Engine.HealthChangeType.SKILL_ATTACK), new());
            battle.ToggleAutoPlay(true);
        });
        Reach(BattleStage.BATTLE_SUMMARY);
        var results = ((BattleSummaryPanel)_game.Panels.ActivePanel!).Results;
        var heroes = _game.App.Get<Gamestate>().HeroCollection;
        Assert.Equal(results.EventDamage,
            results.HeroTeamFightData.Where(hero => heroes.GetItem(hero.HeroId)?.CreatureConfigId is "barley" or "hagar").Sum(hero => hero.DealtDamage));
        Assert.InRange(results.EventDamage!.Value, 1, long.MaxValue);
        Assert.Contains(results.HeroTeamFightData, helper => helper.HeroId == Combat.Engine.TeamCommander.PLAYER_COMMANDER_ID); // the heroes' bars tell what each has done of all
        Assert.All(Mode.Run!.Team.GetNonEmptyHeroesIds(), hero => Assert.InRange(heroes.GetItem(hero)!.LastUsed, 1, int.MaxValue));
        Assert.Equal(2, results.Prizes.Count);
        Assert.Equal(energy, _game.App.Get<Gamestate>().GameItems.GetAmount("default_energy"));

        _game.Click("Again");
        Reach(BattleStage.TEAM_SELECTION);
        _game.Click("Fight");
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel { GameInput.Active: true });
        _game.Do(() => _game.Battle.FinishBattle(BattleStatus.LOSS));
        Reach(BattleStage.BATTLE_SUMMARY);
        Assert.Empty(Mode.Run!.Results!.Prizes); // once a day
        _game.Click("Onward");
        _game.Until(() => Navigation is { CurrentElementName: ApplicationFeatures.EVENTS, InTransition: false });
    }

    [Fact]
    public void Those_who_count_are_chosen_and_the_player_reads_when_nobody_does()
    {
        var state = _game.App.Get<Gamestate>();
        int[] others = [.. state.HeroCollection.AllItemsEnumerable.Where(hero => hero.CreatureConfigId is not ("barley" or "hagar")).Select(hero => hero.Id)];
        _game.Do(() => state.Teams.SetTeams([new() { Name = Team.NameFor(BattleType.HEX_MAP), DragonId = 1, Heroes = others }]));
        Open("great_threshing");
        Reach(BattleStage.TEAM_SELECTION);
        Assert.Contains(state.HeroCollection.GetCreaturesByConfigId("barley").Single().Id, Mode.Run!.Team.Heroes);
        Assert.DoesNotContain(_game.Texts(), text => text.StartsWith("Nobody in your team counts"));
        _game.Do(() => ((TeamPanel)_game.Panels.ActivePanel!).SwitchTeam(0));
        _game.Run(.1);
        Assert.Contains(_game.Texts(), text => text.StartsWith("Nobody in your team counts"));
    }

    [Fact]
    public void A_link_to_a_competition_that_is_over_leads_home()
    {
        Open("last_years_threshing");
        _game.Until(() => Navigation is { CurrentElementName: ApplicationFeatures.COMPETITION_BATTLE });
        _game.Until(() => Navigation is { CurrentElementName: ApplicationFeatures.LOBBY, InTransition: false });
    }
}
