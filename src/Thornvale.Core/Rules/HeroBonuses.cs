namespace Thornvale.Core.Rules;

/// <summary>What gear, awakening and the like add to a hero. The server decides by what the player was shown, so both sides reckon here.</summary>
public static class HeroBonuses
{
    const float Percent = 100;

    /// <summary>
    /// The sum of modifications by statistic: points as they are, and shares of the hero's own values. Critical chance and damage count in percent.
    /// </summary>
    public static Dictionary<Statistics, float> Sum(this Creature hero, IEnumerable<StatisticsModification> modifications)
    {
        var sums = new Dictionary<Statistics, float>();
        foreach (var modification in modifications)
            sums[modification.Statistics] = sums.GetValueOrDefault(modification.Statistics) + hero.ValueOf(modification);
        return sums;
    }

    /// <summary>What one modification gives to a hero.</summary>
    public static float ValueOf(this Creature hero, StatisticsModification modification) => modification.ModificationType == ModificationType.FACTOR
        ? modification.Value / Percent * hero.GetBaseStat(modification.Statistics)
        : modification.Value;

    /// <summary>Sums as a hero's record holds them: points are whole numbers.</summary>
    public static Stats ToStats(this IReadOnlyDictionary<Statistics, float> sums)
    {
        return new()
        {
            Health = Points(Statistics.HEALTH),
            Attack = Points(Statistics.ATTACK),
            Defense = Points(Statistics.DEFENSE),
            Resistance = Points(Statistics.RESISTANCE),
            Accuracy = Points(Statistics.ACCURACY),
            SpeedGainFactor = sums.GetValueOrDefault(Statistics.SPEED),
            ManaGainFactor = sums.GetValueOrDefault(Statistics.MANA),
            CriticalChanceFactor = sums.GetValueOrDefault(Statistics.CRI_CHANCE) / Percent,
            CriticalDamageFactor = sums.GetValueOrDefault(Statistics.CRI_DAMAGE) / Percent,
        };

        int Points(Statistics statistic) => (int)Math.Round((double)sums.GetValueOrDefault(statistic));
    }

    /// <summary>Adds a bonus to the hero's final values.</summary>
    /// <param name="times">-1 takes it back out.</param>
    public static void Add(this Creature hero, Stats bonus, int times = 1)
    {
        hero.Health += bonus.Health * times;
        hero.Attack += bonus.Attack * times;
        hero.Defense += bonus.Defense * times;
        hero.Resistance += bonus.Resistance * times;
        hero.Accuracy += bonus.Accuracy * times;
        hero.SpeedGainFactor += bonus.SpeedGainFactor * times;
        hero.ManaGainFactor += bonus.ManaGainFactor * times;
        hero.CriticalChanceFactor += bonus.CriticalChanceFactor * times;
        hero.CriticalDamageFactor += bonus.CriticalDamageFactor * times;
    }

    /// <summary>What worn gear gives: the main statistic of each piece, then the others, then those of complete sets.</summary>
    public static IEnumerable<StatisticsModification> OfGear(IReadOnlyCollection<Gear> worn, GearSetConfigs sets) =>
    [
        .. worn.Select(gear => gear.MainStat),
        .. worn.SelectMany(gear => gear.AdditionalStats),
        .. ActiveSets(worn, sets).SelectMany(OfSet),
    ];

    /// <summary>The statistics that a complete set gives. Its critical bonuses are written as shares, and count in percent like all others here.</summary>
    public static IEnumerable<StatisticsModification> OfSet(GearSetConfig set) =>
        from effect in set.SetEffect
        where effect is { EffectType: GearSetConfig.EffectType.STAT, Stat: not null }
        select new StatisticsModification
        {
            ModificationType = effect.Stat!.ModificationType,
            Statistics = effect.Stat.Statistics,
            Value = effect.Value * (effect.Stat.Statistics is Statistics.CRI_CHANCE or Statistics.CRI_DAMAGE ? Percent : 1),
        };

    /// <summary>The sets of which enough pieces are worn; one that is worn twice over comes twice. Pieces of an unknown set don't count.</summary>
    public static IEnumerable<GearSetConfig> ActiveSets(IEnumerable<Gear> worn, GearSetConfigs sets) => worn
        .Select(gear => sets.Find(set => set.SetConfigId == gear.Set)).OfType<GearSetConfig>()
        .GroupBy(set => set).SelectMany(pieces => Enumerable.Repeat(pieces.Key, pieces.Count() / Math.Max(1, pieces.Key.ItemsRequired)));

    /// <summary>What the levels of the main statistics in his skill trees give a hero.</summary>
    public static IEnumerable<StatisticsModification> OfSkillTrees(IEnumerable<SkillTree> trees, IReadOnlyDictionary<string, HeroSkillTreeConfig> configs) =>
        from tree in trees
        let config = configs.GetValueOrDefault(tree.Id)
        where config != null
        select new StatisticsModification
        {
            ModificationType = ModificationType.FACTOR,
            Statistics = config.MainAttribute switch
            {
                CreatureAttribute.HEALTH or CreatureAttribute.MAX_HEALTH => Statistics.HEALTH,
                CreatureAttribute.ATTACK => Statistics.ATTACK,
                CreatureAttribute.DEFENSE => Statistics.DEFENSE,
                _ => Statistics.UNDEFINED,
            },
            Value = config.MainStatsUpgrades.Take(tree.MainStatLevel).Sum(level => level.IncreasePercentValue),
        };

    /// <summary>The bonus of the player's crystalium for heroes of the colour.</summary>
    public static IEnumerable<StatisticsModification> OfCrystalium(CrystaliumState crystalium, TileColor color, CrystaliumConfig config) =>
        from upgrade in config.LevelUp
        let level = crystalium.GetItem(upgrade.Statistics)?.GetLevel(color) ?? 0
        where level > 0
        select new StatisticsModification
        {
            ModificationType = Enum.Parse<ModificationType>(upgrade.ModificationType),
            Statistics = upgrade.Statistics,
            Value = upgrade.Modification[Math.Min(level, upgrade.Modification.Length) - 1],
        };
}
