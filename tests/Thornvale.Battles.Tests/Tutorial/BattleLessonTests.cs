using Autofac;
using Thornvale.Battles.Board;
using Thornvale.Battles.Modes.Lessons;
using Thornvale.Battles.Tests.Window;
using Thornvale.Battles.Tutorial;
using Thornvale.Battles.Window;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Panels;
using Thornvale.Battles.Teams;
using Thornvale.Client.Services.Maps;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Server.Maps;
using Thornvale.Server.Players;

namespace Thornvale.Battles.Tests.Tutorial;

/// <summary>A newcomer plays the battles of the lessons, and touches only what is lit up.</summary>
public sealed class BattleLessonTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    ExclusivePanelManager TutorialLayer => _game.App.Scope.Container.ResolveNamed<ExclusivePanelManager>("TutorialLayer");

    [Fact]
    public void The_first_battle_of_all_teaches_swaps_and_skills()
    {
        _game.OpenLobby();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().MoveTo(ApplicationFeatures.TUTORIAL_BATTLE).Forget());
        _game.Until(() => _game.Panels.ActivePanel is BattleTutorialPanel);
        _game.Run(3);
        _game.Click("I will!");
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel);
        var said = Follow();
        Assert.Fail(string.Join("\n", said));
    }

    [Theory]
    [InlineData(1, "cestus")]
    [InlineData(2, "cestus", "moss-maiden", "ramsa")]
    [InlineData(3, "cestus", "moss-maiden", "ramsa", "kaito")]
    [InlineData(4, "cestus", "moss-maiden", "ramsa", "kaito")]
    public void Battles_of_the_campaign_teach_one_thing_after_the_other(int number, params string[] heroes)
    {
        _game.OpenLobby();
        _game.OnServer(player =>
        {
            _game.Server.Get<Prizes>().Give(player, [.. heroes.Select(hero => new RewardItem { Name = hero, Amount = 1 })], announce: false);
            var team = player.Change(s => s.Teams).Teams[0];
            Array.Fill(team.Heroes, -1);
            player.State.HeroCollection.AllItems.TakeLast(heroes.Length).Select(hero => hero.Id).ToArray().CopyTo(team.Heroes, 0);
            team.LeaderSlot = 0;
            var progress = _game.Server.Get<MapProgress>();
            for (var before = 1; before < number; before++)
            {
                progress.Win(player, "silverhorn", Difficulty.NORMAL, player.Config.HexMapsConfig.GetHexMapConfig("silverhorn")!.Tiles.First(tile => tile.ActionId == $"battle01.{before}").Name, stars: 1, seconds: 50);
                if (before > 1) progress.Visit(player, "silverhorn", Difficulty.NORMAL, before == 2 ? "silverhorn_6_2" : "greenhorn_empty_1");
            }
        });
        _game.Do(() => _game.App.Get<RegionService>().VisitRegion("silverhorn", Difficulty.NORMAL)); // hears of it
        _game.Run(.5);
        var tile = _game.App.Get<GameConfig>().HexMapsConfig.GetHexMapConfig("silverhorn")!.Tiles.First(tile => tile.ActionId == $"battle01.{number}");
        _game.Do(() => _game.App.Get<ApplicationNavigation>().StartTutorialHexBattle(new() { HexMapId = "silverhorn", HexTileName = tile.Name, MapDifficulty = Difficulty.NORMAL }));
        _game.Until(() => _game.Panels.ActivePanel is TeamPanel);
        _game.Run(1);
        _game.Click("Fight");
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel);
        var said = Follow();
        Assert.Fail(string.Join("\n", said));
    }

    /// <summary>Does what the lesson says until the battle is over.</summary>
    List<string> Follow()
    {
        var (said, battle, highlighter) = (new List<string>(), _game.Battle, _game.App.Get<ObjectHighlighter2>());
        for (var step = 0; step < 600 && !battle.Battlefield.IsFinished; step++)
        {
            _game.Run(.3);
            var dialog = TutorialLayer.ActivePanel as SimpleDialogPanel;
            if (dialog != null && said.LastOrDefault()?.StartsWith(dialog.Message) != true) said.Add(dialog.Message);
            if (dialog is { ContinueButtonLabel.Length: > 0 })
            {
                _game.Click("And then?");
                continue;
            }
            if (!battle.GameInput.Active) continue;
            if (battle.Highlights.Items.FirstOrDefault(TutorialSwap.All.ContainsKey) is { } swap)
            {
                said.Add(swap);
                _game.Drag(TutorialSwap.All[swap].From, TutorialSwap.All[swap].To);
            }
            else if (highlighter.GetHighlightedObjects().FirstOrDefault() is { } lit)
            {
                said.Add(string.Join(",", battle.Highlights.Items));
                _game.ClickAt(lit.Rect.WorldBox.Center);
            }
            else if (TutorialLayer.ActivePanel == null)
            {
                said.Add("free " + battle.Battlefield.CurrentTurnCreature);
                var (first, second) = battle.GetTilesToHint();
                _game.Drag(first, second);
            }
        }
        return said;
    }
}
