using Newtonsoft.Json.Linq;

namespace Thornvale.Server.World;

/// <summary>
/// Fills the table of all items. The files list names by category, in the order in which players see them; heroes, dragons, boosters, gear and relics are
/// items too and come from their own tables.
/// </summary>
sealed class ItemReader(GameConfig config)
{
    public void Add(JObject file)
    {
        foreach (var (category, names) in file)
        {
            foreach (var name in names!.SelectMany(entry => Expand((string)entry!)))
                Add(Enum.Parse<GameItemCategory>(category), name);
        }
    }

    /// <param name="notCalled">Heroes whom no scroll calls.</param>
    public void AddFromTables(IEnumerable<CreatureConfig> heroes, IReadOnlySet<string> notCalled)
    {
        foreach (var hero in heroes)
        {
            Add(GameItemCategory.HERO, hero.CreatureConfigId, notCalled.Contains(hero.CreatureConfigId));
            config.ShardsConfig.Add(new ShardConfig { ItemId = hero.CreatureConfigId, RequiredPieces = 20 * (int)hero.Rarity });
        }
        foreach (var dragon in config.DragonsConfig)
            Add(GameItemCategory.DRAGON, dragon.DragonConfigId);
        foreach (var booster in config.BoostersConfig.Boosters)
            Add(GameItemCategory.BOOSTER, booster.BoosterConfigId);
        foreach (var gear in config.GearConfig)
            Add(GameItemCategory.GEAR, gear.GearConfigId);
        foreach (var set in config.GearSetConfig)
            Add(GameItemCategory.GEAR_SET, set.SetConfigId);
        foreach (var relic in config.RelicsConfig.Relics)
        {
            Add(GameItemCategory.RELIC, relic.RelicId);
            config.ShardsConfig.Add(new ShardConfig { ItemId = relic.RelicId, RequiredPieces = 10 * (int)relic.Rarity });
        }
    }

    void Add(GameItemCategory category, string name, bool excludeFromLottery = false) =>
        config.GameItemsConfig.AddType(new GameItemType(category, name, config.GameItemsConfig.Count, false, 0, excludeFromLottery));

    /// <summary>"exp_(red|blue)_small" stands for two items.</summary>
    public static IEnumerable<string> Expand(string pattern)
    {
        var start = pattern.IndexOf('(');
        if (start < 0)
            return [pattern];
        var end = pattern.IndexOf(')');
        return pattern[(start + 1)..end].Split('|').SelectMany(choice => Expand($"{pattern[..start]}{choice}{pattern[(end + 1)..]}"));
    }
}
