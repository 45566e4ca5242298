using System.Collections.Frozen;
using System.Collections.Immutable;
using static Thornvale.Core.Model.Battle.CreatureModCategory;

namespace Thornvale.Combat.Engine;

/// <summary>Makes the modifiers that passive abilities name.</summary>
public sealed class CreatureModFactory(CreatureModsConfig configs)
{
    /// <summary>What each kind does to a creature.</summary>
    static readonly FrozenDictionary<CreatureModCategory, Action<CreatureModStat, CreatureBattleState>> Kinds =
        new Dictionary<CreatureModCategory, Action<CreatureModStat, CreatureBattleState>>
        {
            [MOD_ATTACK] = (mod, target) => target.StatusRate(mod.Change(target, target.TotalAttack, target.GetExtraPriority())),
            [MOD_DEFENSE] = (mod, target) => target.Defense = mod.Change(target, target.Defense, target.Creature.Defense),
            [MOD_SPEED] = (mod, target) => target.SpeedGainFactor = mod.ChangeReal(target, target.SpeedGainFactor, target.SpeedGainFactor),
            [MOD_CRITICAL_CHANCE] = (mod, target) =>
                target.CriticalChance = mod.ChangeReal(target, target.CriticalChance, target.Creature.CriticalChanceFactor),
            [MOD_CRITICAL_DAMAGE] = (mod, target) =>
                target.CriticalDamageFactor = mod.ChangeReal(target, target.CriticalDamageFactor, target.Creature.CriticalDamageFactor),
            [MOD_RESISTANCE] = (mod, target) => target.Resistance = mod.Change(target, target.Resistance, target.Resistance),
            [MOD_MANA_GAIN] = (mod, target) => target.ManaGainFactor = mod.ChangeRounded(target, target.ManaGainFactor, target.Creature.ManaGainFactor),
            [MOD_ACCURACY] = (mod, target) => target.Accuracy = mod.Change(target, target.Accuracy, target.Creature.Accuracy),

            [MOD_BASE_ATTACK] = (mod, target) =>
            {
                target.ModsRate(mod.Change(target, target.TotalAttack, target.GetExtraPriority()));
                target.StatusRate(mod.Change(target, target.TotalAttack, target.Creature.BaseAttack()));
            },
            [MOD_BASE_DEFENSE] = (mod, target) => target.Defense = mod.Change(target, target.Defense, target.Creature.BaseDefense()),
            [MOD_BASE_SPEED] = (mod, target) =>
                target.SpeedGainFactor = mod.ChangeReal(target, target.SpeedGainFactor, target.Creature.BaseSpeedGainFactor()),
            [MOD_BASE_CRITICAL_CHANCE] = (mod, target) =>
                target.CriticalChance = mod.ChangeReal(target, target.CriticalChance, target.Creature.BaseCriticalChanceFactor()),
            [MOD_BASE_CRITICAL_DAMAGE] = (mod, target) =>
                target.CriticalDamageFactor = mod.ChangeReal(target, target.CriticalDamageFactor, target.Creature.BaseCriticalDamageFactor()),
            [MOD_BASE_RESISTANCE] = (mod, target) => target.Resistance = mod.Change(target, target.Resistance, target.Creature.BaseResistance()),
            [MOD_BASE_MANA_GAIN] = (mod, target) =>
                target.ManaGainFactor = mod.ChangeRounded(target, target.ManaGainFactor, target.Creature.BaseManaGainFactor()),
            [MOD_BASE_ACCURACY] = (mod, target) => target.Accuracy = mod.Change(target, target.Accuracy, target.Creature.BaseAccuracy()),

            [STATUS_RESISTANCE] = (mod, target) => target.StatusResistance.Add(mod.Config.TimeEffectType),
            [STATUS_RESISTANCE_ID] = (mod, target) => target.StatusResistanceId.Add(mod.Config.TimeEffectId),
            [MOD_STATUS_DAMAGE_RESISTANCE] = (mod, target) =>
                target.StatusDamageResistance = Math.Clamp(target.StatusDamageResistance + mod.Config.ChangeValue, 0, 1),
            [MATCH_COUNT] = (mod, target) => target.MovesLimit += Rounding.ToInt(mod.Config.ChangeValue),

            [ATTACK_DAMAGE_REDUCTION] = (mod, target) => target.AttackDamageTakenModifier -= mod.Factor,
            [ABILITY_DAMAGE_REDUCTION] = (mod, target) => target.AbilityDamageTakenModifier -= mod.Factor,
            [ATTACK_DAMAGE_MODIFICATOR] = (mod, target) => target.AttackDamageTakenModifier += mod.Factor,
            [ABILITY_DAMAGE_MODIFICATOR] = (mod, target) => target.AbilityDamageTakenModifier += mod.Factor,
            [DAMAGE_MODIFICATOR] = (mod, target) =>
            {
                target.AttackDamageTakenModifier += mod.Factor;
                target.AbilityDamageTakenModifier += mod.Factor;
            },
            [ATTACK_DAMAGE_DEAL_MODIFICATOR] = (mod, target) => target.AttackDamageDealModifier += mod.Factor,
            [ABILITY_DAMAGE_DEAL_MODIFICATOR] = (mod, target) => target.AbilityDamageDealModifier += mod.Factor,
            [DAMAGE_DEAL_MODIFICATOR] = (mod, target) =>
            {
                target.AttackDamageDealModifier += mod.Factor;
                target.AbilityDamageDealModifier += mod.Factor;
            },
            [MAXHP_DMG_MODIFICATOR_STATUS] = (mod, target) =>
                target.MaxHealthStatusDamageModifier = Math.Max(-1, target.MaxHealthStatusDamageModifier + mod.Factor),
            [MAXHP_DMG_MODIFICATOR_SKILL] = (mod, target) =>
                target.MaxHealthSkillDamageModifier = Math.Max(-1, target.MaxHealthSkillDamageModifier + mod.Factor),
            [ATTACK_ARMOR_PIERCING] = (mod, target) => target.AttackArmorPiercing += mod.Factor,
            [ABILITY_ARMOR_PIERCING] = (mod, target) => target.AbilityArmorPiercing += mod.Factor,
            [ARMOR_PIERCING] = (mod, target) =>
            {
                target.AttackArmorPiercing += mod.Factor;
                target.AbilityArmorPiercing += mod.Factor;
            },

            [APPLY_MANA_MODIFICATOR] = (mod, target) => target.ApplyManaModifier = Math.Max(-1, target.ApplyManaModifier + mod.Factor),
            [COLLECT_TILE_MANA_MOD] = (mod, target) => target.CollectTileManaModifier += mod.Factor,
            [HEAL_RECEIVED_MOD] = (mod, target) => target.HealReceivedModifier += mod.Factor,
            [RESURRECT_HEAL_RECEIVED_MOD] = (mod, target) => target.ResurrectHealReceivedModifier += mod.Factor,
            [HEAL_DEAL_MODIFICATOR] = (mod, target) => target.HealDealModifier += mod.Factor,
            [RESURRECT_HEAL_DEAL_MODIFICATOR] = (mod, target) => target.ResurrectHealDealModifier += mod.Factor,
            [SHIELD_TAKEN] = (mod, target) => target.ShieldTakenFactor += mod.Factor,

            [LIFE_BALANCE_RESISTANCE] = (_, target) => target.LifeBalanceResistance = true,
            [BLOCK_RESURRECTION] = (_, target) => target.BlockResurrection = true,
            [IGNORE_TAUNT_PROVOKE] = (_, target) => target.IgnoreTauntAndProvoke = true,
            [RESTRAIN_BLOCK_ATTACK_CRITICAL_HITS] = (_, target) => target.RestrainAttackCriticalHits = true,
            [RESTRAIN_ABILITY_CRITICAL_HITS] = (_, target) => target.RestrainAbilityCriticalHits = true,
            [RESTRAIN_CRITICAL_HITS] = (_, target) => target.RestrainAttackCriticalHits = target.RestrainAbilityCriticalHits = true,
        }.ToFrozenDictionary();

    /// <summary>Stepped kinds do the same as their plain ones, once for each step.</summary>
    static CreatureModCategory WithoutSteps(CreatureModCategory category) =>
        CreatureModStat.IsStepped(category) ? category - STEP_MOD_ATTACK + MOD_ATTACK : category;

    /// <summary>Always makes a modifier, if need be one that does nothing but tell what is wrong.</summary>
    public ICreatureMod Create(string configId) => Create(configId, []);

    ICreatureMod Create(string configId, ImmutableStack<string> parents)
    {
        if (configs.GetConfig(configId) is not { } config)
            return new ErrorCreatureMod(configId, $"Missing config for creatureMod id: '{configId}'", null);
        if (parents.Contains(configId))
            return new ErrorCreatureMod(configId, $"creatureMod id: '{configId}' contains itself", config);
        return config.Category switch
        {
            UNDEFINED => new ErrorCreatureMod(configId, $"UNDEFINED Mod Category in creatureMod id: '{configId}'", config),
            COMPOSITE => new CompositeCreatureMod(config, Array.ConvertAll(config.ElementIds, id => Create(id, parents.Push(configId)))),
            MOD_HEALTH => new CreatureMaxHealthModStat(config, false),
            MOD_BASE_HEALTH => new CreatureMaxHealthModStat(config, true),
            _ when Kinds.TryGetValue(WithoutSteps(config.Category), out var modifyStats) => new CreatureModStat(config, modifyStats),
            _ => new ErrorCreatureMod(configId, $"Unsupported creature mod: '{configId}'", config),
        };
    }

    public static float GetAttribute(CreatureBattleState target, CreatureAttribute attribute) => attribute switch
    {
        CreatureAttribute.MAX_HEALTH or CreatureAttribute.HEALTH => target.MaxHealth,
        CreatureAttribute.MANA => target.Mana,
        CreatureAttribute.ATTACK => target.TotalAttack,
        CreatureAttribute.DEFENSE => target.Defense,
        CreatureAttribute.CRIT_DAMAGE => target.CriticalDamageFactor,
        CreatureAttribute.CRIT_CHANCE => target.CriticalChance,
        CreatureAttribute.SPEED => target.SpeedGainFactor,
        CreatureAttribute.MANA_REGEN => target.ManaGainFactor,
        CreatureAttribute.RESISTANCE => target.Resistance,
        CreatureAttribute.ACCURACY => target.Accuracy,
        CreatureAttribute.MISSING_HEALTH => target.GetMissingHealth(),
        CreatureAttribute.REMAINING_HEALTH => target.GetRemainingHealth(),
        _ => 0,
    };
}
