namespace Thornvale.Server.Summoning;

/// <summary>Who can come out of a scroll.</summary>
public static class SummonPool
{
    /// <summary>All heroes in the lottery, or only those of the colour or faction that the scroll is named after: "scroll_red" calls red ones.</summary>
    public static IEnumerable<CreatureConfig> GetPool(this GameConfig config, string scrollId)
    {
        var name = scrollId[(scrollId.IndexOf('_') + 1)..].ToUpperInvariant();
        var color = Enum.TryParse(name, out TileColor c) ? c : TileColor.ANY;
        var faction = Enum.TryParse(name, out CreatureFaction f) ? f : CreatureFaction.UNDEFINED;
        return config.GameItemsConfig.Where(item => item is { Category: GameItemCategory.HERO, IsInLottery: true })
            .Select(item => config.CreaturesConfig.GetCreatureConfig(item.Name)).OfType<CreatureConfig>()
            .Where(hero => (color == TileColor.ANY || hero.Color == color) && (faction == CreatureFaction.UNDEFINED || hero.Faction == faction));
    }
}
