namespace Thornvale.Client.Ui.Widgets;

/// <summary>What of a hero's statistics is told apart from the rest.</summary>
public enum ShowHeroDetailsStatsType
{
    /// <summary>Nothing: all in one number.</summary>
    BASIC,
    /// <summary>All that gear, awakenings and skill trees give.</summary>
    EXTENDED_BASIC,
    LEXICON_ASCENSION,
    LEXICON_AWAKENING,
    LEXICON_BLOOD_STARS,
}

/// <summary>Parts a hero's statistics into what is his own and what he has gained. Shares are shares, not percent.</summary>
public static class HeroStats
{
    public static readonly Statistics[] All =
    [
        Statistics.HEALTH, Statistics.ATTACK, Statistics.DEFENSE, Statistics.SPEED, Statistics.CRI_CHANCE, Statistics.CRI_DAMAGE, Statistics.RESISTANCE,
        Statistics.ACCURACY, Statistics.MANA,
    ];

    /// <summary>A key.</summary>
    public static string NameOf(Statistics stat) => stat == Statistics.MANA ? "creature.stat.mana" : LocalizationHelper.GearMainStat(stat);

    public static bool IsPercent(Statistics stat) => stat is Statistics.CRI_CHANCE or Statistics.CRI_DAMAGE or Statistics.RESISTANCE or Statistics.ACCURACY;

    public static (float Own, float Added) Of(Creature hero, Statistics stat, ShowHeroDetailsStatsType type)
    {
        float gear = Value(hero.EquipmentStats, stat) + Value(hero.CrystaliumStats, stat);
        float awakening = Value(hero.AwakeningStats, stat), tree = Value(hero.SkillTreeStats, stat);
        float all = Value(hero, stat), own = all - gear - awakening - tree;
        return type switch
        {
            ShowHeroDetailsStatsType.EXTENDED_BASIC => (own, all - own),
            ShowHeroDetailsStatsType.LEXICON_ASCENSION => (own, 0),
            ShowHeroDetailsStatsType.LEXICON_AWAKENING => (own, awakening),
            ShowHeroDetailsStatsType.LEXICON_BLOOD_STARS => (own + awakening, tree),
            _ => (all, 0),
        };
    }

    public static float Value(Creature hero, Statistics stat) => Value(new Stats
    {
        Health = hero.Health, Attack = hero.Attack, Defense = hero.Defense, SpeedGainFactor = hero.SpeedGainFactor, ManaGainFactor = hero.ManaGainFactor,
        CriticalChanceFactor = hero.CriticalChanceFactor, CriticalDamageFactor = hero.CriticalDamageFactor, Resistance = hero.Resistance, Accuracy = hero.Accuracy,
    }, stat);

    public static float Value(Stats stats, Statistics stat) => stat switch
    {
        Statistics.HEALTH => stats.Health,
        Statistics.ATTACK => stats.Attack,
        Statistics.DEFENSE => stats.Defense,
        Statistics.SPEED => stats.SpeedGainFactor,
        Statistics.RESISTANCE => stats.Resistance / 100f,
        Statistics.ACCURACY => stats.Accuracy / 100f,
        Statistics.CRI_CHANCE => stats.CriticalChanceFactor,
        Statistics.CRI_DAMAGE => stats.CriticalDamageFactor,
        Statistics.MANA => stats.ManaGainFactor,
        _ => 0,
    };
}
