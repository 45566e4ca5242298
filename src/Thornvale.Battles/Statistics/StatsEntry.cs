namespace Thornvale.Battles.Statistics;

/// <summary>Somebody's part in a battle: a creature's, a dragon's, or that of all boosters together.</summary>
/// <param name="Booster">The first that the side has brought along: it stands for all.</param>
/// <param name="Most">What the whole side has done.</param>
public sealed record StatsEntry(BattleStatsFightData Data, Creature? Creature, DragonData? Dragon, BoosterConfig? Booster, BattleStatsFightData Most)
{
    public static IReadOnlyList<StatsEntry> Of(IReadOnlyList<BattleStatsFightData> fighters, BattleStatsTeam team)
    {
        var most = BattleStatsFightData.Sum(fighters);
        return [.. fighters.Select(data => new StatsEntry(data, team.Creatures.Find(creature => creature.Id == data.HeroId),
            team.Dragon?.Id == data.HeroId ? team.Dragon.DragonData : null, team.Boosters.FirstOrDefault()?.Config, most))];
    }
}
