using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Config;

namespace Thornvale.Combat.Rules;

/// <summary>Raises or lowers a statistic. Some changes are a share of the creature's own value, some of the value reached so far.</summary>
sealed class ModNumberStatEffect(ModNumberStatTimedEffectConfig config, int turnsLeft, CreatureBattleState? attacker, int sourceId)
    : TimedEffect(config, turnsLeft, attacker, sourceId)
{
    public override void ModifyStats(CreatureBattleState target)
    {
        switch (config.Category)
        {
            case TimedEffectCategory.MOD_CRITICAL_CHANCE:
                target.CriticalChance = Math.Max(0, target.CriticalChance + Change(target.Creature.CriticalChanceFactor));
                break;
            case TimedEffectCategory.MOD_CRIRITAL_DAMAGE:
                target.CriticalDamageFactor = Math.Max(0, target.CriticalDamageFactor + Change(target.Creature.CriticalDamageFactor));
                break;
            case TimedEffectCategory.MOD_RESISTANCE:
                target.Resistance = Math.Max(0, target.Resistance + WholeChange(target.Resistance));
                break;
            case TimedEffectCategory.MOD_MANA_GAIN:
                target.ManaGainFactor = Math.Max(0, target.ManaGainFactor + WholeChange(target.Creature.ManaGainFactor));
                break;
            case TimedEffectCategory.MOD_ACCURACY:
                target.Accuracy = Math.Max(0, target.Accuracy + WholeChange(target.Creature.Accuracy));
                break;
            case TimedEffectCategory.MOD_DEFENSE:
                target.Defense = Math.Max(0, target.Defense + WholeChange(target.Creature.Defense));
                break;
            case TimedEffectCategory.MOD_ATTACK:
                target.StatusRate(Math.Max(0, target.TotalAttack + WholeChange(target.GetExtraPriority())));
                break;
            case TimedEffectCategory.MOD_SPEED:
                target.SpeedGainFactor = Math.Max(0, target.SpeedGainFactor + Change(target.SpeedGainFactor));
                break;
            case TimedEffectCategory.MATCH_COUNT:
                target.MovesLimit += Rounding.ToInt(config.ChangeValue);
                break;
            case TimedEffectCategory.ATTACK_DAMAGE_MODIFIER:
                target.AttackDamageTakenModifier += config.ChangeFactor;
                break;
            case TimedEffectCategory.ABILITY_DAMAGE_MODIFIER:
                target.AbilityDamageTakenModifier += config.ChangeFactor;
                break;
            case TimedEffectCategory.APPLY_MANA_MODIFIER:
                target.ApplyManaModifier = Math.Max(-1, target.ApplyManaModifier + config.ChangeFactor);
                break;
            case TimedEffectCategory.HEAL_RECEIVED_MOD:
                target.HealReceivedModifier += config.ChangeFactor;
                break;
            case TimedEffectCategory.RESURRECT_HEAL_RECEIVED_MOD:
                target.ResurrectHealReceivedModifier += config.ChangeFactor;
                break;
        }
    }

    float Change(float value) => config.ChangeValue + config.ChangeFactor * value;

    int WholeChange(float value) => Rounding.ToInt(Change(value));
}
