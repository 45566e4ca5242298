namespace Thornvale.Combat.Engine;

/// <summary>A finished battle, wave by wave, for the screen of statistics.</summary>
public sealed class BattleStatsData
{
    public const int WHOLE_BATTLE = -1;

    public BattleStatsTeam HeroBattleStatsTeam { get; set; } = new();
    public BattleStatsTeam EnemyBattleStatsTeam { get; set; } = new();

    /// <summary>By wave, from 0. The heroes stand in the same order in each, then come the dragon and all boosters together.</summary>
    public Dictionary<int, List<BattleStatsFightData>> HeroFightDataPerWave { get; set; } = [];
    public Dictionary<int, List<BattleStatsFightData>> EnemyFightDataPerWave { get; set; } = [];
    public string? EnemyUsername { get; set; }
    public string? BattleId { get; set; }
    public BattleStatus BattleResult { get; set; }

    /// <param name="wave">From 0, or the whole battle.</param>
    public IReadOnlyList<BattleStatsFightData> GetHeroes(int wave) => GetSide(HeroFightDataPerWave, wave);
    public IReadOnlyList<BattleStatsFightData> GetEnemies(int wave) => GetSide(EnemyFightDataPerWave, wave);

    /// <summary>Whoever fought in several waves is there once, with all that he did.</summary>
    static IReadOnlyList<BattleStatsFightData> GetSide(Dictionary<int, List<BattleStatsFightData>> waves, int wave) => wave != WHOLE_BATTLE ? waves[wave]
        : [.. waves.OrderBy(each => each.Key).SelectMany(each => each.Value).GroupBy(fighter => fighter.HeroId).Select(BattleStatsFightData.Sum)];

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
