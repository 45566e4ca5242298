using Newtonsoft.Json.Linq;

namespace Thornvale.Server.World;

/// <summary>Makes the recipes of fusions. Those that rest now and then get the days of their current or next month.</summary>
static class FusionReader
{
    /// <returns>The heroes whom no scroll calls.</returns>
    public static HashSet<string> Read(JObject file, RecipesConfig config, DateTime today)
    {
        foreach (var (hero, fusion) in file)
        {
            var recipe = new Recipe
            {
                Id = hero, Category = GameItemCategory.HERO, Order = config.Recipes.Count, Cost = new() { Name = "coin", Amount = (int)fusion!["coins"]! },
                Ingredients = [.. ((JObject)fusion["from"]!).Properties().Select(giver => CreateIngredient(giver.Name, (int)giver.Value))],
            };
            if ((string?)fusion["months"] is { } months) (recipe.StartTimestamp, recipe.EndTimestamp) = FindMonth(today, isOdd: months == "odd");
            config.Recipes.Add(recipe);
        }
        return [.. file.Properties().Where(fusion => (bool?)fusion.Value["only"] == true).Select(fusion => fusion.Name)];
    }

    static Ingredient CreateIngredient(string hero, int ascension) =>
        new() { Id = hero, Ascension = ascension, Level = ascension * CreatureBuilder.LevelsPerAscension };

    static (long Start, long End) FindMonth(DateTime today, bool isOdd)
    {
        var start = new DateTimeOffset(today.Year, today.Month, 1, 0, 0, 0, TimeSpan.Zero);
        if (start.Month % 2 == 1 != isOdd) start = start.AddMonths(1);
        return (start.ToUnixTimeSeconds(), start.AddMonths(1).ToUnixTimeSeconds());
    }
}
