namespace Thornvale.Combat.Engine;

/// <summary>A finished battle, wave by wave, for the screen of statistics.</summary>
public sealed class BattleStatsData
{
    public BattleStatsTeam HeroBattleStatsTeam { get; set; } = new();
    public BattleStatsTeam EnemyBattleStatsTeam { get; set; } = new();

    /// <summary>By wave, from 0. The heroes stand in the same order in each, then come the dragon and all boosters together.</summary>
    public Dictionary<int, List<BattleStatsFightData>> HeroFightDataPerWave { get; set; } = [];
    public Dictionary<int, List<BattleStatsFightData>> EnemyFightDataPerWave { get; set; } = [];
    public string? EnemyUsername { get; set; }
    public string? BattleId { get; set; }
    public BattleStatus BattleResult { get; set; }

    public static BattleStatsData Of(IBattlefield battlefield, BattleType battleType, string battleId, BattleStatus result) => new()
    {
        HeroBattleStatsTeam = new(battleType, battlefield.HeroTeam, battlefield.HeroTeam.Waves.Take(1)),
        EnemyBattleStatsTeam = new(battleType, battlefield.EnemyTeam, battlefield.EnemyTeam.Waves),
        HeroFightDataPerWave = BattleStatsHelper.GetTeamPerWave(battlefield.Stats, BattleTeam.HEROES),
        EnemyFightDataPerWave = BattleStatsHelper.GetTeamPerWave(battlefield.Stats, BattleTeam.ENEMIES),
        BattleId = battleId,
        BattleResult = result,
    };
}

/// <summary>One side of a finished battle.</summary>
public sealed class BattleStatsTeam
{
    public BattleStatsTeam() { }

    public BattleStatsTeam(BattleType battleType, CreatureTeam team, IEnumerable<List<CreatureBattleState?>> waves)
    {
        (BattleType, Boosters, Dragon) = (battleType, team.Boosters, team.Dragon);
        Creatures = [.. waves.SelectMany(wave => wave).OfType<CreatureBattleState>().Select(creature => creature.Creature)];
    }

    public BattleType BattleType { get; set; }
    public List<Creature> Creatures { get; set; } = [];
    public List<Booster> Boosters { get; set; } = [];
    public TeamCommander? Dragon { get; set; }
}
