using System.Collections.Frozen;
using static Thornvale.Core.Model.Config.TimedEffectCategory;

namespace Thornvale.Combat.Rules;

/// <summary>Raises or lowers a statistic. Some changes are a share of the creature's own value, some of the value reached so far.</summary>
sealed class ModNumberStatEffect(ModNumberStatTimedEffectConfig config, int turnsLeft, SkillInvoker source) : TimedEffect(config, turnsLeft, source)
{
    static readonly FrozenDictionary<TimedEffectCategory, Action<ModNumberStatEffect, CreatureBattleState>> Statistics =
        new Dictionary<TimedEffectCategory, Action<ModNumberStatEffect, CreatureBattleState>>
        {
            [MOD_CRITICAL_CHANCE] = (mod, target) =>
                target.CriticalChance = Math.Max(0, target.CriticalChance + mod.Change(target.Creature.CriticalChanceFactor)),
            [MOD_CRIRITAL_DAMAGE] = (mod, target) =>
                target.CriticalDamageFactor = Math.Max(0, target.CriticalDamageFactor + mod.Change(target.Creature.CriticalDamageFactor)),
            [MOD_RESISTANCE] = (mod, target) => target.Resistance = Math.Max(0, target.Resistance + mod.WholeChange(target.Resistance)),
            [MOD_MANA_GAIN] = (mod, target) => target.ManaGainFactor = Math.Max(0, target.ManaGainFactor + mod.WholeChange(target.Creature.ManaGainFactor)),
            [MOD_ACCURACY] = (mod, target) => target.Accuracy = Math.Max(0, target.Accuracy + mod.WholeChange(target.Creature.Accuracy)),
            [MOD_DEFENSE] = (mod, target) => target.Defense = Math.Max(0, target.Defense + mod.WholeChange(target.Creature.Defense)),
            [MOD_ATTACK] = (mod, target) => target.StatusRate(Math.Max(0, target.TotalAttack + mod.WholeChange(target.GetExtraPriority()))),
            [MOD_SPEED] = (mod, target) => target.SpeedGainFactor = Math.Max(0, target.SpeedGainFactor + mod.Change(target.SpeedGainFactor)),
            [MATCH_COUNT] = (mod, target) => target.MovesLimit += Rounding.ToInt(mod.Value),
            [ATTACK_DAMAGE_MODIFIER] = (mod, target) => target.AttackDamageTakenModifier += mod.Factor,
            [ABILITY_DAMAGE_MODIFIER] = (mod, target) => target.AbilityDamageTakenModifier += mod.Factor,
            [APPLY_MANA_MODIFIER] = (mod, target) => target.ApplyManaModifier = Math.Max(-1, target.ApplyManaModifier + mod.Factor),
            [HEAL_RECEIVED_MOD] = (mod, target) => target.HealReceivedModifier += mod.Factor,
            [RESURRECT_HEAL_RECEIVED_MOD] = (mod, target) => target.ResurrectHealReceivedModifier += mod.Factor,
        }.ToFrozenDictionary();

    float Value => config.ChangeValue;
    float Factor => config.ChangeFactor;

    public static bool Knows(TimedEffectCategory category) => Statistics.ContainsKey(category);

    public override void ModifyStats(CreatureBattleState target) => Statistics[Category](this, target);

    float Change(float value) => Value + Factor * value;

    int WholeChange(float value) => Rounding.ToInt(Change(value));
}
