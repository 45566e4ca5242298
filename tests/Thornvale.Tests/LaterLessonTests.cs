using Thornvale.Client.Contracts.Dragons;
using Thornvale.Client.Contracts.Heroes;
using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Contracts.Market;
using Thornvale.Client.Services.Maps;
using Thornvale.Maps.HexMaps;
using Thornvale.Server.Maps;
using Thornvale.Server.Players;

namespace Thornvale.Tests;

/// <summary>The same lessons with a server that is far away.</summary>
public sealed class LaterLessonFarAwayTests() : LaterLessonTests(lag: 1.5);

/// <summary>Lessons that wait for the player at a part of the game.</summary>
public class LaterLessonTests : IDisposable
{
    readonly RunningGame _game;
    readonly Newcomer _player;

    public LaterLessonTests() : this(lag: 0)
    {
    }

    protected LaterLessonTests(double lag)
    {
        _game = new(online: true) { Lag = lag };
        _player = new(_game);
    }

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
        GoOn();
    }

    void GoOn()
    {
        for (var clicks = 0; !_player.IsFree; clicks++)
        {
            if (clicks == 20) Assert.Fail(_player.Report());
            _player.Click();
        }
    }

    [Fact]
    public void The_first_hero_awakes()
    {
        var (hero, tired) = (_game.App.Get<Gamestate>().HeroCollection.AllItems[0], _game.App.Get<Gamestate>().HeroCollection.AllItems[1]);
        _game.OnServer(player =>
        {
            _game.Server.Get<HeroRecords>().Change(player, tired.Id, best => (best.Ascension, best.Awakening) = (2, 2)); // he needs another star first
            var progress = player.Change(s => s.OnBoardProgress);
            progress.UnlockedContents.AddRange([ContentType.DUNGEONS, ContentType.AWAKENING]);
            progress.ContentTutorialProgress.Remove(ContentType.AWAKENING);
            foreach (var dust in _game.App.Get<GameConfig>().GameItemsConfig.Where(item => item.Category == GameItemCategory.AWAKE))
                player.Change(s => s.GameItems).Add(dust.Name, 100);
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

    /// <summary>Where they wait, and what the server remembers then and after them.</summary>
    static readonly Dictionary<string, (string Feature, object? Parameters, ContentType Content, int Before, int After)> Visits = new()
    {
        ["tavern and dragons"] = (ApplicationFeatures.DRAGONS, new DragonsFeatureParameters(), ContentType.TAVERN, 0, OnBoardProgress.COMPLETE),
        ["dragons"] = (ApplicationFeatures.DRAGONS, new DragonsFeatureParameters(), ContentType.DRAGONS, 0, OnBoardProgress.COMPLETE),
        ["larger dust"] = (ApplicationFeatures.MIXERS, new MixersFeatureParameters(MixersFeatureParameters.Type.DUST_SIZE), ContentType.AWAKENING, 600, 700),
        ["other dust"] = (ApplicationFeatures.MIXERS, new MixersFeatureParameters(MixersFeatureParameters.Type.DUST_RAINBOW), ContentType.AWAKENING, 600, 650),
        ["all dust"] = (ApplicationFeatures.MIXERS, new MixersFeatureParameters(MixersFeatureParameters.Type.DUST_SIZE), ContentType.AWAKENING, 650, OnBoardProgress.COMPLETE),
        ["challenges"] = (ApplicationFeatures.CHALLENGES, null, ContentType.CHALLENGES, 0, OnBoardProgress.COMPLETE),
        ["Path"] = (ApplicationFeatures.PATH_OF_DESTINY, null, ContentType.PATH_OF_DESTINY, 0, OnBoardProgress.COMPLETE),
        ["rifts"] = (ApplicationFeatures.REGION_MAP, new RegionMapParameters { Mode = BattleType.DUNGEON }, ContentType.DUNGEONS, 0, OnBoardProgress.COMPLETE),
        ["stronger enemies"] = (ApplicationFeatures.REGION_MAP, null, ContentType.DIFFICULTY_HARD, 0, OnBoardProgress.COMPLETE_DIFFICULTY),
    };

    /// <param name="clicks">After so many he follows a link to somewhere else, and after one more the program ends. Never with 0.</param>
    [Theory]
    [InlineData("tavern and dragons", 0)]
    [InlineData("tavern and dragons", 3)]
    [InlineData("tavern and dragons", 7)] // while he chooses a team
    [InlineData("tavern and dragons", 10)] // while it is on its way
    [InlineData("dragons", 0)]
    [InlineData("dragons", 1)]
    [InlineData("larger dust", 0)]
    [InlineData("other dust", 0)]
    [InlineData("all dust", 0)]
    [InlineData("challenges", 0)]
    [InlineData("Path", 0)]
    [InlineData("rifts", 0)]
    [InlineData("stronger enemies", 0)]
    [InlineData("stronger enemies", 1)]
    public void Whoever_comes_for_the_first_time_is_taught_and_free_again(string lesson, int clicks)
    {
        var (_, _, content, before, after) = Visits[lesson];
        Wait(content, before);
        Visit(lesson);
        Assert.False(_player.IsFree);
        if (clicks > 0)
        {
            for (var click = 0; click < clicks; click++) _player.Click();
            Go(() => Navigation.GoToFeature(ApplicationFeatures.INBOX).Forget());
            Visit(lesson);
            _player.Click();
            _game.Reopen();
            Visit(lesson);
        }
        GoOn();
        Visit(lesson);
        if (!_player.IsFree || after != _game.App.Get<Gamestate>().OnBoardProgress.GetProgress(content)) Assert.Fail(_player.Report());
        Assert.DoesNotContain(((MemoryLog)_game.Game.Log).Entries, entry => entry.Message.Contains("ends early"));
    }

    [Fact]
    public void Whom_the_server_refuses_what_he_is_told_to_do_is_free_and_hears_it_another_time()
    {
        const string Lesson = "tavern and dragons";
        Wait(ContentType.TAVERN, 0);
        Visit(Lesson);
        for (var click = 0; click < 9; click++) _player.Click();
        Assert.Contains("Off you go!", _game.Texts());
        SetAway(true);
        _player.Click();
        _game.Do(() => _game.Windows.Clear().Forget());
        _game.Until(() => _player.IsFree);
        SetAway(false);
        Go(Navigation.GoBack);
        Visit(Lesson);
        Learn();

        void SetAway(bool away) => _game.OnServer(player =>
        {
            foreach (var hero in player.State.HeroCollection.AllItems) hero.LockedBy = away ? [CapturingFeature.TAVERN_MISSION] : [];
        });
    }

    /// <summary>The player has not heard of this part of the game yet, or not of all of it.</summary>
    void Wait(ContentType content, int known)
    {
        _game.OnServer(player =>
        {
            var progress = player.Change(s => s.OnBoardProgress);
            progress.UnlockedContents.AddRange([content, ContentType.DRAGONS]);
            progress.ContentTutorialProgress[content] = known;
            if (content == ContentType.DIFFICULTY_HARD) player.Open(Difficulty.HARD);
            if (content == ContentType.TAVERN) progress.ContentTutorialProgress[ContentType.DRAGONS] = known;
        });
        _game.HearNews();
    }

    void Visit(string lesson) => Go(() => Navigation.GoToFeature(Visits[lesson].Feature, Visits[lesson].Parameters).Forget());

    [Fact]
    public void The_next_star_is_explained_once()
    {
        _game.App.Get<Gamestate>().GameProperties.FirstAscensionShown = false;
        var hero = _game.App.Get<Gamestate>().HeroCollection.AllItems[0].Id;
        Ascend();
        Learn();
        Ascend();
        Assert.True(_player.IsFree);

        void Ascend() =>
            Go(() => Navigation.GoToFeature(ApplicationFeatures.HEROES, new HeroesSceneParameters { OpenMode = HeroesSceneParameters.Mode.ASCENSION, HeroId = hero }).Forget());
    }
}
