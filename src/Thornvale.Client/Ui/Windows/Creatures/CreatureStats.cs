using Thornvale.Combat.Engine;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Gathers the statistics of somebody as a window tells them: all, or those that help against an enemy.</summary>
public sealed class CreatureStats(GameConfig config)
{
    public IReadOnlyList<CreatureStat> Of(Creature creature, bool full) => List(full, creature.Health, creature.Attack, creature.Defense,
        creature.CriticalChanceFactor, creature.CriticalDamageFactor, creature.SpeedGainFactor, creature.ManaGainFactor,
        creature.Resistance, creature.Accuracy);

    public IReadOnlyList<CreatureStat> Of(CreatureData creature) => List(true, creature.Health, creature.Attack, creature.Defense, creature.CriticalChanceFactor,
        creature.CriticalDamageFactor, creature.SpeedGainFactor, creature.ManaGainFactor, creature.Resistance, creature.Accuracy);

    public IReadOnlyList<CreatureStat> Of(CreatureConfig creature) => List(true, creature.BaseHealth, creature.BaseAttack, creature.BaseDefense,
        creature.CriticalChanceFactor, creature.CriticalDamageFactor, creature.SpeedGainFactor, creature.ManaGainFactor,
        creature.BaseResistance, creature.BaseAccuracy);

    public static IReadOnlyList<CreatureStat> Of(DragonData dragon) =>
    [
        new(Statistics.ATTACK, dragon.Attack), new(Statistics.CRI_CHANCE, dragon.CriticalRateFactor), new(Statistics.CRI_DAMAGE, dragon.CriticalDamageFactor),
    ];

    /// <summary>As they are now, with what effects add and take.</summary>
    public IReadOnlyList<CreatureStat> Of(CreatureBattleState creature, bool full)
    {
        var effects = creature.TimedEffects.Select(effect => effect.Config).OfType<ModNumberStatTimedEffectConfig>().ToArray();
        float Value(TimedEffectCategory category) => effects.Where(effect => effect.Category == category).Sum(effect => effect.ChangeValue);
        float Factor(TimedEffectCategory category) => effects.Where(effect => effect.Category == category).Sum(effect => effect.ChangeFactor);
        int least = config.BattlefieldConfig.MinimalResistanceRate;
        float resistance = creature.Resistance < least ? least - creature.Creature.Resistance : Value(TimedEffectCategory.MOD_RESISTANCE);
        CreatureStat[] shown =
        [
            new(Statistics.ATTACK, creature.TotalAttack, Factor(TimedEffectCategory.MOD_ATTACK)),
            new(Statistics.DEFENSE, creature.Defense, Factor(TimedEffectCategory.MOD_DEFENSE)),
            new(Statistics.CRI_CHANCE, creature.CriticalChance, Value(TimedEffectCategory.MOD_CRITICAL_CHANCE)),
            new(Statistics.CRI_DAMAGE, creature.CriticalDamageFactor, Value(TimedEffectCategory.MOD_CRIRITAL_DAMAGE)),
            new(Statistics.SPEED, MathF.Round(creature.SpeedGainFactor), Factor(TimedEffectCategory.MOD_SPEED)),
            new(Statistics.MANA, MathF.Round(creature.ManaGainFactor),
                effects.Where(effect => effect.Category == TimedEffectCategory.MOD_MANA_GAIN)
                    .Sum(effect => MathF.Round(effect.ChangeValue + effect.ChangeFactor * creature.Creature.ManaGainFactor))),
            new(Statistics.RESISTANCE, Math.Max(creature.Resistance, least) / 100f, resistance / 100),
            new(Statistics.ACCURACY, creature.Accuracy / 100f, Value(TimedEffectCategory.MOD_ACCURACY) / 100),
        ];
        return full ? shown : shown[4..];
    }

    static CreatureStat[] List(bool full, int health, int attack, int defense,
        float criticalChance, float criticalDamage, float speed, float mana, int resistance, int accuracy)
    {
        CreatureStat[] basic =
            [new(Statistics.HEALTH, health), new(Statistics.ATTACK, attack), new(Statistics.DEFENSE, defense), new(Statistics.SPEED, MathF.Round(speed))];
        return !full ? basic :
        [
            .. basic, new(Statistics.CRI_CHANCE, criticalChance), new(Statistics.CRI_DAMAGE, criticalDamage), new(Statistics.RESISTANCE, resistance / 100f),
            new(Statistics.ACCURACY, accuracy / 100f), new(Statistics.MANA, mana),
        ];
    }
}
