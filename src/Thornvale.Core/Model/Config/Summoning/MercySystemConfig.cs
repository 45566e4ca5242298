namespace Thornvale.Core.Model.Config;

/// <summary>After how many openings the server grants a hero of a rarity, as the altar tells the player.</summary>
public class MercySystemConfig : List<MercySystemConfig.Item>
{
    public class Item
    {
        public string ScrollId { get; set; } = "";
        public CreatureRarity Rarity { get; set; }
        public int Threshold { get; set; }
    }
}
