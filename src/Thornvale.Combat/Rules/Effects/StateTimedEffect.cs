using System.Collections.Frozen;
using static Thornvale.Core.Model.Config.TimedEffectCategory;

namespace Thornvale.Combat.Rules;

/// <summary>Puts a creature into a state: it sleeps, taunts, cannot die and so on.</summary>
sealed class StateTimedEffect(TimedEffectConfig config, int turnsLeft, SkillInvoker source) : TimedEffect(config, turnsLeft, source)
{
    static readonly FrozenDictionary<TimedEffectCategory, Action<CreatureBattleState>> States =
        new Dictionary<TimedEffectCategory, Action<CreatureBattleState>>
        {
            [UNRECOVERABLE] = target => target.Unrecoverable = true,
            [UNKILLABLE] = target => target.Unkillable = true,
            [INDESTRUCTIBLE] = target => target.Indestructible = true,
            [IMMUNITY] = target => target.Immune = true,
            [SILENCE] = target => target.Muted = true,
            [SLEEP] = target => target.Awake = false,
            [STUN] = target => target.Awake = false,
            [FREEZE] = target =>
            {
                target.Awake = false;
                target.ManaGainFactor = 0;
                target.ManaGainBlocked = true;
            },
            [TAUNT] = target => target.Taunt = true,
            [SHARE_DAMAGE] = target => target.ShareDamage = true,
            [STATUS_BLOCK] = target => target.BlockPositiveTimedEffects = true,
            [RESTRAIN_CRITICAL_HITS] = target => target.RestrainAttackCriticalHits = target.RestrainAbilityCriticalHits = true,

            // Whoever puts a debuff on the creature looks for the shield itself.
            [SPELL_SHIELD] = _ => { },
        }.ToFrozenDictionary();

    public static bool Knows(TimedEffectCategory category) => States.ContainsKey(category);

    public override void ModifyStats(CreatureBattleState target) => States[Category](target);

    /// <summary>Damage wakes a sleeper, even when a shield takes it.</summary>
    public override void AttackedAction(CreatureBattleState target)
    {
        if (Category == SLEEP)
            TurnsLeft = 0;
    }
}
