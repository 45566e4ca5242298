using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Config;
using static Thornvale.Core.Model.Config.TimedEffectCategory;

namespace Thornvale.Combat.Rules;

/// <summary>Makes the effect object that a configuration's category asks for.</summary>
public sealed class TimedEffectsFactory(TimedEffectsConfig timedEffectsConfig, IBattleSituation battlefield)
{
    /// <summary>
    /// None when no such effect is configured, which is reported, or when it makes no sense: an unknown category, numbers of the wrong kind, or a dragon that
    /// provokes. The battle goes on without it.
    /// </summary>
    public TimedEffect? Create(SkillInvoker owner, string timedEffectId, int turnsLeft)
    {
        if (timedEffectsConfig.GetTimedEffectConfig(timedEffectId) is not { } config)
        {
            battlefield.Log.Error($"Config not found! TimedEffectId: {timedEffectId}", $"owner: {owner.GetConfigId()}");
            return null;
        }
        var attacker = owner as CreatureBattleState;
        return (config.Category, config) switch
        {
            (SHIELD, NumberChangingTimedEffectConfig numbers) => new ShieldTimedEffect(numbers, turnsLeft, attacker, owner.Id),
            (HEALTH_CHANGING, NumberChangingTimedEffectConfig numbers) => new HealthChangingTimedEffect(numbers, turnsLeft, attacker, owner.Id),
            (MANA_CHANGING, NumberChangingTimedEffectConfig numbers) => new ManaChangingTimedEffect(numbers, turnsLeft, attacker, owner.Id),
            (REFLECT, NumberChangingTimedEffectConfig numbers) => new ReflectTimedEffect(numbers, turnsLeft, attacker, owner.Id),
            (ASSASSIN_MARK, NumberChangingTimedEffectConfig numbers) => new AssassinMarkTimedEffect(numbers, turnsLeft, attacker, owner.Id),
            (LIFE_LEECH, NumberChangingTimedEffectConfig numbers) => new LifeLeechTimedEffect(numbers, turnsLeft, attacker, owner.Id),
            (MANA_LEECH, NumberChangingTimedEffectConfig numbers) => new ManaLeechTimedEffect(numbers, turnsLeft, attacker, owner.Id),
            (VAMPIRISM, NumberChangingTimedEffectConfig numbers) => new VampirismTimedEffect(numbers, turnsLeft, attacker, owner.Id),
            (PINATA, NumberChangingTimedEffectConfig numbers) => new PinataTimedEffect(numbers, turnsLeft, attacker, owner.Id),
            (BOMB, BombTimedEffectConfig bomb) => new BombTimedEffect(bomb, turnsLeft, attacker, owner.Id, battlefield.Log),
            (CURSE, _) => new CurseTimedEffect(config, turnsLeft, attacker, owner.Id, battlefield.Random),
            (PROVOKE, _) => attacker == null ? null : new ProvokeTimedEffect(config, turnsLeft, attacker),
            (DEFENSE_FROM_TILE_COLOR or ATTACK_TILE_COLOR or CREATURE_COLOR, ModColorTimedEffectConfig color) =>
                new ModColorTimedEffect(color, turnsLeft, attacker, owner.Id),
            (MOD_CRITICAL_CHANCE or MOD_CRIRITAL_DAMAGE or MOD_RESISTANCE or MOD_MANA_GAIN or MOD_ACCURACY or MOD_DEFENSE or MOD_ATTACK or MOD_SPEED
                or MATCH_COUNT or ATTACK_DAMAGE_MODIFIER or ABILITY_DAMAGE_MODIFIER or APPLY_MANA_MODIFIER or HEAL_RECEIVED_MOD
                or RESURRECT_HEAL_RECEIVED_MOD, ModNumberStatTimedEffectConfig stat) => new ModNumberStatEffect(stat, turnsLeft, attacker, owner.Id),
            (UNRECOVERABLE or UNKILLABLE or IMMUNITY or SILENCE or FREEZE or TAUNT or SLEEP or STUN or SHARE_DAMAGE or STATUS_BLOCK or SPELL_SHIELD
                or RESTRAIN_CRITICAL_HITS or INDESTRUCTIBLE, _) => new StateTimedEffect(config, turnsLeft, attacker, owner.Id),
            _ => null,
        };
    }
}
