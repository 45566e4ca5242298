using Thornvale.Client.Services.Bundles;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Tells how each kind of item looks. The configuration says what kind a name means.</summary>
public sealed class ItemLooks(GameConfig config, Gamestate gamestate, LocalizationManager texts)
{
    public ItemLook Of(GameItem item) => item switch
    {
        ShardItem shard => Shard(shard.RelatedGameItem, Number(shard.Amount)),
        GearItem gear => Gear(gear.Name, gear.Rarity, gear.Stars),
        ChestGearItem chest when HoldsGear(chest.Name) => GearChest(chest.Name, chest.Rarities, chest.StarsMin, chest.StarsMax),
        AvatarItem avatar => Avatar(avatar.Name, avatar.LinkedAvatarId),
        DefenseBackgroundItem place => new(AssetPaths.BackgroundIcon(place.Background), CreatureRarity.LEGENDARY),
        _ => Of(item.Name) with { Amount = Amount(item.Amount) },
    };

    public ItemLook Of(RewardItem reward) => reward switch
    {
        ShardReward shard => Shard(shard.RelatedGameItem, Number(shard.Amount)),
        PotentialShardRewardItem shard => Shard(shard.RelatedGameItem, Range(shard.AmountMin, shard.AmountMax)),
        GearRewardItem gear => Gear(gear.Name, gear.Rarity, gear.Stars),
        PotentialGearSetRewardItem chest => GearChest(chest.Name, chest.Rarities, chest.StarsMin, chest.StarsMax),
        PotentialChestReward chest when HoldsGear(chest.Name) => GearChest(chest.Name, chest.Rarities, chest.StarsMin, chest.StarsMax),
        AvatarRewardItem avatar => Avatar(avatar.Name, avatar.LinkedAvatarId),
        DefenseBackgroundRewardItem place => new(AssetPaths.BackgroundIcon(place.Background), CreatureRarity.LEGENDARY),
        PotentialRewardItem { AmountMax: > 1 } some => Of(some.Name) with { Amount = Range(some.AmountMin, some.AmountMax) },
        _ => Of(reward.Name) with { Amount = Amount(reward.Amount) },
    };

    /// <summary>A piece of gear with its level.</summary>
    public ItemLook Of(Gear gear) => Gear(gear.ConfigId, gear.Rarity, gear.Stars) with { Amount = Level(gear.Level) };

    /// <param name="level">Counted from 0.</param>
    public ItemLook OfRelic(string relicId, int level = 0) => Of(relicId) with
    {
        Amount = config.GetRelicData(relicId) is { MaxLevel: > 0 and var top } && level >= top ? texts.GetText("hero.relics.max_level") : Level(level),
    };

    public ItemLook OfDragon(DragonData dragon) =>
        new(AssetPaths.Avatar(dragon.AppearanceId ?? ""), CreatureRarity.LEGENDARY) { Portrait = dragon.Color, Stars = $"{dragon.Stars}" };

    /// <summary>A kind of item, without an amount.</summary>
    public ItemLook Of(string name)
    {
        var item = new ItemLook(AssetPaths.ItemIcon(name));
        return config.GameItemsConfig.GetCategory(name) switch
        {
            GameItemCategory.HERO when config.CreaturesConfig.GetCreatureConfig(name) is { } hero =>
                new(AssetPaths.Avatar(hero.AppearanceId), hero.Rarity) { Portrait = hero.Color, Stars = Stars(hero.BaseAscension) },
            GameItemCategory.DRAGON when config.DragonsConfig.GetConfig(name) is { } dragon =>
                new(AssetPaths.Avatar(dragon.AppearanceId), CreatureRarity.LEGENDARY) { Portrait = dragon.Color, Stars = Stars(dragon.BaseStats.Stars) },
            GameItemCategory.RELIC when config.RelicsConfig.Relics.Find(relic => relic.RelicId == name) is { } relic =>
                new(AssetPaths.RelicIcon(relic.Icon), relic.Rarity),
            GameItemCategory.GEAR => new(AssetPaths.GearIcon(name)),
            GameItemCategory.CHEST or GameItemCategory.CHEST_GEAR or GameItemCategory.GEAR_SET when GearSetIn(name) is { } set =>
                item with { Ground = AssetPaths.GearBg(set), Picture = set + "_amulet" },
            GameItemCategory.CHEST_UNIVERSAL => item with { Picture = AssetPaths.ItemIcon("chest_universal") },
            GameItemCategory.CHEST => item with { Rarity = Defined(config.ChestsRarityConfig.GetRarity(name)) },
            GameItemCategory.BOOSTER => item with { Rarity = Defined(config.BoostersConfig.GetBoosterConfig(name)?.Tier ?? default) },
            GameItemCategory.SKILLBOOK => item with { Rarity = Defined(config.SkillbooksConfig.GetRarity(name)) },
            GameItemCategory.ASCENSION => item with { Stars = Stars(config.ascensionItemsConfig.GetConfigByName(name)?.Ascension ?? 0) },
            GameItemCategory.RESOURCE_WITH_STARS => item with { Stars = Stars(config.ResourcesWithStarsConfig.GetConfigByName(name)?.Stars ?? 0) },
            GameItemCategory.AVATAR => Avatar(name),
            GameItemCategory.XP_BOOST => item with { LabelIds = $"boost_xp.{name}.duration", Rarity = CreatureRarity.RARE },
            GameItemCategory.PREMIUM_CURRENCY or GameItemCategory.SCROLL => item with { Rarity = CreatureRarity.EPIC },
            GameItemCategory.SOFT_CURRENCY or GameItemCategory.REROLL_RUNE or GameItemCategory.RELIC_UPGRADE_MATERIAL => item with { Rarity = CreatureRarity.RARE },
            GameItemCategory.ENERGY or GameItemCategory.APPLE or GameItemCategory.EXPERIENCE or GameItemCategory.AWAKE
                => item with { Rarity = CreatureRarity.UNCOMMON },
            _ => item,
        };
    }

    ItemLook Shard(string name, string amount) => Of(name) with { Amount = amount, IsShard = true };

    /// <summary>As the player will wear it; what he does not have yet is known by its name alone.</summary>
    ItemLook Avatar(string name, int id = -1)
    {
        var avatar = gamestate.SpecialItems.FindByAvatarId(id) ?? new() { AvatarName = name, Type = ProfileAvatarType.SPECIAL };
        var look = new ItemLook(PlayerIconPresenter.AvatarName(avatar), CreatureRarity.LEGENDARY); // there is one of each
        return avatar.Type == ProfileAvatarType.SPECIAL ? look with { Portrait = TileColor.GREEN }
            : look with { Ground = PlayerIconPresenter.BackgroundName(avatar) };
    }

    ItemLook Gear(string id, CreatureRarity rarity, int stars) => new(AssetPaths.GearIcon(id), rarity) { Stars = Stars(stars) };

    bool HoldsGear(string chest) => config.GameItemsConfig.GetCategory(chest) == GameItemCategory.CHEST_GEAR;

    /// <summary>A chest shows the best that can be in it.</summary>
    ItemLook GearChest(string name, IReadOnlyCollection<CreatureRarity> rarities, int starsMin, int starsMax)
    {
        string set = GearSetIn(name) ?? "random_new";
        var look = new ItemLook(set + "_amulet", rarities.Append(CreatureRarity.COMMON).Max()) { Ground = AssetPaths.GearBg(set) };
        return starsMin == starsMax
            ? look with { Stars = Stars(starsMin) } : look with { Amount = StringExtensions.STAR_IMAGE + texts.FormatAsRange(starsMin, starsMax) };
    }

    /// <summary>Chests with the pieces of one set have its name in theirs.</summary>
    string? GearSetIn(string name) => config.GearSetConfig.Find(set => name.Contains(set.SetConfigId, StringComparison.Ordinal))?.SetConfigId;

    static CreatureRarity Defined(CreatureRarity rarity) => rarity == CreatureRarity.UNDEFINED ? CreatureRarity.COMMON : rarity;
    static string Stars(int stars) => stars > 0 ? $"{stars}" : "";
    string Amount(int amount) => amount > 1 ? texts.FormatAsShortNumber(amount, withSign: true) : "";
    string Number(int amount) => texts.FormatAsShortNumber(amount);
    string Range(int min, int max) => min == max ? Number(min) : texts.FormatAsRange(min, max);
    string Level(int level) => level > 0 ? texts.FormatAsRawNumber(level, withSign: true) : "";
}
