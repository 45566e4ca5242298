using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Contracts.Altar;

public sealed class ScrollsAltarFeatureEntry() : FeatureEntryBase(ApplicationFeatures.SCROLLS_ALTAR)
{
    /// <summary>ScrollsAltarScene/FUSIONS/recipe</summary>
    public override bool ResolveParameters(IReadOnlyList<string> path, IReadOnlyList<NavigationManager.Parameter> parameters, out object? parsedParameters)
    {
        parsedParameters = new AltarSceneParameters { TabId = path.Read<AltarPageIndex>(), RecipeId = path.ElementAtOrDefault(1) };
        return true;
    }
}
