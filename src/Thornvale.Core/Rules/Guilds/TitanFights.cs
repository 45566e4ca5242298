namespace Thornvale.Core.Rules.Guilds;

/// <summary>Which of the fights against a titan can be repeated.</summary>
public static class TitanFights
{
    /// <summary>The player's best one, the earliest of equals. Null when he has not fought yet.</summary>
    public static TitanFightSummary? FindBest(this RaidBoss titan, int player) =>
        titan.FightHistory.AllItemsEnumerable.Where(fight => fight.PlayerId == player && fight.EndTimestamp > 0).MaxBy(fight => fight.TitanReceiveDamage);

    /// <summary>All who fought are still there, and nobody trains.</summary>
    public static bool CanDuplicateTitanResult(this TitanFightSummary fight, Gamestate player) =>
        fight.PlayerHeroes.All(hero => player.HeroCollection.GetItem(hero.Creature.HeroId) is { } here && !here.LockedBy.Contains(CapturingFeature.TRAINING_ARENA));
}
