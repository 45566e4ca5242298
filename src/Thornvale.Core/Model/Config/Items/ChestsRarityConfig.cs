namespace Thornvale.Core.Model.Config;

public class ChestsRarityConfig : List<ChestRarity>
{
    public CreatureRarity GetRarity(string chestId) => Find(chest => chest.ChestId == chestId)?.Rarity ?? CreatureRarity.UNDEFINED;
}

public class ChestRarity
{
    public string ChestId { get; set; } = "";
    public CreatureRarity Rarity { get; set; }
}
