using System.Globalization;
using Thornvale.Combat.Rules;
using static Thornvale.Client.Services.Filters.HeroBuffStatusTag;
using static Thornvale.Client.Services.Filters.HeroDebuffStatusTag;
using static Thornvale.Client.Services.Filters.HeroSkillTag;

namespace Thornvale.Client.Services.Filters;

/// <summary>
/// Reads from the configuration what the skills of each kind of hero do, once for each kind. Whoever tests heroes prepares their tags first.
/// </summary>
public sealed class HeroTagService(GameConfig config, ILog log)
{
    readonly Dictionary<string, HeroTagStruct> _heroTags = [];
    string? _version;

    public void PrepareTags(IEnumerable<Creature> heroes)
    {
        foreach (var hero in heroes) SetTags(hero.CreatureConfigId, hero.LeaderSkillConfigId, hero.PassiveAbilities, hero.SkillConfigId);
    }

    public void PrepareTags(IEnumerable<CreatureConfig> heroes)
    {
        foreach (var hero in heroes) SetTags(hero.CreatureConfigId, hero.LeaderSkillConfigId, hero.PassiveAbilities, hero.SkillConfigId);
    }

    /// <summary>Whether the hero has any of the tags.</summary>
    public bool CheckSkillTag(string creatureConfigId, HeroSkillTag mask) => (_heroTags.GetValueOrDefault(creatureConfigId).SkillFlags & mask) != 0;

    public bool CheckStatusTag(string creatureConfigId, HeroBuffStatusTag buffs, HeroDebuffStatusTag debuffs)
    {
        var tags = _heroTags.GetValueOrDefault(creatureConfigId);
        return (tags.BuffStatusTag & buffs) != 0 || (tags.DebuffStatusTag & debuffs) != 0;
    }

    /// <summary>Whether the hero has one of the values that filters offer. What skills do has its tags in the order of those values.</summary>
    public bool Has(CreatureConfig hero, Enum value)
    {
        bool Skill(HeroSkillTag first) => CheckSkillTag(hero.CreatureConfigId, (HeroSkillTag)Tag((long)first));
        long Tag(long first) => first << Convert.ToInt32(value, CultureInfo.InvariantCulture);
        return value switch
        {
            TileColor color => hero.Color == color,
            CreatureRarity rarity => hero.Rarity == rarity,
            CreatureClass heroClass => hero.Class == heroClass,
            CreatureFaction faction => hero.Faction == faction,
            HeroesLeaderSkillStatFilter => Skill(LEADER_SKILL_STAT_ATTACK),
            HeroesLeaderSkillAreaFilter => Skill(LEADER_SKILL_BATTLE_MODE_CAMPAIGN),
            HeroesSkillFilter => Skill(HERO_SKILL_CLEANS),
            HeroesStatusesBuffFilter => CheckStatusTag(hero.CreatureConfigId, (HeroBuffStatusTag)Tag((long)HERO_STATUS_BUFF_REFLECT), default),
            HeroesStatusesDebuffFilter => CheckStatusTag(hero.CreatureConfigId, default, (HeroDebuffStatusTag)Tag((long)HERO_STATUS_DEBUFF_PROVOKE)),
            _ => false,
        };
    }

    void SetTags(string id, string leaderSkillId, string[] passiveIds, string skillId)
    {
        if (_version != config.VersionHash) _heroTags.Clear(); // the skills may do something else now
        _version = config.VersionHash;
        if (_heroTags.ContainsKey(id)) return;

        List<PassiveAbilityConfig> passives = [];
        foreach (var passive in passiveIds) Expand(passive, passives);
        List<BaseSkillConfig> skills = [];
        if (config.SkillsConfig.GetSkillConfig(skillId) != null)
        {
            Expand(skillId, skills);
            foreach (var passive in passives) Expand(passive.SkillId, skills);
        }
        var flags = LeaderTags(leaderSkillId);
        foreach (var skill in skills) flags |= TypeTag(skill) | ScopeTag(skill) | (skill.RepeatCount >= 1 ? HERO_SKILL_MULTI_HIT : 0);
        if (passives.Exists(IsRecast)) flags |= HERO_SKILL_RECAST;

        var (buffs, debuffs) = (default(HeroBuffStatusTag), default(HeroDebuffStatusTag));
        foreach (var skill in skills.OfType<TimedEffectSkillConfig>())
        {
            if (config.TimedEffectsConfig.GetTimedEffectConfig(skill.TimeEffectId) is not { } effect) continue;
            if (TimedEffectSystem.IsBeneficial(effect)) buffs |= BuffTag(effect); else debuffs |= DebuffTag(effect);
        }
        _heroTags.Add(id, new(flags, buffs, debuffs));
    }

    /// <summary>Abilities can consist of others, to any depth.</summary>
    void Expand(string id, List<PassiveAbilityConfig> found)
    {
        if (config.PassiveAbilitiesConfig.GetConfig(id) is not { } ability || found.Contains(ability)) return;
        if (ability.ElementIds.Length == 0) found.Add(ability);
        foreach (var element in ability.ElementIds) Expand(element, found);
    }

    void Expand(string id, List<BaseSkillConfig> found)
    {
        if (config.SkillsConfig.GetSkillConfig(id) is not { } skill || found.Contains(skill)) return;
        if (skill is not CompositeSkillConfig composite) found.Add(skill);
        else foreach (var element in composite.ElementIds) Expand(element, found);
    }

    static bool IsRecast(PassiveAbilityConfig ability) => ability.Category.Contains("recast", StringComparison.Ordinal);

    HeroSkillTag LeaderTags(string id)
    {
        if (config.PassiveAbilitiesConfig.GetConfig(id) is not { } ability) return HeroSkillTag.NONE;
        var elements = ability.Category == "composite" ? ability.ElementIds.Select(config.PassiveAbilitiesConfig.GetConfig).OfType<PassiveAbilityConfig>() : [];
        return elements.Prepend(ability).SelectMany(part => part.CreatureMods).Select(config.CreatureMods.GetConfig).OfType<CreatureModConfig>()
            .Aggregate(AreaTag(ability.Condition) | TargetTag(ability.Condition), (tags, mod) => tags | StatTag(mod.Category));
    }

    static HeroSkillTag AreaTag(string condition)
    {
        const string Mode = "battle.mode."; // no text, but a word of conditions
        if (!condition.Contains(Mode, StringComparison.Ordinal)) // it works everywhere
            return LEADER_SKILL_BATTLE_MODE_CAMPAIGN | LEADER_SKILL_BATTLE_MODE_DUNGEON | LEADER_SKILL_BATTLE_MODE_PVP | LEADER_SKILL_BATTLE_MODE_GUILD;
        bool Has(string mode) => condition.Contains(Mode + mode, StringComparison.Ordinal);
        return Has("dungeon") ? LEADER_SKILL_BATTLE_MODE_DUNGEON
            : Has("pvp") ? LEADER_SKILL_BATTLE_MODE_PVP
            : Has("titan") || Has("guild_war") ? LEADER_SKILL_BATTLE_MODE_GUILD
            : HeroSkillTag.NONE;
    }

    static HeroSkillTag TargetTag(string condition)
    {
        bool Has(string color) => condition.Contains("target.color." + color, StringComparison.Ordinal);
        return Has("red") ? LEADER_SKILL_TARGET_RED
            : Has("green") ? LEADER_SKILL_TARGET_GREEN
            : Has("blue") ? LEADER_SKILL_TARGET_BLUE
            : Has("yellow") ? LEADER_SKILL_TARGET_YELLOW
            : Has("purple") ? LEADER_SKILL_TARGET_PURPLE
            : HeroSkillTag.NONE;
    }

    HeroSkillTag StatTag(CreatureModCategory category) => category switch
    {
        CreatureModCategory.MOD_HEALTH or CreatureModCategory.MOD_BASE_HEALTH => LEADER_SKILL_STAT_HEALTH,
        CreatureModCategory.MOD_ATTACK or CreatureModCategory.MOD_BASE_ATTACK => LEADER_SKILL_STAT_ATTACK,
        CreatureModCategory.MOD_DEFENSE or CreatureModCategory.MOD_BASE_DEFENSE => LEADER_SKILL_STAT_DEFENSE,
        CreatureModCategory.MOD_SPEED or CreatureModCategory.MOD_BASE_SPEED => LEADER_SKILL_STAT_SPEED,
        CreatureModCategory.MOD_CRITICAL_CHANCE or CreatureModCategory.MOD_BASE_CRITICAL_CHANCE => LEADER_SKILL_STAT_CRI_CHANCE,
        CreatureModCategory.MOD_CRITICAL_DAMAGE or CreatureModCategory.MOD_BASE_CRITICAL_DAMAGE => LEADER_SKILL_STAT_CRI_DAMAGE,
        CreatureModCategory.MOD_RESISTANCE or CreatureModCategory.MOD_BASE_RESISTANCE => LEADER_SKILL_STAT_RESISTANCE,
        CreatureModCategory.MOD_MANA_GAIN or CreatureModCategory.MOD_BASE_MANA_GAIN => LEADER_SKILL_STAT_MANA,
        CreatureModCategory.MOD_ACCURACY or CreatureModCategory.MOD_BASE_ACCURACY => LEADER_SKILL_STAT_ACCURACY,
        _ => Untagged<HeroSkillTag>($"Creature mod config with type {category} not added to hero SKILL tags"),
    };

    HeroSkillTag TypeTag(BaseSkillConfig skill) => skill.Type switch
    {
        SkillType.ATTACK => skill is AttackSkillConfig attack
            ? SourceTag(attack.BaseSource) | (attack.TrueDamage || attack.ArmorPiercing > 0 ? HERO_SKILL_IGNORE_DEF : 0)
            : HeroSkillTag.NONE,
        SkillType.HEAL => HERO_SKILL_HEAL,
        SkillType.MANA => HERO_SKILL_MANA_ADD,
        SkillType.RESURRECT => HERO_SKILL_REVIVE,
        SkillType.REMOVE_EFFECTS => skill switch
        {
            RemoveEffectSkillConfig { Beneficial: true } => HERO_SKILL_STRIP,
            RemoveEffectSkillConfig { Disadvantageous: true } => HERO_SKILL_CLEANS,
            _ => HeroSkillTag.NONE,
        },
        SkillType.COMPOSITE or SkillType.TIME_EFFECT => HeroSkillTag.NONE,
        SkillType.CHANGE_EFFECT or SkillType.LIFE_FILL or SkillType.CHANGE_COUNTER or SkillType.SET_COUNTER => HeroSkillTag.NONE, // no filter asks for them
        _ => Untagged<HeroSkillTag>($"Base skill config with type {skill.Type} not added to hero SKILL tags!"),
    };

    static HeroSkillTag SourceTag(BaseSourceType source) => source switch
    {
        // An attack that names no source grows with the attack, too.
        BaseSourceType.UNDEFINED or BaseSourceType.INVOKER_ATTACK or BaseSourceType.TARGET_ATTACK => HERO_SKILL_BASED_ATK,
        BaseSourceType.INVOKER_DEFENSE or BaseSourceType.TARGET_DEFENSE => HERO_SKILL_BASED_DEF,
        BaseSourceType.INVOKER_HEALTH or BaseSourceType.INVOKER_MISSING_HEALTH or BaseSourceType.INVOKER_MAX_HEALTH
            or BaseSourceType.TARGET_HEALTH or BaseSourceType.TARGET_MISSING_HEALTH or BaseSourceType.TARGET_MAX_HEALTH => HERO_SKILL_BASED_HP,
        BaseSourceType.INVOKER_SPEED or BaseSourceType.TARGET_SPEED => HERO_SKILL_BASED_SPD,
        BaseSourceType.INVOKER_ACCURACY or BaseSourceType.TARGET_ACCURACY => HERO_SKILL_BASED_ACC,
        BaseSourceType.INVOKER_RESISTANCE or BaseSourceType.TARGET_RESISTANCE => HERO_SKILL_BASED_RES,
        _ => HeroSkillTag.NONE,
    };

    HeroSkillTag ScopeTag(BaseSkillConfig skill) => skill.Scope switch
    {
        SkillScope.SELF => HERO_SKILL_SELF_TARGET,
        SkillScope.ATTACKER_TARGET or SkillScope.ATTACKER_TARGET_EXCLUDE_SELF or SkillScope.ATTACKER_TARGET_AVOID_SELF
            or SkillScope.DEFENDER_TARGET => HERO_SKILL_SINGLE_TARGET,
        > SkillScope.UNDEFINED and <= SkillScope.DEFENDER_CHAIN => HERO_SKILL_AOE_TARGET,
        _ => Untagged<HeroSkillTag>($"Base skill config with scope {skill.Scope} not added to hero SKILL tags!"),
    };

    HeroBuffStatusTag BuffTag(TimedEffectConfig effect) => effect.Category switch
    {
        TimedEffectCategory.MOD_CRITICAL_CHANCE => HERO_STATUS_BUFF_INCREASE_CRI_CHANCE,
        TimedEffectCategory.MOD_CRIRITAL_DAMAGE => HERO_STATUS_BUFF_INCREASE_CRI_DMG,
        TimedEffectCategory.MOD_RESISTANCE => HERO_STATUS_BUFF_INCREASE_RES,
        TimedEffectCategory.MOD_MANA_GAIN => HERO_STATUS_BUFF_MANA_BREATH,
        TimedEffectCategory.MOD_ACCURACY => HERO_STATUS_BUFF_INCREASE_ACC,
        TimedEffectCategory.MOD_DEFENSE => HERO_STATUS_BUFF_INCREASE_DEF,
        TimedEffectCategory.MOD_ATTACK => HERO_STATUS_BUFF_INCREASE_ATT,
        TimedEffectCategory.MOD_SPEED => HERO_STATUS_BUFF_INCREASE_SPEED,
        TimedEffectCategory.ATTACK_TILE_COLOR => HERO_STATUS_BUFF_COLOR_MASTER,
        TimedEffectCategory.HEALTH_CHANGING => Named(effect, "recovery") || Named(effect, "regeneration") ? HERO_STATUS_BUFF_RECOVERY : 0,
        TimedEffectCategory.UNKILLABLE => HERO_STATUS_BUFF_INVINCIBLE,
        TimedEffectCategory.IMMUNITY => HERO_STATUS_BUFF_IMMUNITY,
        TimedEffectCategory.REFLECT => HERO_STATUS_BUFF_REFLECT,
        TimedEffectCategory.TAUNT => HERO_STATUS_BUFF_TAUNT,
        TimedEffectCategory.SHARE_DAMAGE => HERO_STATUS_BUFF_SOUL_LINK,
        TimedEffectCategory.MATCH_COUNT => HERO_STATUS_BUFF_BOARD_KING,
        TimedEffectCategory.ABILITY_DAMAGE_MODIFIER => HERO_STATUS_BUFF_FORTIFY,
        TimedEffectCategory.SHIELD => HERO_STATUS_BUFF_SHIELD,
        TimedEffectCategory.MANA_CHANGING => HERO_STATUS_BUFF_SOUL_REPLENISH,
        TimedEffectCategory.VAMPIRISM => HERO_STATUS_BUFF_VAMPIRISM,
        TimedEffectCategory.SPELL_SHIELD => HERO_STATUS_BUFF_SPELL_SHIELD,
        TimedEffectCategory.APPLY_MANA_MODIFIER => HERO_STATUS_BUFF_SOUL_ENLIGHTENMENT,
        TimedEffectCategory.INDESTRUCTIBLE => HERO_STATUS_BUFF_INDESTRUCTIBLE,
        TimedEffectCategory.PINATA => HERO_STATUS_BUFF_PINATA,
        TimedEffectCategory.ATTACK_DAMAGE_MODIFIER or TimedEffectCategory.HEAL_RECEIVED_MOD => 0, // no filter asks for them
        _ => Untagged<HeroBuffStatusTag>($"No buff status found for {effect.Category}"),
    };

    HeroDebuffStatusTag DebuffTag(TimedEffectConfig effect) => effect.Category switch
    {
        TimedEffectCategory.MOD_CRITICAL_CHANCE => HERO_STATUS_DEBUFF_DECREASE_CRI_CHANCE,
        TimedEffectCategory.MOD_CRIRITAL_DAMAGE => HERO_STATUS_DEBUFF_DECREASE_CRI_DMG,
        TimedEffectCategory.MOD_RESISTANCE => HERO_STATUS_DEBUFF_DECREASE_RES,
        TimedEffectCategory.MOD_MANA_GAIN => HERO_STATUS_DEBUFF_MANA_CHOKE,
        TimedEffectCategory.MOD_ACCURACY => HERO_STATUS_DEBUFF_DECREASE_ACC,
        TimedEffectCategory.MOD_DEFENSE => HERO_STATUS_DEBUFF_DECREASE_DEF,
        TimedEffectCategory.MOD_ATTACK => HERO_STATUS_DEBUFF_DECREASE_ATT,
        TimedEffectCategory.MOD_SPEED => HERO_STATUS_DEBUFF_DECREASE_SPEED,
        TimedEffectCategory.ATTACK_TILE_COLOR => HERO_STATUS_DEBUFF_COLOR_BLINDNESS,
        TimedEffectCategory.HEALTH_CHANGING => Named(effect, "bleed") ? HERO_STATUS_DEBUFF_BLEED
            : Named(effect, "poison") ? HERO_STATUS_DEBUFF_POISON
            : Named(effect, "burn") ? HERO_STATUS_DEBUFF_BURN : 0,
        TimedEffectCategory.UNRECOVERABLE => HERO_STATUS_DEBUFF_HEAL_BLOCK,
        TimedEffectCategory.PROVOKE => HERO_STATUS_DEBUFF_PROVOKE,
        TimedEffectCategory.SILENCE => HERO_STATUS_DEBUFF_SILENCE,
        TimedEffectCategory.FREEZE => HERO_STATUS_DEBUFF_FREEZE,
        TimedEffectCategory.SLEEP => HERO_STATUS_DEBUFF_SLEEP,
        TimedEffectCategory.CURSE => HERO_STATUS_DEBUFF_CURSE,
        TimedEffectCategory.STUN => HERO_STATUS_DEBUFF_STUN,
        TimedEffectCategory.MATCH_COUNT => HERO_STATUS_DEBUFF_BOARD_JESTER,
        TimedEffectCategory.ABILITY_DAMAGE_MODIFIER => HERO_STATUS_DEBUFF_VULNERABILITY,
        TimedEffectCategory.ASSASSIN_MARK => HERO_STATUS_DEBUFF_ASSASSIN_MARK,
        TimedEffectCategory.LIFE_LEECH => HERO_STATUS_DEBUFF_LIFE_LEECH,
        TimedEffectCategory.MANA_LEECH => HERO_STATUS_DEBUFF_MANA_LEECH,
        TimedEffectCategory.BOMB => Named(effect, "death") ? HERO_STATUS_DEBUFF_DEATH : Named(effect, "bomb") ? HERO_STATUS_DEBUFF_BOMB : 0,
        TimedEffectCategory.STATUS_BLOCK => HERO_STATUS_DEBUFF_STATUS_BLOCK,
        TimedEffectCategory.APPLY_MANA_MODIFIER => HERO_STATUS_DEBUFF_SOUL_CORRUPTION,
        TimedEffectCategory.ATTACK_DAMAGE_MODIFIER or TimedEffectCategory.HEAL_RECEIVED_MOD or TimedEffectCategory.RESURRECT_HEAL_RECEIVED_MOD
            or TimedEffectCategory.RESTRAIN_CRITICAL_HITS or TimedEffectCategory.MANA_CHANGING or TimedEffectCategory.CREATURE_COLOR
            or TimedEffectCategory.DEFENSE_FROM_TILE_COLOR => 0,
        _ => Untagged<HeroDebuffStatusTag>($"Timed effect config with category {effect.Category} not added to hero STATUS tags!"),
    };

    static bool Named(TimedEffectConfig effect, string word) => effect.TimedEffectId.Contains(word, StringComparison.Ordinal);

    /// <summary>No filter asks for it.</summary>
    T Untagged<T>(string warning) where T : struct
    {
        log.Warn(warning);
        return default;
    }
}
