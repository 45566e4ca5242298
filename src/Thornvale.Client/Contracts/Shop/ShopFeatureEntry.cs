using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Contracts.Shop;

public sealed class ShopFeatureEntry() : FeatureEntryBase(ApplicationFeatures.SHOP, "Shop")
{
    /// <summary>Shop/ENERGY</summary>
    public override bool ResolveParameters(IReadOnlyList<string> path, IReadOnlyList<NavigationManager.Parameter> parameters, out object? parsedParameters)
    {
        parsedParameters = new ShopSceneParameters { OpenMode = path.Read<ShopSceneParameters.Mode>() };
        return true;
    }
}
