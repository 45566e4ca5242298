/*
 * Keeps the battle record of one participant: its identity, fixed at creation, and counters that
 * are raised from outside as the battle goes on. Damage, healing and mana are kept per wave, and
 * the extension methods derive the totals from those entries on each call. Survival is read from
 * the entry with the highest wave index, not the last one added, and a record without entries
 * counts as alive. A creature that died and was revived can therefore be Killed and still alive at
 * the end.
 */
namespace Thornvale.Combat.Engine;

/// <summary>What one creature, dragon or all boosters of a side did in a battle.</summary>
public sealed class BattleCreatureFightData
{
    public int Id { get; init; }
    public BattleTeam Team { get; init; }
    public BattleInvokerType Type { get; init; }
    public TileColor Color { get; init; }
    public CreatureSize Size { get; init; }
    public CreatureFaction Faction { get; init; }
    public string CreatureConfigId { get; init; } = "";

    /// <summary>It died at least once.</summary>
    public bool Killed { get; set; }

    /// <summary>Active skills only.</summary>
    public int SkillUsed { get; set; }
    /// <summary>
    /// An immutable value, so adding tiles means assigning a whole new one, for instance through a
    /// with expression.
    /// </summary>
    public MatchedTiles MatchedTiles { get; set; }
    public int AddedTimedEffectsTo { get; set; }
    public int RemovedTimedEffectsTo { get; set; }
    public int AddedTimedEffectsBy { get; set; }
    public int RemovedTimedEffectsBy { get; set; }
    public List<ManaAddedBy> ManaAddedBySourceTypes { get; } = [];
    public List<(int WaveIndex, CreatureFightStats Stats)> WaveFightStats { get; } = [];
}

public enum BattleInvokerType
{
    UNDEFINED,
    CREATURE,
    DRAGON,
    BOOSTER,
}

/// <summary>The tiles that a creature collected in its turns.</summary>
public readonly record struct MatchedTiles(int Red, int Green, int Blue, int Yellow, int Purple)
{
    public int GetTotal() => Red + Green + Blue + Yellow + Purple;
}

public static class BattleCreatureFightDataExtensions
{
    public static uint GetTotalDealtDamage(this BattleCreatureFightData data) => Total(data, stats => stats.DealtDamage);

    public static uint GetTotalReceiveDamage(this BattleCreatureFightData data) => Total(data, stats => stats.ReceiveDamage);

    public static uint GetTotalHealApplied(this BattleCreatureFightData data) => Total(data, stats => stats.HealApplied);

    public static uint GetTotalManaGainByBlock(this BattleCreatureFightData data) => Total(data, stats => stats.ManaGainedByBlock);

    /// <summary>Whether it lived at the end of its last wave.</summary>
    public static bool GetAliveStatusAfterBattleEnd(this BattleCreatureFightData data) =>
        data.WaveFightStats.Count == 0 || !data.WaveFightStats.MaxBy(wave => wave.WaveIndex).Stats.Dead;

    /// <summary>
    /// Adds one counter over all wave entries: 120 in one wave and 80 in the next give 200, and no
    /// entries give 0.
    /// </summary>
    static uint Total(BattleCreatureFightData data, Func<CreatureFightStats, uint> counter)
    {
        var total = 0u;
        foreach (var (_, stats) in data.WaveFightStats)
            total += counter(stats);
        return total;
    }
}
