namespace Thornvale.Server.World;

/// <summary>What a market sells, by markets.json.</summary>
public sealed class MarketPlan
{
    /// <summary>After so many hours it has other goods; otherwise each Monday.</summary>
    public int Hours { get; set; }

    /// <summary>For other goods at once, where that can be had.</summary>
    public Price RefreshCost { get; set; } = new(0, "");

    /// <summary>So many slots are open from the beginning.</summary>
    public int Slots { get; set; }

    /// <summary>What the others cost, which open one after the other.</summary>
    public List<Price> MoreSlots { get; set; } = [];
    public List<Ware> Goods { get; set; } = [];

    public sealed class Ware
    {
        public RewardItem Item { get; set; } = new();

        /// <summary>For each of its amount.</summary>
        public Price Cost { get; set; }

        /// <summary>How often it can be bought until the goods change; 0 is once, and a refresh brings something else.</summary>
        public int Limit { get; set; }

        /// <summary>It is always there, before all that changes.</summary>
        public bool Always { get; set; }

        /// <summary>Has a limit, and yet makes room for something else when the player asks for other goods.</summary>
        public bool Refreshed { get; set; }
    }
}
