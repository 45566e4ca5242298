using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Config;

namespace Thornvale.Combat.Rules;

/// <summary>Puts a creature into a state: it sleeps, taunts, cannot die and so on.</summary>
sealed class StateTimedEffect(TimedEffectConfig config, int turnsLeft, CreatureBattleState? attacker, int sourceId)
    : TimedEffect(config, turnsLeft, attacker, sourceId)
{
    public override void ModifyStats(CreatureBattleState target)
    {
        switch (Category)
        {
            case TimedEffectCategory.UNRECOVERABLE:
                target.Unrecoverable = true;
                break;
            case TimedEffectCategory.UNKILLABLE:
                target.Unkillable = true;
                break;
            case TimedEffectCategory.IMMUNITY:
                target.Immune = true;
                break;
            case TimedEffectCategory.SILENCE:
                target.Muted = true;
                break;
            case TimedEffectCategory.FREEZE:
                target.Awake = false;
                target.ManaGainFactor = 0;
                target.ManaGainBlocked = true;
                break;
            case TimedEffectCategory.TAUNT:
                target.Taunt = true;
                break;
            case TimedEffectCategory.SLEEP or TimedEffectCategory.STUN:
                target.Awake = false;
                break;
            case TimedEffectCategory.SHARE_DAMAGE:
                target.ShareDamage = true;
                break;
            case TimedEffectCategory.STATUS_BLOCK:
                target.BlockPositiveTimedEffects = true;
                break;
            case TimedEffectCategory.RESTRAIN_CRITICAL_HITS:
                target.RestrainAttackCriticalHits = true;
                target.RestrainAbilityCriticalHits = true;
                break;
            case TimedEffectCategory.INDESTRUCTIBLE:
                target.Indestructible = true;
                break;
        }
    }

    /// <summary>Damage wakes a sleeper, even when a shield takes it.</summary>
    public override void AttackedAction(CreatureBattleState target)
    {
        if (Category == TimedEffectCategory.SLEEP)
            TurnsLeft = 0;
    }
}
