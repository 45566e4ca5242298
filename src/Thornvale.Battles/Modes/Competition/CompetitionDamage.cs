namespace Thornvale.Battles.Modes.Competition;

/// <summary>The score of a competition: what its heroes have dealt. All others only help.</summary>
public static class CompetitionDamage
{
    public static long Count(IBattlefield battlefield, BattleConfig competition) => battlefield.HeroTeam.Waves.SelectMany(wave => wave).OfType<CreatureBattleState>()
        .Where(hero => competition.EventHeroes.Contains(hero.Creature.CreatureConfigId)).Select(hero => hero.Id).Distinct()
        .Sum(id => battlefield.Stats.CreaturesStats.Creatures.TryGetValue(id, out var stats) ? stats.GetTotalDealtDamage() : 0L);
}
