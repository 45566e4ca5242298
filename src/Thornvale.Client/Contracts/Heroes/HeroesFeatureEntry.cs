using System.Globalization;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Contracts.Heroes;

public sealed class HeroesFeatureEntry() : FeatureEntryBase(ApplicationFeatures.HEROES)
{
    /// <summary>Heroes/DETAILS?HeroId=3</summary>
    public override bool ResolveParameters(IReadOnlyList<string> path, IReadOnlyList<NavigationManager.Parameter> parameters, out object? parsedParameters)
    {
        parsedParameters = path.Count == 0 ? null
            : !LinkValues.TryRead(path[0], out HeroesSceneParameters.Mode mode) ? new LinkProblem($"Failed to parse OpenMode from {path[0]}, reverting to default")
            : mode == HeroesSceneParameters.Mode.LIST ? null
            : parameters.Find("HeroId") is not { } hero ? new LinkProblem("Missing 'HeroId' parameter, reverting to default")
            : !int.TryParse(hero, CultureInfo.InvariantCulture, out var id) ? new LinkProblem("Invalid 'HeroId' parameter, reverting to default")
            : new HeroesSceneParameters { OpenMode = mode, HeroId = id };
        return true;
    }
}
