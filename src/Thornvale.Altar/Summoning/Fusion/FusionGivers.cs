using Status = Thornvale.Client.Contracts.Altar.FusionPanelIngredientStatus;

namespace Thornvale.Altar.Summoning.Fusion;

/// <summary>Which of the player's heroes can go into a fusion, and what keeps the others from it.</summary>
public sealed class FusionGivers(Gamestate gamestate)
{
    /// <summary>Of several heroes, the first of these is told.</summary>
    static readonly Status[] Nearest =
        [Status.READY, Status.LOCKED, Status.TRAINING, Status.PVP, Status.GUILD_WAR_DEFENCE_HERO, Status.MISSING_LEVEL, Status.MISSING_ASCENSION, Status.NONE];

    public Status GetStatus(Ingredient ingredient) =>
        gamestate.HeroCollection.GetCreaturesByConfigId(ingredient.Id).Select(hero => GetStatus(ingredient, hero)).Append(Status.NONE)
            .MinBy(status => Array.IndexOf(Nearest, status));

    public IEnumerable<Creature> GetHeroes(Ingredient ingredient, Status status) =>
        gamestate.HeroCollection.GetCreaturesByConfigId(ingredient.Id).Where(hero => GetStatus(ingredient, hero) == status);

    /// <summary>For each ingredient the weakest who can go, and nobody twice; nothing where all are needed elsewhere.</summary>
    public Creature?[] Choose(Recipe recipe)
    {
        var chosen = new Creature?[recipe.Ingredients.Count];
        // The most demanding one chooses first, or another would take the only hero who is good enough for it.
        foreach (var (place, ingredient) in recipe.Ingredients.Index().OrderByDescending(entry => (entry.Item.Ascension, entry.Item.Level)))
            chosen[place] = GetHeroes(ingredient, Status.READY).Except(chosen).MinBy(hero => hero!.Power);
        return chosen;
    }

    static Status GetStatus(Ingredient ingredient, Creature hero) =>
        hero.Ascension < ingredient.Ascension ? Status.MISSING_ASCENSION
        : !ingredient.IsMetBy(hero) ? Status.MISSING_LEVEL
        : hero.HeldBy() switch
        {
            CapturingFeature.NONE => Status.READY,
            CapturingFeature.TRAINING_ARENA => Status.TRAINING,
            CapturingFeature.PVP_DEFENDER => Status.PVP,
            CapturingFeature.GUILD_WAR_TEAM => Status.GUILD_WAR_DEFENCE_HERO,
            _ => Status.LOCKED,
        };
}
