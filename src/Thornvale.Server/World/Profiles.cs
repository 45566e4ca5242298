using Newtonsoft.Json.Linq;

namespace Thornvale.Server.World;

/// <summary>What a creature is before its own file speaks: the base statistics, and what class, rarity, colour and size make of them.</summary>
sealed class Profiles
{
    public Statistics Base { get; set; } = new();
    public Dictionary<CreatureClass, Statistics> Classes { get; set; } = [];
    public Dictionary<CreatureRarity, Statistics> Rarities { get; set; } = [];
    public Dictionary<TileColor, Statistics> Colors { get; set; } = [];
    public Dictionary<CreatureSize, Statistics> Sizes { get; set; } = [];

    /// <summary>What all enemies have beside their kind.</summary>
    public Statistics Enemies { get; set; } = new();

    /// <summary>The passive ability that all creatures of a size have besides their own.</summary>
    public Dictionary<CreatureSize, JObject> SizeAbilities { get; set; } = [];

    /// <summary>The shares of the base value that each level, and each ascension after the first, add to health, attack and defence.</summary>
    public float GrowthPerLevel { get; set; }
    public float GrowthPerAscension { get; set; }

    /// <summary>Enemies wear nothing, and make up for it with their levels.</summary>
    public float EnemyGrowthPerLevel { get; set; }

    /// <summary>
    /// The powers of that growth by which enemies have less health and more attack: fights are as hard with them, and don't last longer on each level.
    /// </summary>
    public Statistics EnemyHaste { get; set; } = new();

    /// <summary>What that makes of an enemy's health and attack. Titans are to last.</summary>
    public (float Health, float Attack) HasteOf(CreatureSize size, int level)
    {
        if (size == CreatureSize.TITAN) return (1, 1);
        var growth = Growth(level, ascension: 1, isEnemy: true);
        return (MathF.Pow(growth, EnemyHaste.Health), MathF.Pow(growth, EnemyHaste.Attack));
    }

    public float Growth(int level, int ascension, bool isEnemy = false) =>
        (1 + (isEnemy ? EnemyGrowthPerLevel : GrowthPerLevel) * (level - 1)) * (1 + GrowthPerAscension * (ascension - 1));

    /// <summary>The statistic that the leaders of each class raise, and by how much for each rarity.</summary>
    public Dictionary<CreatureClass, string> LeaderStatistics { get; set; } = [];
    public Dictionary<CreatureRarity, float> LeaderStrengths { get; set; } = [];

    /// <summary>Factors on the base values. Chances, resistance and accuracy are added instead.</summary>
    public sealed class Statistics
    {
        public float Health { get; set; } = 1;
        public float Attack { get; set; } = 1;
        public float Defense { get; set; } = 1;
        public float Speed { get; set; } = 1;
        public float Mana { get; set; } = 1;
        public float CriticalChance { get; set; }
        public float CriticalDamage { get; set; }
        public int Resistance { get; set; }
        public int Accuracy { get; set; }

        public Statistics With(Statistics? other) => other == null ? this : new()
        {
            Health = Health * other.Health,
            Attack = Attack * other.Attack,
            Defense = Defense * other.Defense,
            Speed = Speed * other.Speed,
            Mana = Mana * other.Mana,
            CriticalChance = CriticalChance + other.CriticalChance,
            CriticalDamage = CriticalDamage + other.CriticalDamage,
            Resistance = Resistance + other.Resistance,
            Accuracy = Accuracy + other.Accuracy,
        };
    }
}
