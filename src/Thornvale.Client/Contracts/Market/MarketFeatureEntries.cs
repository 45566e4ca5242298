using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Contracts.Market;

public sealed class MarketFeatureEntry() : FeatureEntryBase(ApplicationFeatures.MARKET)
{
    /// <summary>Market/GUILD_MARKET</summary>
    public override bool ResolveParameters(IReadOnlyList<string> path, IReadOnlyList<NavigationManager.Parameter> parameters, out object? parsedParameters)
    {
        parsedParameters = new MarketSceneParameters { TabId = path.Read<MarketPanelTab>() };
        return true;
    }
}

public sealed class ForgeFeatureEntry() : FeatureEntryBase(ApplicationFeatures.FORGE)
{
    /// <summary>ForgeScene/SKILLBOOKS</summary>
    public override bool ResolveParameters(IReadOnlyList<string> path, IReadOnlyList<NavigationManager.Parameter> parameters, out object? parsedParameters)
    {
        parsedParameters = new ForgeSceneParameters { TabId = path.Read<ForgePageIndex>() };
        return true;
    }
}
