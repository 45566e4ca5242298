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
        return (config.Category, config) switch
        {
            (SHIELD, NumberChangingTimedEffectConfig numbers) => new ShieldTimedEffect(numbers, turnsLeft, owner),
            (HEALTH_CHANGING, NumberChangingTimedEffectConfig numbers) => new HealthChangingTimedEffect(numbers, turnsLeft, owner),
            (MANA_CHANGING, NumberChangingTimedEffectConfig numbers) => new ManaChangingTimedEffect(numbers, turnsLeft, owner),
            (REFLECT, NumberChangingTimedEffectConfig numbers) => new ReflectTimedEffect(numbers, turnsLeft, owner),
            (ASSASSIN_MARK, NumberChangingTimedEffectConfig numbers) => new AssassinMarkTimedEffect(numbers, turnsLeft, owner),
            (LIFE_LEECH, NumberChangingTimedEffectConfig numbers) => new LifeLeechTimedEffect(numbers, turnsLeft, owner),
            (MANA_LEECH, NumberChangingTimedEffectConfig numbers) => new ManaLeechTimedEffect(numbers, turnsLeft, owner),
            (VAMPIRISM, NumberChangingTimedEffectConfig numbers) => new VampirismTimedEffect(numbers, turnsLeft, owner),
            (PINATA, NumberChangingTimedEffectConfig numbers) => new PinataTimedEffect(numbers, turnsLeft, owner),
            (BOMB, BombTimedEffectConfig bomb) => new BombTimedEffect(bomb, turnsLeft, owner, battlefield.Log),
            (CURSE, _) => new CurseTimedEffect(config, turnsLeft, owner, battlefield.Random),
            (PROVOKE, _) => owner is CreatureBattleState provoker ? new ProvokeTimedEffect(config, turnsLeft, provoker) : null,
            (DEFENSE_FROM_TILE_COLOR or ATTACK_TILE_COLOR or CREATURE_COLOR, ModColorTimedEffectConfig color) =>
                new ModColorTimedEffect(color, turnsLeft, owner),
            (_, ModNumberStatTimedEffectConfig stat) when ModNumberStatEffect.Knows(config.Category) => new ModNumberStatEffect(stat, turnsLeft, owner),
            _ when StateTimedEffect.Knows(config.Category) => new StateTimedEffect(config, turnsLeft, owner),
            _ => null,
        };
    }
}
