using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Services.Maps;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Maps.HexMaps;
using Thornvale.Server.Maps;
using Thornvale.Server.Players;

namespace Thornvale.Tests;

/// <summary>Lessons that wait for the player at a part of the game.</summary>
public sealed class LaterLessonTests : IDisposable
{
    readonly RunningGame _game = new(online: true);
    readonly Newcomer _player;

    public LaterLessonTests() => _player = new(_game);
    public void Dispose() => _game.Dispose();

    ApplicationNavigation Navigation => _game.App.Get<ApplicationNavigation>();

    void Go(Action way)
    {
        _game.Do(way);
        _game.Run(3);
    }

    /// <summary>Until he may go wherever he wants.</summary>
    void Learn()
    {
        Assert.False(_player.IsFree);
        for (var clicks = 0; !_player.IsFree; clicks++)
        {
            if (clicks == 20) Assert.Fail(_player.Report()); // which takes a picture
            _player.Click();
        }
    }

    [Fact]
    public void The_first_hero_awakes()
    {
        var hero = _game.App.Get<Gamestate>().HeroCollection.AllItems[0];
        var cost = _game.App.Get<GameConfig>().AwakeningCostConfig.GetCostFor(hero)!;
        _game.OnServer(player =>
        {
            var progress = player.Change(s => s.OnBoardProgress);
            progress.UnlockedContents.AddRange([ContentType.DUNGEONS, ContentType.AWAKENING]);
            progress.ContentTutorialProgress.Remove(ContentType.AWAKENING);
            _game.Server.Get<Prizes>().Give(player, [new() { Name = cost.GetStarDustName(hero.Color), Amount = cost.StarDust }, new() { Name = cost.GetMoonDustName(), Amount = cost.MoonDust }]);
        });
        Go(() => _game.App.Get<RegionService>().VisitRegion("silverhorn", Difficulty.NORMAL)); // the answer brings it
        Go(Navigation.OpenDungeonMap);
        Learn();
        Assert.Equal(1, _game.App.Get<Gamestate>().HeroCollection.GetItem(hero.Id)!.Awakening);
    }

    [Fact]
    public void A_lesson_may_bring_too_little_for_a_new_level()
    {
        _game.OnServer(player =>
        {
            var heroes = _game.Server.Get<HeroRecords>();
            heroes.Change(player, heroes.Add(player, "cestus").Id, hero => hero.Level = 20);
            player.State.ScheduledOnboarding = ["hero_level_up"];
            player.Change(nameof(Gamestate.ScheduledOnboarding));
        });
        Go(() => _game.App.Get<RegionService>().VisitRegion("silverhorn", Difficulty.NORMAL));
        Learn();
        Assert.Equal(ApplicationFeatures.LOBBY, _game.Automation.CurrentFeature);
        Assert.Equal(20, _game.App.Get<Gamestate>().HeroCollection.AllItems[^1].Level);
    }

    [Fact]
    public void A_place_on_the_road_is_explained_once()
    {
        const string Map = "silverhorn", Crossroads = "silverhorn_5";
        _game.OnServer(player =>
        {
            foreach (var place in new[] { "silverhorn_1", "silverhorn_5_1", "silverhorn_6_2", "silverhorn_5_3", "greenhorn_empty_1", "silverhorn_5_4" })
                _game.Server.Get<MapProgress>().Win(player, Map, Difficulty.NORMAL, place, stars: 3, seconds: 60);
        });
        Go(() => Navigation.OpenHexMap(new HexSceneParameters(Map, Difficulty.NORMAL)));
        ChooseCrossroads();
        Learn();
        Assert.Contains("Fight", _game.Texts());
        ChooseCrossroads();
        Assert.True(_player.IsFree);

        void ChooseCrossroads() => Go(() => _game.App.Get<HexScene>().Map.HexClickedAction(Crossroads));
    }
}
