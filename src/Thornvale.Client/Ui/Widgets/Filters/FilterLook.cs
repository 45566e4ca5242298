using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Filters;
using Buff = Thornvale.Client.Services.Filters.HeroesStatusesBuffFilter;
using Debuff = Thornvale.Client.Services.Filters.HeroesStatusesDebuffFilter;
using Skill = Thornvale.Client.Services.Filters.HeroesSkillFilter;
using Stat = Thornvale.Client.Services.Filters.GearFilter.GearStats;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>How a value looks on the button of a filter.</summary>
/// <param name="Picture">The name of its picture.</param>
/// <param name="LabelIds">The key of its words. Pictures that speak for themselves need none.</param>
/// <param name="Label">Words in place of a key.</param>
public sealed record FilterLook(string Picture, string LabelIds = "", string Label = "")
{
    public bool IsSmall => LabelIds.Length == 0;

    public static FilterLook Of(object value) => value switch
    {
        TileColor color => new($"tile_{Lower(color)}"),
        int stars => new("star_big", Label: $"{stars}"),
        GearFilter.GearRank rank => new("star_big", Label: $"{(int)rank}"),
        CreatureRarity rarity => new($"slot_{Lower(rarity)}", LocalizationHelper.Rarity(rarity)),
        CreatureClass heroClass => new($"class_{Lower(heroClass)}", LocalizationHelper.CreatureClass(heroClass)),
        CreatureFaction faction => new(AssetPaths.FactionIcon(faction, small: true), LocalizationHelper.CreatureFactionName(faction)),
        GearSlotType slot => new(SlotPicture(slot), LocalizationHelper.GearSlot(slot)),
        string gearSet => new(gearSet + "_amulet", LocalizationHelper.GearSetName(gearSet)),
        RelicRole role => new(RolePicture(role.ToString()), LocalizationHelper.RelicRole(role)),
        BoosterCategory category => new(RolePicture(category.ToString()), $"filters.booster.{Lower(category)}"),
        _ => new(Pictures.GetValueOrDefault(value, ""), $"filters.{Kinds.GetValueOrDefault(value.GetType(), "")}.{Lower(value)}"),
    };

    /// <summary>How the keys of their texts go on.</summary>
    static readonly Dictionary<Type, string> Kinds = new()
    {
        [typeof(MembersFilter.MemberStatus)] = "war_member", [typeof(CreatureLockFilter)] = "lock",
        [typeof(HeroesLeaderSkillStatFilter)] = "stat", [typeof(HeroesLeaderSkillAreaFilter)] = "area",
        [typeof(Skill)] = "skill", [typeof(Buff)] = "buff", [typeof(Debuff)] = "debuff", [typeof(ToggleDummiesOptionsFilter)] = "dummies",
        [typeof(Stat)] = "gear_stat", [typeof(GearFilter.GearCheckBox)] = "gear", [typeof(RelicFilterSet.SpecialFilters)] = "relic",
        [typeof(InboxFilter.Category)] = "inbox",
        [typeof(SquadsFilter.SetStatus)] = "squad", [typeof(SquadsFilter.WinRatio)] = "squad", [typeof(SquadsFilter.CheckBox)] = "squad",
    };

    static readonly Dictionary<object, string> Pictures = new()
    {
        [MembersFilter.MemberStatus.TAKING_PART] = "feature_guild_wars", [MembersFilter.MemberStatus.NOT_TAKING_PART] = "feature_vale",

        [CreatureLockFilter.LOCKED] = "sign_lock", [CreatureLockFilter.UNLOCKED] = "sign_unlock", [CreatureLockFilter.TRAINING] = "feature_training",
        [CreatureLockFilter.FUSION] = "feature_altar", [CreatureLockFilter.LEADER] = "leader", [CreatureLockFilter.ARENA] = "feature_arena",

        [HeroesLeaderSkillStatFilter.ATTACK] = "stat_attack", [HeroesLeaderSkillStatFilter.HEALTH] = "stat_health",
        [HeroesLeaderSkillStatFilter.DEFENSE] = "stat_defense", [HeroesLeaderSkillStatFilter.SPEED] = "stat_speed",
        [HeroesLeaderSkillStatFilter.CRI_CHANCE] = "stat_critical", [HeroesLeaderSkillStatFilter.CRI_DAMAGE] = "stat_critical_damage",
        [HeroesLeaderSkillStatFilter.RESISTANCE] = "stat_resistance", [HeroesLeaderSkillStatFilter.MANA] = "stat_mana",
        [HeroesLeaderSkillStatFilter.ACCURACY] = "stat_accuracy",

        [HeroesLeaderSkillAreaFilter.CAMPAIGN] = "feature_campaign", [HeroesLeaderSkillAreaFilter.DUNGEON] = "feature_dungeons",
        [HeroesLeaderSkillAreaFilter.PVP] = "feature_arena", [HeroesLeaderSkillAreaFilter.GUILD] = "feature_guild",
        [HeroesLeaderSkillAreaFilter.TARGET_RED] = "tile_red", [HeroesLeaderSkillAreaFilter.TARGET_GREEN] = "tile_green",
        [HeroesLeaderSkillAreaFilter.TARGET_BLUE] = "tile_blue", [HeroesLeaderSkillAreaFilter.TARGET_YELLOW] = "tile_yellow",
        [HeroesLeaderSkillAreaFilter.TARGET_PURPLE] = "tile_purple",

        [Skill.CLEANS] = "effect_immunity", [Skill.STRIP] = "effect_status_block", [Skill.IGNORE_DEF] = "effect_defense_down", [Skill.REVIVE] = "effect_phoenix",
        [Skill.HEAL] = "effect_regeneration", [Skill.MANA_ADD] = "effect_mana_flow", [Skill.BASED_ATK] = "stat_attack", [Skill.BASED_DEF] = "stat_defense",
        [Skill.BASED_HP] = "stat_health", [Skill.BASED_SPD] = "stat_speed", [Skill.BASED_ACC] = "stat_accuracy", [Skill.BASED_RES] = "stat_resistance",
        [Skill.RECAST] = "effect_revenge", [Skill.MULTI_HIT] = "effect_counter", [Skill.SINGLE_TARGET] = "effect_assassin_mark",
        [Skill.AOE_TARGET] = "effect_guard", [Skill.SELF_TARGET] = "effect_aura",

        [Buff.REFLECT] = "effect_reflect", [Buff.TAUNT] = "effect_taunt", [Buff.IMMUNITY] = "effect_immunity", [Buff.INVINCIBLE] = "effect_unkillable",
        [Buff.RECOVERY] = "effect_regeneration", [Buff.MANA_BREATH] = "effect_mana_gain_up", [Buff.INCREASE_SPEED] = "effect_speed_up",
        [Buff.INCREASE_ACC] = "effect_accuracy_up", [Buff.INCREASE_RES] = "effect_resistance_up", [Buff.INCREASE_DEF] = "effect_defense_up",
        [Buff.INCREASE_CRI_DMG] = "effect_critical_damage_up", [Buff.INCREASE_CRI_CHANCE] = "effect_critical_chance_up",
        [Buff.INCREASE_ATT] = "effect_attack_up", [Buff.SOUL_LINK] = "effect_share_damage", [Buff.COLOR_MASTER] = "effect_color_strong",
        [Buff.BOARD_KING] = "effect_moves_up", [Buff.SHIELD] = "effect_shield", [Buff.FORTIFY] = "effect_ability_taken_down",
        [Buff.SOUL_REPLENISH] = "effect_mana_flow", [Buff.VAMPIRISM] = "effect_vampirism", [Buff.SPELL_SHIELD] = "effect_spell_shield",
        [Buff.SOUL_ENLIGHTENMENT] = "effect_focus", [Buff.INDESTRUCTIBLE] = "effect_indestructible", [Buff.PINATA] = "effect_pinata",

        [Debuff.PROVOKE] = "effect_provoke", [Debuff.FREEZE] = "effect_freeze", [Debuff.SLEEP] = "effect_sleep", [Debuff.HEAL_BLOCK] = "effect_unrecoverable",
        [Debuff.CURSE] = "effect_curse", [Debuff.BLEED] = "effect_bleed", [Debuff.POISON] = "effect_poison", [Debuff.BURN] = "effect_burn",
        [Debuff.SILENCE] = "effect_silence", [Debuff.STUN] = "effect_stun", [Debuff.MANA_CHOKE] = "effect_mana_gain_down",
        [Debuff.DECREASE_SPEED] = "effect_speed_down", [Debuff.DECREASE_ACC] = "effect_accuracy_down", [Debuff.DECREASE_RES] = "effect_resistance_down",
        [Debuff.DECREASE_DEF] = "effect_defense_down", [Debuff.DECREASE_CRI_DMG] = "effect_critical_damage_down",
        [Debuff.DECREASE_CRI_CHANCE] = "effect_critical_chance_down", [Debuff.DECREASE_ATT] = "effect_attack_down",
        [Debuff.COLOR_BLINDNESS] = "effect_color_weak", [Debuff.BOARD_JESTER] = "effect_moves_down", [Debuff.LIFE_LEECH] = "effect_life_leech",
        [Debuff.MANA_LEECH] = "effect_mana_leech", [Debuff.ASSASSIN_MARK] = "effect_assassin_mark", [Debuff.VULNERABILITY] = "effect_ability_taken_up",
        [Debuff.DEATH] = "effect_revenge", [Debuff.BOMB] = "effect_bomb", [Debuff.STATUS_BLOCK] = "effect_status_block",
        [Debuff.SOUL_CORRUPTION] = "effect_mana_drain",

        [ToggleDummiesOptionsFilter.SHOW_DUMMIES] = "effect_pinata", [ToggleDummiesOptionsFilter.HIDE_DUMMIES] = "sign_hero",

        [GearFilter.GearCheckBox.EQUIPPED_GEAR] = "sign_hero", [GearFilter.GearCheckBox.NEW_GEAR] = "effect_pinata",
        [Stat.HP] = "stat_health", [Stat.HP_PERCENT] = "stat_health", [Stat.ATK] = "stat_attack", [Stat.ATK_PERCENT] = "stat_attack",
        [Stat.DEF] = "stat_defense", [Stat.DEF_PERCENT] = "stat_defense", [Stat.SPD] = "stat_speed", [Stat.C_RATE] = "stat_critical",
        [Stat.C_DMG] = "stat_critical_damage", [Stat.RES] = "stat_resistance", [Stat.ACC] = "stat_accuracy",

        [RelicFilterSet.SpecialFilters.SHOW_USED_RELIC] = "sign_hero", [RelicFilterSet.SpecialFilters.HIDE_NON_UPGRADED_RELICS] = "sign_up",
        [RelicFilterSet.SpecialFilters.HIDE_NON_AVAILABLE_RELICS] = "sign_no",

        [InboxFilter.Category.EQUIPMENT] = "gear_weapon_rare", [InboxFilter.Category.POTIONS] = "item_healing_potion_icon",
        [InboxFilter.Category.HEROES] = "feature_heroes", [InboxFilter.Category.SCROLLS] = "item_scroll_gold_icon",
        [InboxFilter.Category.RESOURCES] = "item_coin_icon",
        [InboxFilter.Category.BOOSTERS] = "item_boost_7d_icon", [InboxFilter.Category.OTHERS] = "effect_pinata",

        [SquadsFilter.SetStatus.SET] = "war_squad_blue", [SquadsFilter.SetStatus.UNSET] = "war_squad_lost",
        [SquadsFilter.WinRatio.POSITIVE] = "sign_up", [SquadsFilter.WinRatio.NEGATIVE] = "sign_no", [SquadsFilter.CheckBox.ONLY_MINE] = "sign_hero",
    };

    static string RolePicture(string role) => role[0] switch { 'O' => "stat_attack", 'D' => "stat_defense", _ => "class_support" };

    static string SlotPicture(GearSlotType slot) => slot switch
    {
        GearSlotType.WEAPON => "gear_weapon_rare",
        GearSlotType.HEAD => "gear_helmet_rare",
        GearSlotType.OFF_HAND => "gear_amulet_rare",
        GearSlotType.GLOVES => "gear_gloves_rare",
        GearSlotType.ARMOR => "gear_armor_rare",
        _ => "gear_boots_rare",
    };

    static string Lower(object value) => value.ToString()!.ToLowerInvariant();
}
