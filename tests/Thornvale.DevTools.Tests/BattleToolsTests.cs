using Thornvale.Battles.Modes.Hex;
using Thornvale.Battles.Outcome;
using Thornvale.Battles.Window;
using Thornvale.Combat.Engine;

namespace Thornvale.DevTools.Tests;

/// <summary>A developer fights the first battle of the campaign against the real server.</summary>
public sealed class BattleToolsTests : IDisposable
{
    readonly RunningGame _game = new(online: true, developer: new(true));
    readonly GenericBattlefieldPanel _battle;

    public BattleToolsTests()
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().StartCampaignBattle(new()
        {
            HexMapId = "silverhorn", HexTileName = "silverhorn_1", MapDifficulty = Difficulty.NORMAL, FirstGame = true, Stars = -1,
        }));
        _game.Until(() => _game.App.Get<CampaignBattleMode>().Stage == Battles.Modes.BattleStage.TEAM_SELECTION && !_game.App.Get<NavigationManager>().InTransition);
        _game.Run(.5);
        _game.Click("Fight");
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel { GameInput.Active: true });
        _battle = (GenericBattlefieldPanel)_game.Panels.ActivePanel!;
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_server_believes_a_victory_by_a_button()
    {
        var beaten = _battle.Battlefield.EnemyTeam.Waves.Sum(wave => wave.Count);
        _game.Click("Cheats");
        _game.Run(.5);
        _game.Click("Mirror wave");
        _game.Until(() => _battle.Battlefield.EnemyTeam.CurrentWave == 1 && _battle.GameInput.Active);
        var copies = _battle.Battlefield.EnemyTeam.AllCreatures();
        Assert.Equal(_battle.Battlefield.HeroTeam.AllCreatures().Select(hero => hero.Creature.CreatureConfigId), copies.Select(copy => copy.Creature.CreatureConfigId));
        Assert.Equal(copies.Select((_, index) => -beaten - 1 - index), copies.Select(copy => copy.Id));

        _game.Click("Win");
        _game.Until(() => _game.Panels.ActivePanel is BattleResultPanel);
        Assert.Equal(BattleStatus.WON, _game.App.Get<CampaignBattleMode>().Run!.Results!.Result);
        _game.Run(1);
        Assert.DoesNotContain("Cheats", _game.Texts());
    }

    [Fact]
    public void A_developer_changes_a_battle_and_reads_along()
    {
        var (enemy, board) = (_battle.Battlefield.EnemyTeam.AllCreatures()[0], _battle.Battlefield.GameBoard);
        _game.Click("Cheats");
        _game.Run(.5);
        var (name, health) = (_game.Texts().First(text => text.EndsWith($" ({enemy.Id})", StringComparison.Ordinal)), enemy.Health);
        _game.Click(name);
        _game.Run(.5);
        Set("Health", "5");
        Set("Attack", "77");
        Set("Turns", "3");
        Assert.Equal((5, 77, 1), (enemy.Health, enemy.GetExtraPriority(), enemy.TimedEffects.Count));

        _game.Click("No match");
        Assert.False(_battle.Battlefield.AutoSwapRules.HasMatchingSwap());
        _game.Do(() => _game.Shown<DebugTileButton>().First().Object.Get<Button>()!.Click()); // the upper left cell
        _game.Do(() => _game.Shown<DebugTileButton>().Last().Object.Get<Button>()!.Click()); // the strongest purple gem
        Assert.Equal(3, Assert.IsType<BattleComboTile>(board.TileGrid.GetTile(0, GameBoard.GRID_HEIGHT - 1)).Power);

        _game.Click("Close");
        _game.Click("Log");
        _game.Run(.5);
        string[] texts = _game.Texts();
        Assert.Contains("[BATTLE START]", texts);
        Assert.Contains($"[DEBUG REFRESH ACTION]\n    HEALTH_CHANGE [0] {name} from (-9000)\n        TYPE: DEBUG\n        CHANGE: {5 - health}", texts);

        void Set(string name, string value)
        {
            var field = _game.Shown<DebugField>().Single(field => field.Label == name);
            field.Value = value;
            _game.Game.Input.Click(field.Object.Find("button")!);
        }
    }

    [Fact]
    public void Everybody_tells_whom_he_would_attack()
    {
        _game.Click("Scores");
        _game.Run(1);
        _game.Click("Tiles"); // of the first enemy
        _game.Run(1);
        Assert.Equal(_battle.Battlefield.EnemyTeam.AllCreatures().Length - 1, _game.Texts().Count(text => text == "NO TARGET")); // his friends
        Assert.Equal(_battle.Battlefield.HeroTeam.AllCreatures().Length, Scores());
        _game.Click("Dismiss");
        Assert.Equal(0, Scores());
        foreach (var hero in _battle.Battlefield.HeroTeam.AllCreatures()) hero.Alive = false;
        _game.Click("Tiles"); // nobody is left whom he could attack
        Assert.Equal(0, Scores());

        int Scores() => _game.Texts().Count(text => text.StartsWith("S:", StringComparison.Ordinal));
    }
}
