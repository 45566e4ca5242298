using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Server.World;

namespace Thornvale.Server.Players;

/// <summary>Makes pieces of gear. The rarer one is, the more statistics it has.</summary>
public sealed class GearSmith(GameWorld world, Random random)
{
    /// <summary>Whether one more piece fits into the bag. What heroes wear takes no place.</summary>
    public static bool HasRoom(PlayerRequest player) => player.State.GearCollection.AllNotUsedGears.Count() < player.State.GearCollection.Capacity;

    public Gear Make(int id, string configId, CreatureRarity rarity, int stars)
    {
        var config = world.Config.GearConfig.GetGearSetModification(configId) ?? throw new KeyNotFoundException($"There is no gear \"{configId}\".");
        var main = Pick(config.PossibleMainStats);
        var others = config.PossibleAdditionalStats.Where(stat => stat != main).ToArray();
        random.Shuffle(others);
        return new()
        {
            Id = id,
            ConfigId = configId,
            Rarity = rarity,
            Stars = stars,
            Set = config.Set,
            SlotType = config.SlotType,
            UsedBy = Gear.FREE,
            MainStat = Stat(main, values => values.BaseMain),
            AdditionalStats = [.. others.Take(rarity - CreatureRarity.COMMON).Select(stat => Stat(stat, values => values.BaseSub))],
        };

        StatisticsModification Stat(StatModifier stat, Func<StatParameters, int> valueOf) => new()
        {
            Statistics = stat.Statistics,
            ModificationType = stat.ModificationType,
            Value = world.Config.GearStatsConfig.GetStatConfig(stat)?.GetStatConfigForAscension(stars) is { } values ? valueOf(values) : 0,
        };
    }

    /// <summary>A piece that somebody may find.</summary>
    /// <param name="names">Of pieces or sets; any when there are none.</param>
    public GearRewardItem Find(IReadOnlyList<string> names, int minStars = 1, int maxStars = 1, IReadOnlyCollection<CreatureRarity>? rarities = null)
    {
        var name = names.Count > 0 ? Pick(names) : Pick(world.Config.GearSetConfig).SetConfigId;
        var pieces = world.Config.GearConfig.FindAll(gear => gear.GearConfigId == name || gear.Set == name);
        return new()
        {
            Name = Pick(pieces).GearConfigId, Amount = 1, Rarity = PickRarity(rarities), Stars = random.Next(minStars, maxStars + 1), LinkedGearId = -1,
        };
    }

    CreatureRarity PickRarity(IReadOnlyCollection<CreatureRarity>? allowed)
    {
        var chances = world.Economy.GearRarities.Where(rarity => allowed is not { Count: > 0 } || allowed.Contains(rarity.Key)).ToArray();
        var roll = random.NextDouble() * chances.Sum(chance => chance.Value);
        foreach (var (rarity, chance) in chances)
            if ((roll -= chance) < 0) return rarity;
        return CreatureRarity.COMMON;
    }

    T Pick<T>(IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];
}
