namespace Thornvale.Core.Model.Config;

/// <summary>The dust that each awakening step costs, by the hero's rarity. The entry at place i takes a hero from awakening i to the next.</summary>
public class AwakeningCostConfig : Dictionary<CreatureRarity, List<AwakeningCostConfig.Entry>>
{
    /// <summary>The cost of the hero's next step; none for a hero that is fully awakened.</summary>
    public Entry? GetCostFor(Creature hero) => this.GetValueOrDefault(hero.Rarity)?.ElementAtOrDefault(hero.Awakening);

    /// <summary>The currencies of the hero's next step, or of the last one when there is none.</summary>
    public CurrencyType[] GetCurrencyTypesFor(Creature hero) =>
        (GetCostFor(hero) ?? this.GetValueOrDefault(hero.Rarity)?.LastOrDefault())?.GetCostCurrencies(hero.Color) ?? [];

    public class Entry
    {
        public int Awakening { get; set; }

        /// <summary>The size of the dust: SMALL, MEDIUM or BIG.</summary>
        public string Size { get; set; } = "";
        public int StarDust { get; set; }
        public int MoonDust { get; set; }

        public CurrencyType[] GetCostCurrencies(TileColor color) =>
            [Enum.Parse<CurrencyType>($"STARDUST_{color}_{Size}"), Enum.Parse<CurrencyType>($"MOONDUST_{Size}"),
                Enum.Parse<CurrencyType>($"STARDUST_RAINBOW_{Size}")];

        public string GetStarDustName(TileColor color) => $"stardust_{color}_{Size}".ToLowerInvariant();

        public string GetMoonDustName() => $"moondust_{Size}".ToLowerInvariant();
    }
}
