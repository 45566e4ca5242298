namespace Thornvale.Client.Tests.Ui.Components;

public class ItemLooksTests
{
    [Fact]
    public void Each_kind_of_item_has_its_look()
    {
        using var client = new RunningGame();
        var config = client.App.Get<GameConfig>();
        config.CreaturesConfig.Creatures.Add(new() { CreatureConfigId = "aya", AppearanceId = "aya", Color = TileColor.BLUE, Rarity = CreatureRarity.EPIC, BaseAscension = 2 });
        config.GearSetConfig.Add(new() { SetConfigId = "flame" });
        foreach (var (category, name) in new[] { (GameItemCategory.HERO, "aya"), (GameItemCategory.CHEST, "flame_chest"),
            (GameItemCategory.CHEST, "chest_epic"), (GameItemCategory.GEAR, "flame_amulet"),
            (GameItemCategory.CHEST_GEAR, "armour_chest"), (GameItemCategory.CHEST_UNIVERSAL, "chest_of_wishes") })
            config.GameItemsConfig.AddType(new(category, name, 0, false, 0, false));
        config.ChestsRarityConfig.Add(new() { ChestId = "chest_epic", Rarity = CreatureRarity.EPIC });
        var looks = client.App.Get<ItemLooks>();
        var aya = new ItemLook("aya_avatar", CreatureRarity.EPIC) { Portrait = TileColor.BLUE, Stars = "2" };

        (RewardItem Reward, ItemLook Look)[] cases =
        [
            (new() { Name = "apple", Amount = 1 }, new("item_apple_icon")),
            (new() { Name = "apple", Amount = 150_000 }, new("item_apple_icon") { Amount = "+150K" }),
            (new() { Name = "aya", Amount = 1 }, aya),
            (new ShardReward { Name = "shards", RelatedGameItem = "aya", Amount = 30 }, aya with { IsShard = true, Amount = "30" }),
            (new PotentialShardRewardItem { RelatedGameItem = "aya", AmountMin = 10, AmountMax = 20 }, aya with { IsShard = true, Amount = "10-20" }),
            (new GearRewardItem { Name = "flame_amulet", Rarity = CreatureRarity.RARE, Stars = 4 }, new("flame_amulet", CreatureRarity.RARE) { Stars = "4" }),
            (new() { Name = "chest_epic" }, new("item_chest_epic_icon", CreatureRarity.EPIC)),
            (new PotentialChestReward { Name = "chest_epic", StarsMin = 1, StarsMax = 2 }, new("item_chest_epic_icon", CreatureRarity.EPIC)),
            (new PotentialChestReward { Name = "armour_chest", StarsMin = 1, StarsMax = 2 }, new("random_new_amulet") { Ground = "random_new_bg", Amount = "<sprite name=\"star\">1-2" }),
            (new() { Name = "chest_of_wishes" }, new("item_chest_universal_icon")),
            (new AvatarRewardItem { Name = "golden_cat", LinkedAvatarId = 5 }, new("golden_cat", CreatureRarity.LEGENDARY) { Portrait = TileColor.GREEN }),
            (new() { Name = "flame_chest" }, new("flame_amulet") { Ground = "flame_bg" }),
            (new PotentialGearSetRewardItem { Name = "gear", Rarities = [CreatureRarity.EPIC, CreatureRarity.RARE], StarsMin = 3, StarsMax = 5 },
                new("random_new_amulet", CreatureRarity.EPIC) { Ground = "random_new_bg", Amount = "<sprite name=\"star\">3-5" }),
        ];
        Assert.All(cases, c => Assert.Equal(c.Look, looks.Of(c.Reward)));
        Assert.Equal("+7", looks.Of(new Gear { ConfigId = "flame_amulet", Level = 7 }).Amount);
    }
}
