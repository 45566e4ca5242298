namespace Thornvale.Content.Building;

/// <summary>Lists the assets of one sort, from the recipes in the content folder. The build finds every source by itself.</summary>
public interface IAssetSource
{
    IEnumerable<Asset> List(Workshop workshop);
}
