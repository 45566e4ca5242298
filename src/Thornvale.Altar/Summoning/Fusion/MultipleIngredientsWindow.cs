using Status = Thornvale.Client.Contracts.Altar.FusionPanelIngredientStatus;

namespace Thornvale.Altar.Summoning.Fusion;

/// <summary>Several heroes could go into a fusion: the player chooses for each place. At first the weakest are chosen.</summary>
public sealed class MultipleIngredientsWindow(WindowStack windowStack, FusionGivers givers, Recipe recipe) : IChanges, IQuestion<Creature[]>
{
    public event Action? OnChange;

    public IReadOnlyList<Ingredient> Ingredients => recipe.Ingredients;

    /// <summary>One for each ingredient, by its place; nobody stands in two.</summary>
    public Creature?[] Selected { get; } = givers.Choose(recipe);
    public bool IsComplete => !Selected.Contains(null);

    /// <summary>Who can stand in this place, the weakest first.</summary>
    public IReadOnlyList<Creature> GetCandidates(int place) => [.. givers.GetHeroes(recipe.Ingredients[place], Status.READY).OrderBy(hero => hero.Power)];

    /// <summary>Who stands in another place leaves it to the one who was here, if he is good enough for it.</summary>
    public void Select(int place, Creature hero)
    {
        var other = Array.IndexOf(Selected, hero);
        if (other >= 0) Selected[other] = Selected[place] is { } former && recipe.Ingredients[other].IsMetBy(former) ? former : null;
        Selected[place] = hero;
        OnChange?.Invoke();
    }

    public Task Confirm() => windowStack.Answer(this, Selected.OfType<Creature>().ToArray());
    public void Close() => windowStack.Close(this).Forget();
}
