namespace Thornvale.Core.Model.State;

public static class TeamExtensions
{
    public static bool IsEmpty(this Team team) => team.Heroes.All(hero => hero == -1);
    public static int[] GetNonEmptyHeroesIds(this Team team) => [.. team.Heroes.Where(hero => hero >= 0)];

    /// <summary>What the player may take along: no more than he has, and no more than a battle allows.</summary>
    public static BoosterData[] GetBoosterData(this IEnumerable<string> boosterIds, BoostersConfig boosters, PlayerGameItems items) =>
        [.. boosterIds.Where(id => !string.IsNullOrEmpty(id))
            .Select(id => new BoosterData { Name = id, Amount = Math.Min(items.GetAmount(id), boosters.GetBoosterConfig(id)?.MaxAmount ?? 0) })];

    public static Dictionary<string, int> GetBoosterDict(this IEnumerable<string> boosterIds, BoostersConfig boosters, PlayerGameItems items) =>
        boosterIds.Distinct().GetBoosterData(boosters, items).ToDictionary(booster => booster.Name, booster => booster.Amount);

    /// <summary>Empties the slots of boosters that are used up; tells whether there were any.</summary>
    public static bool ClearMissingBoosters(this Team team, IReadOnlyList<bool> isThere)
    {
        var cleared = false;
        for (var slot = 0; slot < team.Boosters.Length; slot++)
        {
            if (string.IsNullOrEmpty(team.Boosters[slot]) || isThere[slot]) continue;
            team.Boosters[slot] = "";
            cleared = true;
        }
        return cleared;
    }

    /// <summary>Empties the slots of heroes whom the player no longer has; tells whether there were any.</summary>
    public static bool ClearMissingHeroes(this Team team, MainHeroCollection heroes)
    {
        var cleared = false;
        for (var slot = 0; slot < team.Heroes.Length; slot++)
        {
            if (team.Heroes[slot] < 0 || heroes.ContainsKey(team.Heroes[slot])) continue;
            team.Heroes[slot] = -1;
            cleared = true;
        }
        return cleared;
    }
}
