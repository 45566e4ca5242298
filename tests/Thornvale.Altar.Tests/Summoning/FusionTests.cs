using Thornvale.Altar.Summoning.Fusion;
using Thornvale.Client.Contracts.Altar;
using Thornvale.Server.Players;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;
using Status = Thornvale.Client.Contracts.Altar.FusionPanelIngredientStatus;

namespace Thornvale.Altar.Tests.Summoning;

public sealed class FusionTests
{
    static readonly Ingredient Better = new() { Id = "barley", Ascension = 3, Level = 30 }, Good = new() { Id = "barley", Ascension = 2, Level = 20 };

    static (Gamestate, FusionGivers) Own(params (int Ascension, int Level, int Power, CapturingFeature[] LockedBy)[] heroes)
    {
        var gamestate = new Gamestate();
        foreach (var (place, (ascension, level, power, lockedBy)) in heroes.Index())
            gamestate.HeroCollection.SetItem(place + 1,
                new() { Id = place + 1, CreatureConfigId = "barley", Ascension = ascension, Level = level, Power = power, LockedBy = [.. lockedBy] });
        return (gamestate, new(gamestate));
    }

    [Fact]
    public void The_weakest_goes_and_nobody_twice()
    {
        var (_, givers) = Own((3, 30, 500, []), (2, 20, 300, []), (2, 20, 300, []), (2, 20, 100, [CapturingFeature.HERO_LOCKED]));
        Assert.Equal([2, 1], givers.Choose(new() { Ingredients = [Good, Better] }).Select(hero => hero?.Id));
        Assert.Equal([1, null], givers.Choose(new() { Ingredients = [Better, Better] }).Select(hero => hero?.Id));

        var window = new MultipleIngredientsWindow(null!, givers, new() { Ingredients = [Good, Good, Better] });
        Assert.Equal([2, 3, 1], window.Selected.Select(hero => hero?.Id));
        window.Select(0, window.Selected[1]!); // they change places
        Assert.Equal([3, 2, 1], window.Selected.Select(hero => hero?.Id));
        window.Select(0, window.Selected[2]!); // who was there can't take that place
        Assert.Equal([1, 2, null], window.Selected.Select(hero => hero?.Id));
        Assert.False(window.IsComplete);
    }

    [Theory]
    [InlineData(Status.NONE)]
    [InlineData(Status.MISSING_ASCENSION, 1, 10)]
    [InlineData(Status.MISSING_LEVEL, 2, 19)]
    [InlineData(Status.READY, 2, 20)]
    [InlineData(Status.READY, 3, 1)]
    [InlineData(Status.READY, 2, 20, CapturingFeature.TAVERN_MISSION)]
    [InlineData(Status.LOCKED, 2, 20, CapturingFeature.HERO_LOCKED)]
    [InlineData(Status.TRAINING, 2, 20, CapturingFeature.TRAINING_ARENA)]
    [InlineData(Status.GUILD_WAR_DEFENCE_HERO, 2, 20, CapturingFeature.GUILD_WAR_TEAM)]
    public void It_is_told_what_keeps_a_hero_from_it(Status status, int ascension = 0, int level = 0, CapturingFeature lockedBy = CapturingFeature.FUSION_INFO) =>
        Assert.Equal(status, (ascension == 0 ? Own() : Own((ascension, level, 1, [lockedBy]), (1, 1, 1, []))).Item2.GetStatus(Good));

    [Theory]
    [InlineData(1, 4, Mode.LEVEL_UP, "The next star asks for level 10 first.")]
    [InlineData(1, 10, Mode.ASCENSION, "A fusion takes this hero with 3 stars.")]
    [InlineData(3, 12, Mode.LEVEL_UP, "at level 30.")]
    public void The_nearest_hero_is_led_to_what_he_needs_next(int ascension, int level, Mode next, string words)
    {
        using var game = new RunningGame(online: true);
        var heroes = game.App.Get<Gamestate>().HeroCollection;
        var (first, nearest) = (heroes.GetCreaturesByConfigId("barley").Single(), heroes.AllItemsEnumerable.First(hero => hero.CreatureConfigId != "barley"));
        (first.Level, nearest.CreatureConfigId, nearest.Ascension, nearest.Level) = (1, "barley", ascension, level);
        game.Do(() => game.App.Get<MissingGivers>().Explain(Better).Forget());
        game.Until(() => game.Texts().Any(text => text.Contains(words)));
        var window = (MissingLevelAscensionWindow)game.Windows.TopModel!;
        Assert.Equal((nearest.Id, next), (window.CurrentHero.Id, window.NextStep));
    }

    [Fact]
    public void Nobody_is_sent_for_a_scroll_that_is_not_sold()
    {
        using var game = new RunningGame(online: true);
        game.Do(() => game.App.Get<MissingGivers>().Explain(new() { Id = "sylvenna" }).Forget());
        game.Until(() => game.Windows.TopModel is MissingElementWindow);
        Assert.DoesNotContain(((MissingElementWindow)game.Windows.TopModel!).Links, link => link.Label is "scroll.scroll_diamond.name" or "scroll.scroll_astral.name");
    }

    [Fact]
    public void Heroes_become_one_after_two_questions_and_only_then_it_is_celebrated()
    {
        using var game = new RunningGame(online: true);
        var state = game.App.Get<Gamestate>();
        game.OnServer(player =>
        {
            var heroes = game.Server.Get<HeroRecords>();
            foreach (var hero in (string[])["hagar", "hagar", "barley", "snorri"])
                heroes.Change(player, heroes.Add(player, hero).Id, trained => (trained.Ascension, trained.Level) = (3, 30));
            player.Change(s => s.GameItems).Add("coin", 20000);
        });
        game.HearNews();
        game.OpenAltar(new() { TabId = AltarPageIndex.FUSIONS, RecipeId = "brannoc" }, "Snorri Icebeard");

        game.OnServer(player => player.Change(s => s.GameItems).Add("coin", -20000));
        Agree();
        Assert.DoesNotContain("Many have become one!", game.Texts());
        Assert.True(game.Windows.TopModel is not null and not ConfirmFusionWindow);
        game.Game.Loop.Run(() => game.Windows.Clear());
        Assert.False(game.App.Get<CurrencyPanel2>().Highlighted);

        game.OnServer(player => player.Change(s => s.GameItems).Add("coin", 20000));
        Agree();
        game.Until(() => game.Texts().Contains("Many have become one!"));
        Assert.Single(state.HeroCollection.GetCreaturesByConfigId("brannoc"));
        game.Click("Go on");
        game.Until(() => game.Texts().Contains("Become one"));
        Assert.Equal(Status.NONE, game.App.Get<FusionGivers>().GetStatus(new() { Id = "snorri" }));

        game.Lag = 1.5;
        game.Do(() => game.App.Get<MissingGivers>().Explain(new() { Id = "snorri" }).Forget());
        game.Run(.2);
        game.Click("Back"); // too late
        game.Until(() => game.Windows.TopModel is MissingElementWindow);
        Assert.IsType<FusionPanel>(game.App.Get<RootSceneHelper>().GetActivePanel());

        void Agree()
        {
            game.Click("Become one");
            game.Until(() => game.Windows.TopModel is MultipleIngredientsWindow);
            game.Run(.5);
            game.Click("Choose these");
            game.Until(() => game.Windows.TopModel is ConfirmFusionWindow);
            game.Run(.5);
            game.Game.Input.Click(game.Shown<Text>().Last(text => text.PlainValue == "Become one").Object);
            game.Run(2);
        }
    }
}
