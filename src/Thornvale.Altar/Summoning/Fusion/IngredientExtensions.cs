namespace Thornvale.Altar.Summoning.Fusion;

static class IngredientExtensions
{
    /// <summary>For a card: a hero who is just good enough.</summary>
    public static SimpleHero AsHero(this Ingredient ingredient) =>
        new() { CreatureConfigId = ingredient.Id, Ascension = ingredient.Ascension, Level = ingredient.Level };
}
