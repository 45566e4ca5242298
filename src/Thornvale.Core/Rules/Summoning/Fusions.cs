namespace Thornvale.Core.Rules;

public static class Fusions
{
    /// <summary>Whether the hero has come far enough, whatever else holds him: with more stars than he needs, his level doesn't matter.</summary>
    public static bool IsMetBy(this Ingredient ingredient, Creature hero) =>
        hero.CreatureConfigId == ingredient.Id && (hero.Ascension, hero.Level).CompareTo((ingredient.Ascension, ingredient.Level)) >= 0;
}
