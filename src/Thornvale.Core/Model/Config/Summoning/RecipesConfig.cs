namespace Thornvale.Core.Model.Config;

/// <summary>The fusions that make a new hero out of others.</summary>
public class RecipesConfig : ConfigTables
{
    public List<Recipe> Recipes { get; set; } = [];

    /// <summary>Whether the hero can be made by fusion.</summary>
    public bool HasFusionSource(string id) => GetRecipeConfig(id) != null;

    public Recipe? GetRecipeConfig(string id) => Recipes.Find(recipe => recipe.Id == id);

    public bool IsIngredient(string id) => Recipes.Exists(recipe => recipe.Ingredients.Exists(ingredient => ingredient.Id == id));
}

public class Recipe
{
    public long StartTimestamp { get; set; }
    public long EndTimestamp { get; set; }

    /// <summary>Also the configuration id of the hero that comes out.</summary>
    public string Id { get; set; } = "";
    public GameItemCategory Category { get; set; }
    public ItemCost Cost { get; set; } = new();
    public List<Ingredient> Ingredients { get; set; } = [];
    public int Order { get; set; }

    /// <summary>Without any time the recipe can always be used.</summary>
    public bool IsAvailable(long currentTime) =>
        StartTimestamp == 0 && EndTimestamp == 0 || StartTimestamp <= currentTime && currentTime < EndTimestamp;

    public bool IsOver(long currentTime) => EndTimestamp > 0 && EndTimestamp <= currentTime;
}

/// <summary>A hero that a fusion consumes.</summary>
public class Ingredient
{
    public string Id { get; set; } = "";
    public int Ascension { get; set; }
    public int Level { get; set; }
}
