namespace Thornvale.Server.Players;

/// <summary>Makes pieces of gear. The rarer one is, the more statistics it has.</summary>
public sealed class GearSmith(GameWorld world, Random random)
{
    /// <summary>Whether one more piece fits into the bag. What heroes wear takes no place.</summary>
    public static bool HasRoom(PlayerRequest player) => player.State.GearCollection.AllNotUsedGears.Count() < player.State.GearCollection.Capacity;

    public Gear Make(int id, string configId, CreatureRarity rarity, int stars)
    {
        var config = world.Config.GearConfig.GetGearSetModification(configId) ?? throw new KeyNotFoundException($"There is no gear \"{configId}\".");
        var gear = new Gear
        {
            Id = id,
            ConfigId = configId,
            Rarity = rarity,
            Stars = stars,
            Set = config.Set,
            SlotType = config.SlotType,
            UsedBy = Gear.FREE,
            MainStat = Stat(Pick(config.PossibleMainStats), stars, values => values.BaseMain),
        };
        gear.AdditionalStats = RollStats(gear, rarity - CreatureRarity.COMMON);
        return gear;
    }

    /// <summary>What a piece gives beside its main statistic, each of them another one.</summary>
    /// <param name="kept">Those that it keeps; they come first.</param>
    public StatisticsModification[] RollStats(Gear gear, int count, params IReadOnlyCollection<StatisticsModification> kept)
    {
        var taken = kept.Append(gear.MainStat).Select(ModifierOf).ToArray();
        var others = world.Config.GearConfig.GetGearSetModification(gear.ConfigId)?.PossibleAdditionalStats.Except(taken).ToArray() ?? [];
        random.Shuffle(others);
        return [.. kept, .. others.Take(count - kept.Count).Select(stat => Stat(stat, gear.Stars, values => values.BaseSub))];
    }

    /// <summary>Raises a piece by a level, with all that comes with it.</summary>
    public void Improve(Gear gear)
    {
        gear.Level++;
        gear.MainStat.Value = world.Config.GearStatsConfig.GetMainValue(gear, gear.Level, world.Economy.GearLevels.Chances.Length);
        int place = GearLevels.GetSubStatAt(gear.Level);
        if (place >= gear.AdditionalStats.Length) gear.AdditionalStats = RollStats(gear, gear.AdditionalStats.Length + 1, gear.AdditionalStats);
        else if (place >= 0) Raise(gear, gear.AdditionalStats);
    }

    /// <summary>One of the statistics gets better.</summary>
    public void Raise(Gear gear, StatisticsModification[] stats)
    {
        if (stats.Length == 0) return;
        var stat = stats[random.Next(stats.Length)];
        var increase = world.Config.GearStatsConfig.GetStatParameters(stat, gear.Stars)?.IncreaseSub ?? new();
        stat.Value += random.Next(increase.Min, increase.Max + 1);
        stat.Level++;
    }

    StatisticsModification Stat(StatModifier stat, int stars, Func<StatParameters, int> valueOf) => new()
    {
        Statistics = stat.Statistics,
        ModificationType = stat.ModificationType,
        Value = world.Config.GearStatsConfig.GetStatConfig(stat)?.GetStatConfigForAscension(stars) is { } values ? valueOf(values) : 0,
    };

    static StatModifier ModifierOf(StatisticsModification stat) => new() { ModificationType = stat.ModificationType, Statistics = stat.Statistics };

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
