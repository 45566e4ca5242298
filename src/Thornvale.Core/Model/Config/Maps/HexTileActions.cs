namespace Thornvale.Core.Model.Config;

/// <summary>What a tile of a map does when the player steps on it.</summary>
public class HexTileActionConfig
{
    public string Id { get; set; } = "";
}

/// <summary>Gives the player an item.</summary>
public class HexTilePickItemActionConfig : HexTileActionConfig
{
    public string GameItemName { get; set; } = "";
    public int Amount { get; set; }
}

public class PickItemHexActionsConfig : List<HexTilePickItemActionConfig>
{
    public HexTilePickItemActionConfig? GetActionConfig(string id) => Find(action => action.Id == id);
}
