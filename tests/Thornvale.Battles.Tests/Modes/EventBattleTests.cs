using Thornvale.Battles.Modes;
using Thornvale.Battles.Modes.Event;
using Thornvale.Battles.Teams;
using Thornvale.Battles.Tests.Window;
using Thornvale.Battles.Window;
using Thornvale.Client.Services.Teams;

namespace Thornvale.Battles.Tests.Modes;

/// <summary>A battle of an event, against the real server.</summary>
public sealed class EventBattleTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public EventBattleTests() => _game.OpenLobby();
    public void Dispose() => _game.Dispose();

    EventBattleMode Mode => _game.App.Get<EventBattleMode>();
    Core.Model.State.Event Event => _game.App.Get<Gamestate>().EventsCollection.AllItems.Single(running => running.Data.Battles.Length > 0);

    void Reach(BattleStage stage)
    {
        _game.Until(() => Mode.Stage == stage && !_game.App.Get<NavigationManager>().InTransition, limit: 1200);
        _game.Run(.5);
    }

    [Fact]
    public void Who_may_fight_wins_stars_and_comes_back()
    {
        _game.OnServer(player =>
        {
            player.ChangeItem(s => s.EventsCollection, Event.Id).State.Status = EventState.EventCurrentState.STARTED;
            player.Tell<ReferralUpdateBroadcast>(player.PlayerId);
        });
        _game.Until(() => Event.State.Status == EventState.EventCurrentState.STARTED);
        var battle = _game.App.Get<GameConfig>().BattleActionsConfig.GetBattleActionConfig(Event.Data.Battles[0], Difficulty.NORMAL)!;
        var heroes = _game.App.Get<Gamestate>().HeroCollection.AllItems;
        heroes[0].Rarity = CreatureRarity.EPIC;
        _game.Do(() => _game.App.Get<ApplicationNavigation>().StartEventBattle(new() { BattleConfig = battle, EventId = Event.Data.EventId }));
        Reach(BattleStage.TEAM_SELECTION);
        Assert.All(heroes, hero => Assert.Equal(hero.Rarity <= CreatureRarity.RARE, Mode.Rules.Lists(hero)));
        Assert.False(Mode.CanStartBattle(new() { DragonId = 1, Heroes = [] }));
        Assert.Equal([Team.Nobody, .. heroes.Skip(1).Select(hero => hero.Id)], Mode.Run!.Team.Heroes);
        _game.Do(() => ((TeamPanel)_game.Panels.ActivePanel!).SwitchTeam(1));
        _game.Run(.1);
        Assert.Contains("Not allowed", _game.Texts());
        _game.Click("Fight");
        _game.Run(.5);
        Assert.Contains("Somebody in this team may not fight here.", _game.Texts());

        var teams = _game.App.Get<PlayerTeamsService>();
        _game.Do(() => ((TeamPanel)_game.Panels.ActivePanel!).SwitchTeam(2)); // never edited, but remembered
        int[] small = [.. heroes.Where(Mode.Rules.Lists).Select(hero => hero.Id).Take(5)];
        _game.Do(() => Mode.StartBattle(new() { Name = Mode.Run!.Team.Name, IndexPerType = 2, DragonId = Mode.Run.Team.DragonId, Heroes = small }).Forget());
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel { GameInput.Active: true });
        _game.Do(() => _game.Battle.FinishBattle(BattleStatus.LOSS));
        Reach(BattleStage.BATTLE_SUMMARY);
        Assert.Equal((BattleStatus.LOSS, 2), (Mode.Run!.Results!.Result, teams.GetLastUsedTeamIdForBattleType(BattleType.EVENT)));

        _game.App.Get<Gamestate>().GearCollection.Capacity = 0;
        _game.Do(() => Mode.EditTeam().Forget());
        Reach(BattleStage.TEAM_SELECTION);
        _game.Do(() => Mode.Retry().Forget());
        _game.Until(() => _game.Windows.TopModel is GenericContentWindow { Title: "teamselection.full_gear_collection_window.title" } && !_game.Windows.TransitionInProgress);
        _game.Do(_game.Windows.DefaultClose);
        _game.Until(() => _game.Windows.TopModel == null && !_game.Windows.TransitionInProgress);

        _game.OnServer(player =>
        {
            player.ChangeItem(s => s.EventsCollection, Event.Id).Data.EndTimestamp = 1;
            player.Tell<ReferralUpdateBroadcast>(player.PlayerId);
        });
        _game.Until(() => Event.Data.EndTimestamp == 1);
        _game.Do(() => Mode.Retry().Forget()); // the event is over, and so is the way into its battles
        _game.Until(() => _game.App.Get<NavigationManager>() is { CurrentElementName: ApplicationFeatures.LOBBY, InTransition: false });
    }
}
