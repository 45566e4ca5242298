namespace Thornvale.Server.World;

/// <summary>Computes the long tables of growth, which nobody wants to write line by line: experience, the statistics of gear, the prices of relics.</summary>
static class ProgressReader
{
    const int FirstExperience = 25;
    const float ExperienceGrowth = 1.8f;

    /// <summary>A hero who is consumed passes on this share of what he has learned; half of it across colours.</summary>
    const float Inheritance = 0.8f;

    /// <summary>Each level of a piece of gear adds this share of its first value; the last level is the sixteenth.</summary>
    const int LevelsForFirstValue = 6;
    const int LastGearLevel = 16;

    /// <summary>What raises relics, and how much of it the first level of each rarity takes.</summary>
    const string RelicMaterial = "relic_upgrade_material";
    static readonly int[] FirstRelicCosts = [5, 8, 12, 18, 25];

    static readonly CreatureRarity[] Rarities = [.. Enum.GetValues<CreatureRarity>().Skip(1)];

    public static void AddHeroes(GameConfig config)
    {
        for (var ascension = 1; ascension <= CreatureBuilder.MaxAscension; ascension++)
        {
            var maxLevel = ascension * CreatureBuilder.LevelsPerAscension;
            var levels = Enumerable.Range(1, maxLevel).ToArray();
            config.AscensionMaxLevelConfig.Add(new AscensionMaxLevel { Ascension = ascension, MaxLevel = maxLevel });
            config.CreatureUpgradeCostsConfig.CreatureUpgradeCosts.Add(new CreatureUpgradeCost
            {
                Ascension = ascension,
                LevelXp = [.. levels.Select(level => new UpgradeCost { Level = level, Experience = ExperienceFor(level) })],
            });
            config.CreatureBurnXpConfig.Add(new UpgradeBurnXpPrize
            {
                Ascension = ascension,
                UpgradeCoinCost = 100 * ascension,
                UpgradePrize = [.. levels.Select(level => CreatePrize(ascension, level))],
            });
        }
    }

    static int ExperienceFor(int level) => (int)(FirstExperience * MathF.Pow(level, ExperienceGrowth));

    static BurnPrize CreatePrize(int ascension, int level)
    {
        var learned = 100 * ascension + Enumerable.Range(1, level - 1).Sum(ExperienceFor);
        return new BurnPrize { Level = level, ExperienceSameColor = (int)(learned * Inheritance), Experience = (int)(learned * Inheritance / 2) };
    }

    /// <param name="firstValues">What one star of a piece gives at first, in points and in percent; 0 when a statistic has no such form.</param>
    public static void AddGearStatistics(GameConfig config, Dictionary<Statistics, int[]> firstValues)
    {
        foreach (var (statistic, values) in firstValues)
        {
            foreach (var (kind, value) in new[] { (ModificationType.ADD, values[0]), (ModificationType.FACTOR, values[1]) })
            {
                if (value > 0)
                    config.GearStatsConfig.Add(CreateStat(statistic, kind, value));
            }
        }
        for (var star = 1; star <= CreatureBuilder.MaxAscension; star++)
        {
            config.GearTakeOffCost.Add(new GearTakeOffCost { Star = star, Cost = 100 * star * star });
            config.GearPriceConfig.AddRange(Rarities.Select(rarity => new GearPrice { Star = star, Rarity = rarity, Price = 25 * star * star * (int)rarity }));
        }
    }

    /// <summary>Each level of a relic costs twice as much as the one before. Who sells one gets its first cost, and half of what went into it.</summary>
    public static void AddRelicPrices(GameConfig config)
    {
        foreach (var (rarity, first) in Rarities.Zip(FirstRelicCosts))
        {
            for (var level = 0; level < SkillLevels.Count; level++)
            {
                var spent = first * ((1 << level) - 1);
                config.RelicsSellRewardConfig.Rewards.Add(new()
                {
                    Rarity = rarity, Level = level, Reward = new() { Name = RelicMaterial, Amount = first + spent / 2 },
                });
                if (level > 0)
                    config.RelicsLevelCostConfig.RelicsLevels.Add(new() { Rarity = rarity, Level = level, Cost = new(first << (level - 1), RelicMaterial) });
            }
        }
    }

    static StatConfig CreateStat(Statistics statistic, ModificationType kind, int firstValue) => new()
    {
        StatModification = new StatModifier { Statistics = statistic, ModificationType = kind },
        Stats =
        [
            .. Enumerable.Range(1, CreatureBuilder.MaxAscension).Select(stars =>
            {
                var main = firstValue * stars;
                var increase = Math.Max(1, main / LevelsForFirstValue);
                return new StatParameters
                {
                    Ascension = stars,
                    BaseMain = main,
                    IncreaseBase = increase,
                    MaxMain = main + increase * LastGearLevel,
                    BaseSub = Math.Max(1, main / 2),
                    IncreaseSub = new SubstatIncrease { Min = Math.Max(1, main / 4), Max = Math.Max(1, main / 2) },
                };
            }),
        ],
    };
}
