using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Contracts.Index;

public sealed class IndexFeatureEntry() : FeatureEntryBase(ApplicationFeatures.INDEX)
{
    /// <summary>Index/FACTION_HEROES_LIST?Faction=SLAVIC, Index/HERO_DETAILS?HeroId=rook</summary>
    public override bool ResolveParameters(IReadOnlyList<string> path, IReadOnlyList<NavigationManager.Parameter> parameters, out object? parsedParameters)
    {
        var (mode, hero) = (path.Read<IndexParameters.HeroesMode>(), parameters.Find("HeroId"));
        var faction = default(CreatureFaction);
        parsedParameters = mode switch
        {
            IndexParameters.HeroesMode.FACTION_HEROES_LIST when !LinkValues.TryRead(parameters.Find("Faction"), out faction) =>
                new LinkProblem("Missing or invalid 'Faction' parameter, reverting to default"),
            IndexParameters.HeroesMode.HERO_DETAILS when string.IsNullOrEmpty(hero) => new LinkProblem("Missing 'HeroId' parameter, reverting to default"),
            _ => new IndexParameters { OpenHeroesMode = mode, Faction = faction, HeroId = mode == IndexParameters.HeroesMode.HERO_DETAILS ? hero : null },
        };
        return true;
    }
}
