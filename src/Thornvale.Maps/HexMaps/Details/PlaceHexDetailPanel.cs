using Thornvale.Client.Services.Maps;
using Field = Thornvale.Core.Model.Config.HexMapTileConfig.FieldType;

namespace Thornvale.Maps.HexMaps.Details;

/// <summary>Tells of a place without a battle: a find, the way into the next region, or a part of the game that opened here.</summary>
public sealed class PlaceHexDetailPanel(GameConfig config, UnlockedContents contents) : HexDetailPanel
{
    /// <summary>Leaves for the next region.</summary>
    public Action? OpenRegionClicked { get; set; }

    /// <summary>Leaves for what the place has opened.</summary>
    public Action<HexMapTileConfig>? GoToClicked { get; set; }

    public string Title => IsExit ? LocalizationHelper.RegionName(Tile.ActionId) : LocalizationHelper.HexMapTileName(Tile.Name);
    public string Description => IsExit ? $"region.{Tile.ActionId}.description" : LocalizationHelper.HexMapTileDescription(Tile.Name);

    /// <summary>The name of a picture.</summary>
    public string Picture => Tile.Type == Field.OpenRegion ? $"realm_{Tile.ActionId}" : ContentIcons.GetIcon(Tile.Tags)
        ?? HexTilePresenter2.PictureOf(Tile, IsTaken) ?? Tile.Sprite;

    /// <summary>The key of the button's words; empty where there is nothing to do.</summary>
    public string ButtonLabel =>
        IsExit || Tile.Type == Field.UnlockContent && contents.LeadsSomewhere(Tile.Tags) ? LocalizationHelper.HexMapTileButton(Tile.Name) : "";

    /// <summary>What the player finds here.</summary>
    public IEnumerable<RewardItem> Finds =>
        config.PickItemHexActionsConfig.GetActionConfig(Tile.ActionId) is { } found ? [new RewardItem { Name = found.GameItemName, Amount = found.Amount }] : [];

    public bool IsTaken => Finds.Any() && TileState is { GradeCompletion: >= 0 };

    /// <summary>Behind the last region lies only its story.</summary>
    bool IsExit => Tile.Type == Field.OpenRegion || Tile.ActionId == TileTags.ContentFinished;

    public new void Setup(HexMapTileConfig tile, HexMapState state) => base.Setup(tile, state);

    public void ButtonAction()
    {
        if (IsExit) OpenRegionClicked?.Invoke();
        else GoToClicked?.Invoke(Tile);
    }
}
