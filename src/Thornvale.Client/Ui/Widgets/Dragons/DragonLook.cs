using Thornvale.Client.Services.Bundles;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A dragon grows up with its stars: each of the first ones has a look of its own.</summary>
public static class DragonLook
{
    public static string Find(IAssets assets, in DragonData dragon)
    {
        var young = $"{dragon.AppearanceId}_{dragon.Stars}";
        return assets.Has(typeof(Sprite), AssetPaths.Avatar(young)) ? young : dragon.AppearanceId ?? "";
    }
}
