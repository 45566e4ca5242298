using Thornvale.Server.Summoning;

namespace Thornvale.Server.Routes.Summoning;

/// <summary>Several heroes become one. For each ingredient, in its order, the player gives another of his heroes.</summary>
sealed class PerformFusion(Farewells farewells, Purse purse, Summons summons) : Route<PerformFusionMessage.Request>
{
    protected override void Handle(PlayerRequest player, PerformFusionMessage.Request request)
    {
        if (player.Config.RecipesConfig.GetRecipeConfig(request.RecipeId) is not { } recipe || !recipe.IsAvailable(player.Now))
            throw new RequestRefused(ServerError.NOT_FOUND, "Nobody can be made like this now.");
        var givers = Farewells.Check(player, request.IngredientsIds, target: 0);
        if (givers.Length != recipe.Ingredients.Count || recipe.Ingredients.Zip(givers).Any(pair => !pair.First.IsMetBy(pair.Second)))
            throw new RequestRefused(ServerError.BAD_REQUEST, "These heroes can't become that one.");
        purse.Pay(player, recipe.Cost.Name, recipe.Cost.Amount);
        farewells.GiveUp(player, givers);
        summons.Give(player, [recipe.Id], isFused: true);
    }
}
