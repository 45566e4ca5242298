namespace Thornvale.Client.Ui.Gallery;

/// <summary>Heroes and items for pages that show them without a server.</summary>
static class GallerySamples
{
    public static IReadOnlyList<Creature> Heroes(GameConfig config)
    {
        (string Id, TileColor Color, CreatureRarity Rarity)[] all =
        [
            ("brannoc", TileColor.RED, CreatureRarity.EPIC), ("sylvenna", TileColor.GREEN, CreatureRarity.LEGENDARY),
            ("oldwick", TileColor.BLUE, CreatureRarity.LEGENDARY), ("nyx", TileColor.PURPLE, CreatureRarity.EPIC),
        ];
        foreach (var (id, color, rarity) in all)
        {
            if (config.CreaturesConfig.GetCreatureConfig(id) == null)
                config.CreaturesConfig.Creatures.Add(new()
                {
                    CreatureConfigId = id, AppearanceId = id, Color = color, Rarity = rarity, Class = CreatureClass.WARRIOR,
                    BaseAscension = 2, LeaderSkillConfigId = "lead",
                });
            AddItem(config, GameItemCategory.HERO, id);
        }
        return [.. all.Index().Select(hero => new Creature
        {
            Id = hero.Index + 1, CreatureConfigId = hero.Item.Id, AppearanceId = hero.Item.Id, Color = hero.Item.Color, Rarity = hero.Item.Rarity,
            Level = 60 - 7 * hero.Index, Ascension = 6 - hero.Index, Awakening = 2 * hero.Index, LeaderSkillConfigId = hero.Index < 2 ? "lead" : "",
        })];
    }

    public static IReadOnlyList<RewardItem> Items(GameConfig config)
    {
        Heroes(config);
        AddItem(config, GameItemCategory.SOFT_CURRENCY, "coin");
        AddItem(config, GameItemCategory.PREMIUM_CURRENCY, "gold");
        AddItem(config, GameItemCategory.ENERGY, "default_energy");
        AddItem(config, GameItemCategory.SCROLL, "scroll_gold");
        AddItem(config, GameItemCategory.XP_BOOST, "boost_7d");
        AddItem(config, GameItemCategory.CHEST_GEAR, "chest_flame");
        if (config.GearSetConfig.Count == 0) config.GearSetConfig.Add(new() { SetConfigId = "flame" });
        return
        [
            new() { Name = "coin", Amount = 120_000 }, new() { Name = "gold", Amount = 300 }, new() { Name = "default_energy", Amount = 1 },
            new() { Name = "scroll_gold", Amount = 2 }, new() { Name = "brannoc", Amount = 1 }, new ShardReward { RelatedGameItem = "nyx", Amount = 30 },
            new PotentialShardRewardItem { RelatedGameItem = "coin", AmountMin = 10, AmountMax = 20 },
            new GearRewardItem { Name = "flame_amulet", Rarity = CreatureRarity.EPIC, Stars = 6 },
            new PotentialGearSetRewardItem { Name = "chest_flame", Rarities = [CreatureRarity.RARE, CreatureRarity.LEGENDARY], StarsMin = 3, StarsMax = 5 },
            new() { Name = "boost_7d" }, new AvatarRewardItem { Name = "sylvenna_avatar", LinkedAvatarId = -1 }, new() { Name = "brannoc", Status = RewardStatus.LOST },
        ];
    }

    static void AddItem(GameConfig config, GameItemCategory category, string name)
    {
        if (config.GameItemsConfig.GetType(name) == null) config.GameItemsConfig.AddType(new(category, name, 0, false, 0, false));
    }
}
