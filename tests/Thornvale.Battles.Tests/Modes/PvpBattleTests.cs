using Thornvale.Battles.Modes;
using Thornvale.Battles.Modes.Arena;
using Thornvale.Battles.Outcome;
using Thornvale.Battles.Summary;
using Thornvale.Battles.Tests.Window;
using Thornvale.Battles.Window;
using Thornvale.Client.Services.Arena;
using Thornvale.Client.Services.Teams;

namespace Thornvale.Battles.Tests.Modes;

/// <summary>A player enters the arena and attacks one of his opponents, against the real server.</summary>
public sealed class PvpBattleTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public PvpBattleTests() => _game.OpenLobby();
    public void Dispose() => _game.Dispose();

    PvpBattleMode Mode => _game.App.Get<PvpBattleMode>();
    IPvpArena Arena => _game.App.Get<PvpArena>().Current;
    int Tickets => _game.App.Get<Gamestate>().GameItems.GetAmount("pvp_ticket");

    void Reach(BattleStage stage)
    {
        _game.Until(() => Mode.Stage == stage && !_game.App.Get<NavigationManager>().InTransition, limit: 1200);
        _game.Run(.5);
    }

    void Fight(BattleStatus result, bool isFirst = false)
    {
        var opponent = Arena.Opponents.Values.Last(other => !other.IsDefeated);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().StartPvpBattle(new() { Enemy = opponent, OnboardingTeamSelection = isFirst }));
        Reach(BattleStage.TEAM_SELECTION);
        Assert.Contains(opponent.ProfileInfo.Username, _game.Texts());
        _game.Click("Fight");
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel { GameInput.Active: true });
        if (result == BattleStatus.WON)
            _game.Do(() =>
            {
                foreach (var enemy in _game.Battle.Battlefield.EnemyTeam.AllCreatures()) enemy.Health = 1;
            });
        if (result == BattleStatus.WON) _game.Do(() => _game.Battle.ToggleAutoPlay(true));
        else _game.Do(() => _game.Battle.FinishBattle(BattleStatus.LOSS));
        _game.Until(() => _game.Panels.ActivePanel is PvpBattleResultPanel, limit: 1200);
        _game.Run(4);
    }

    [Fact]
    public void Points_grow_with_a_victory_and_shrink_with_a_defeat()
    {
        _game.Game.Loop.Run(() => Arena.SignUp());
        Assert.Equal(8, Arena.Opponents.Count);
        var (points, tickets) = (Arena.CurrentRankingPoints, Tickets);
        Fight(BattleStatus.WON, isFirst: true);
        var gain = ((PvpBattleResultPanel)_game.Panels.ActivePanel!).ArenaPointsChange;
        Assert.InRange(gain, 4, 20);
        Assert.Contains($"+{gain}", _game.Texts());
        Assert.Equal((points + gain, tickets - 1, 1), (Arena.CurrentRankingPoints, Tickets, Arena.WinStreakLevel));
        _game.Click("Onward");
        Reach(BattleStage.BATTLE_SUMMARY);
        Assert.Equal(2, ((DuelSummaryPanel)_game.Panels.ActivePanel!).Sides.Length);
        _game.Click("Onward");
        _game.Until(() => _game.App.Get<NavigationManager>() is { CurrentElementName: ApplicationFeatures.LOBBY, InTransition: false });

        Fight(BattleStatus.LOSS);
        Assert.Equal(0, Arena.WinStreakLevel);
        Assert.True(Arena.CurrentRankingPoints < points + gain);
        Assert.Contains("Defeat", _game.Texts());
    }

    [Fact]
    public void A_player_tries_his_own_defence_as_often_as_he_likes()
    {
        _game.Game.Loop.Run(() => Arena.SignUp());
        var (mode, tickets) = (_game.App.Get<TestDefenceMode>(), Tickets);
        var defence = _game.App.Get<PlayerTeamsService>().GetTeam(BattleType.PVP_DEFENSE);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().StartArenaTestBattleMode(new() { Enemy = defence }));
        _game.Until(() => mode.Stage == BattleStage.TEAM_SELECTION && !_game.App.Get<NavigationManager>().InTransition);
        _game.Run(.5);
        _game.Click("Fight");
        for (var time = 0; time < 2; time++)
        {
            _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel { GameInput.Active: true });
            // tempers will flare
            Assert.All(_game.Battle.Battlefield.EnemyTeam.AllCreatures(),
                hero => Assert.Contains(hero.PassiveEffects.SelectMany(effect => effect.Triggers), trigger => trigger is Combat.Engine.IRageTrigger));
            _game.Do(() => _game.Battle.FinishBattle(BattleStatus.LOSS));
            _game.Until(() => _game.Panels.ActivePanel is DuelSummaryPanel && !_game.App.Get<NavigationManager>().InTransition, limit: 600);
            _game.Run(.5);
            if (time == 0) _game.Click("Again");
        }
        Assert.Equal(tickets, Tickets);
    }
}
