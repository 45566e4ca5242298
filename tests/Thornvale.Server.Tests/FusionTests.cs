using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Rules;
using Thornvale.Server.Players;
using Thornvale.Server.Routes;

namespace Thornvale.Server.Tests;

/// <summary>Heroes who become one.</summary>
public sealed class FusionTests : IDisposable
{
    const string Recipe = "brannoc";

    readonly TestPlayer _player = new();

    Gamestate State => _player.State;

    public void Dispose() => _player.Dispose();

    void Fuse(string recipe, params IEnumerable<int> heroes) =>
        _player.Ask<object>("fusion/Perform", new PerformFusionMessage.Request { RecipeId = recipe, IngredientsIds = [.. heroes] });

    int Train(string hero, int ascension, int level)
    {
        var id = _player.Get<HeroRecords>().Add(_player.Request(), hero).Id;
        _player.Get<HeroRecords>().Change(_player.Request(), id, changed => (changed.Ascension, changed.Level) = (ascension, level));
        return id;
    }

    [Fact]
    public void Whoever_has_come_far_enough_goes_once_and_only_for_the_full_price()
    {
        var givers = _player.Request().Config.RecipesConfig.GetRecipeConfig(Recipe)!.Ingredients.ConvertAll(giver => Train(giver.Id, giver.Ascension, giver.Level));
        var beginner = Train("hagar", 2, 19);
        var (coins, heroes) = (State.GameItems.GetAmount("coin"), State.HeroCollection.Keys.Length);

        _player.Request().Change(s => s.GameItems).Add("coin", 19999 - coins);
        Assert.Equal(ServerError.NOT_ENOUGH_RESOURCES, Assert.Throws<RequestRefused>(() => Fuse(Recipe, givers)).Error);
        _player.Request().Change(s => s.GameItems).Add("coin", 1);
        foreach (var wrong in new[] { givers[..2], [beginner, .. givers[1..]], [givers[1], givers[0], givers[2]], [givers[0], givers[0], givers[2]] })
            Assert.Throws<RequestRefused>(() => Fuse(Recipe, wrong));
        Assert.Throws<RequestRefused>(() => Fuse("nerissa")); // the months in which she could be made are long gone
        State.HeroCollection.GetItem(givers[0])!.LockedBy = [CapturingFeature.HERO_LOCKED];
        Assert.Equal(ServerError.NOT_ALLOWED, Assert.Throws<RequestRefused>(() => Fuse(Recipe, givers)).Error);
        State.HeroCollection.GetItem(givers[0])!.LockedBy = [];
        Assert.Equal(heroes, State.HeroCollection.Keys.Length);

        Fuse(Recipe, givers);
        Assert.Equal((0, heroes - 2), (State.GameItems.GetAmount("coin"), State.HeroCollection.Keys.Length));
        Assert.NotEmpty(State.HeroCollection.GetCreaturesByConfigId(Recipe));
        Assert.Empty(State.NotificationCollection.GetNotifications<UnlockedHeroNotificationDetails>());
    }

    [Theory]
    [InlineData(1, 10, false)]
    [InlineData(2, 19, false)]
    [InlineData(2, 20, true)]
    [InlineData(3, 1, true)]
    public void More_stars_count_more_than_a_level(int ascension, int level, bool enough)
    {
        var wanted = new Core.Model.Config.Ingredient { Id = "hagar", Ascension = 2, Level = 20 };
        Assert.Equal(enough, wanted.IsMetBy(new() { CreatureConfigId = "hagar", Ascension = ascension, Level = level }));
    }

    [Fact]
    public void Every_recipe_is_made_of_known_heroes_and_some_of_those_are_fused_themselves()
    {
        var config = _player.Request().Config;
        Assert.All(config.RecipesConfig.Recipes,
            recipe => Assert.All(recipe.Ingredients.Select(giver => giver.Id).Append(recipe.Id), hero => Assert.NotNull(config.CreaturesConfig.GetCreatureConfig(hero))));
        Assert.Contains(config.RecipesConfig.Recipes, recipe => recipe.Ingredients.Exists(giver => config.RecipesConfig.HasFusionSource(giver.Id)));
        Assert.Equal(2, config.RecipesConfig.Recipes.Count(recipe => recipe.EndTimestamp > 0));
        Assert.False(config.GameItemsConfig.GetType("yuki-ro")!.IsInLottery);
    }
}
