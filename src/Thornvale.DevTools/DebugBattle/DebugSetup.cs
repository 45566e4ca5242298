namespace Thornvale.DevTools;

/// <summary>Whom the heroes of a debug battle meet, by the ids of the collection, and by which rules.</summary>
public sealed class DebugSetup
{
    public const int Places = Team.HERO_SLOTS;

    public BattleType BattleType { get; private set; }
    public List<int[]> Waves { get; } = [];
    public int Titan { get; set; } = DebugCreatureCollection.Nobody;

    public int MostWaves => BattleType switch
    {
        BattleType.TITAN => 0,
        BattleType.PVP_OFFENSE or BattleType.GUILD_WAR => 1,
        _ => 20,
    };

    /// <summary>Waves for which such a battle has no place go.</summary>
    public void Choose(BattleType battleType)
    {
        BattleType = battleType;
        if (Waves.Count > MostWaves) Waves.RemoveRange(MostWaves, Waves.Count - MostWaves);
    }

    public void AddWave() => Waves.Add(Fill([]));

    /// <summary>As many places as a team has, whoever stands there.</summary>
    public static int[] Fill(IEnumerable<int> ids) => [.. ids.Concat(Enumerable.Repeat(DebugCreatureCollection.Nobody, Places)).Take(Places)];
}
