using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Contracts.Guilds;

namespace Thornvale.Client.Services.Localization;

/// <summary>The text keys of game data, built from ids and enumerations, so that every screen asks for the same one.</summary>
public static partial class LocalizationHelper
{
    // Items and currencies
    public static string GameItemName(string id) => $"game_item.{id}.name";
    public static string GameItemToastName(string id) => $"game_item.{id}.toast";
    public static string GameItemDescription(string id) => $"game_item.{id}.description";
    public static string SkillbookName(string skillbookName) => GameItemName(skillbookName);
    public static string AscensionFoodName(string ascensionFoodName) => GameItemName(ascensionFoodName);
    public static string GenericTooltipLabel(string id) => $"tooltip.{id}.label";

    /// <summary>The item's own label, else that of its category.</summary>
    public static string GenericTooltipLabel(LocalizationManager manager, GameItemType? item)
    {
        if (item == null) return "";
        var own = GenericTooltipLabel(item.Name);
        return manager.HasText(own) ? own : GenericTooltipLabel(Lower(item.Category));
    }

    // Scrolls, skills, boosters, effects
    public static string ScrollNameKey(string id) => $"scroll.{id}.name";
    public static string ScrollShardNameKey(string id) => $"scroll.{id}.shard_name";
    public static string ScrollShortNameKey(string id) => $"scroll.{id}.short_name";
    public static string SkillNameKey(string id) => $"skill.{id}.name";
    public static string SkillDescriptionKey(string id) => $"skill.{id}.description";
    public static string PassiveSkillNameKey(string id) => $"skill.passive.{id}.name";
    public static string PassiveSkillDescriptionKey(string id) => $"skill.passive.{id}.description";
    public static string BoosterNameKey(string id) => $"booster.{id}.name";
    public static string BoosterDescriptionKey(string id) => $"booster.{id}.description";
    public static string TimedEffectNameKey(string id) => $"effect.{id}.name";
    public static string TimedEffectDescriptionKey(string id) => $"effect.{id}.description";

    // Heroes, dragons, relics
    public static string CreatureName(string id) => $"creature.name.{id}";
    public static string CreatureClass(CreatureClass creatureClass) => $"creature.class.{Lower(creatureClass)}";
    public static string CreatureFactionName(CreatureFaction faction) => $"heroes.factions.{Lower(faction)}.name";
    public static string CreatureFactionDescription(CreatureFaction faction) => $"heroes.factions.{Lower(faction)}.description";
    public static string GetHeroFamilyName(string familyId) => $"heroes.family.{familyId}";
    public static string DragonNameShort(string dragonId) => $"dragon.{dragonId}.name_solo";
    public static string RelicRole(RelicRole relicRole) => $"relic.role.{Lower(relicRole)}";
    public static string RelicName(string relicName) => $"relic_{relicName}.name";
    public static string GetFloatingTextDescription(FloatingTextType type) => $"battlefield.text_overlay.{Lower(type)}";

    public static string GetCreatureSizeDescription(CreatureSize size) => size switch
    {
        CreatureSize.SEMI_BOSS => "teamselection.label.subboss",
        CreatureSize.BOSS => "teamselection.label.boss",
        CreatureSize.TITAN => "teamselection.label.raidboss",
        _ => "",
    };

    public static string GetSkillTreeMainAttributeName(CreatureAttribute mainAttribute) => mainAttribute switch
    {
        CreatureAttribute.HEALTH => "skill_tree.main_stat.hp",
        CreatureAttribute.ATTACK => "skill_tree.main_stat.atk",
        CreatureAttribute.DEFENSE => "skill_tree.main_stat.def",
        _ => "",
    };

    // Gear
    public static string GearSlot(GearSlotType slotType) => $"gear.{Lower(slotType)}.name";
    public static string GearSetName(string setId) => $"gear.set.{setId}.name";
    public static string GearSetFullName(string setId) => $"gear.set.{setId}.set_name";
    public static string GearSetLongName(string setId) => $"gear.set.{setId}.long_name";
    public static string GearSetLabel(string setId) => $"gear.set.{setId}.label";
    public static string GearSetTooltipDescription(string setId) => $"gear.set.{setId}.tooltip_description";
    public static string SetTooltipDescription(string setId) => $"gear.set.{setId}.equipped_description";
    public static string GearMainStat(Statistics stat) => ShortStat(stat) is { } name ? $"gear.upgrade_panel.main_stat.{name}" : stat.ToString();
    public static string GearSubStat(Statistics stat) => ShortStat(stat) is { } name ? $"gear.upgrade_panel.additional_stat.{name}" : stat.ToString();

    static string? ShortStat(Statistics stat) => stat switch
    {
        Statistics.HEALTH => "hp",
        Statistics.ATTACK => "atk",
        Statistics.DEFENSE => "def",
        Statistics.SPEED => "spd",
        Statistics.RESISTANCE => "res",
        Statistics.ACCURACY => "acc",
        Statistics.CRI_CHANCE => "c_rate",
        Statistics.CRI_DAMAGE => "c_dmg",
        _ => null,
    };

    // Maps, regions, web and library pages
    public static string RegionName(string id) => $"region.{id}.name";
    public static string RegionIconLabel(string id) => $"region.{id}.icon_label";
    public static string HexMapTileName(string id) => Lower($"hexmaptile.{id}.name");
    public static string HexMapTileDescription(string id) => Lower($"hexmaptile.{id}.description");
    public static string HexMapTileContentName(string id) => Lower($"hexmaptile.{id}.content_name");
    public static string HexMapTileButton(string id) => Lower($"hexmaptile.{id}.button");

    // Shop
    public static string ShopHeaderLabel(string groupId) => $"shop.offer_group.{groupId}";
    public static string ShopOfferName(string offerId) => $"shop.offers.{offerId}.title";
    public static string ShopOfferDescription(string offerId) => $"shop.offers.{offerId}.description";
    public static string ShopGroupOffer(string color) => $"shop.color_selector.purchase.{color}";
    public static string GetOfferLimit(int value) => $"shop.offer.limit_{value}";

    // Guilds, titans and guild war
    public static string GetGuildRankLabel(GuildMemberRank memberRank, Gender gender) => $"guild.rank.{Lower(gender)}.{Lower(memberRank)}";
    public static string GetTitanRewardChestName(int tierId, TitanRewardType rewardType) =>
        $"guild.titans.chest.{(rewardType == TitanRewardType.GUILD ? "guild_" : "")}tier_{tierId}";
    public static string GetWarFieldName(string fieldName) => $"guild_war.field.{Lower(fieldName)}.name";
    public static string GetTrapName(string trap) => $"guild_war.traps.{trap}.name";
    public static string GetTrapDescription(string trap) => $"guild_war.traps.{trap}.description";
    public static string GetWarTimerDescriptionFromPhase(WarPhase phase) => PhaseName(phase) is { } name ? $"guild_war.war_map.header.phase.{name}" : "";
    public static string GetLobbyWarTimerDescriptionFromPhase(WarPhase warPhase) =>
        PhaseName(warPhase) is { } name ? $"guild_war.war_map.header.phase_lobby.{name}" : "";

    static string? PhaseName(WarPhase phase) => phase switch
    {
        WarPhase.UNAVAILABLE => "unavailable",
        WarPhase.PRE_SIGN_UP or WarPhase.POST_SIGN_UP => "sign_up",
        WarPhase.PREPARATION => "preparation",
        WarPhase.PLANNING => "planning",
        WarPhase.WAR => "war",
        _ => null,
    };

    static string Lower(Enum value) => Lower(value.ToString());
    static string Lower(string text) => text.ToLowerInvariant();
}
