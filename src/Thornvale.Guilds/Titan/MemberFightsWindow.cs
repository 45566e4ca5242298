namespace Thornvale.Guilds;

/// <summary>A member's fights against one titan or several, the last one first. Of titans of the past only the damage is known.</summary>
public sealed class MemberFightsWindow(WindowStack windowStack, IEnumerable<RaidBoss> titans, int userId)
{
    public int UserId => userId;
    public IReadOnlyList<object> Rows { get; } =
    [
        .. titans.Where(titan => titan.EndTimestamp > 0).OrderByDescending(titan => titan.EndTimestamp).Index()
            .SelectMany(titan => Describe(titan.Index, titan.Item, userId)),
    ];

    public Task Close() => windowStack.Close(this);

    static IEnumerable<object> Describe(int day, RaidBoss titan, int userId)
    {
        TitanFightSummary[] fights = [.. titan.FightHistory.AllItemsEnumerable.Where(fight => fight.PlayerId == userId && fight.EndTimestamp > 0)
            .OrderBy(fight => fight.StartTimestamp)];
        var best = fights.MaxBy(fight => fight.TitanReceiveDamage);
        yield return new TitanOfFights(titan, day, fights.Length, fights.Sum(fight => fight.TitanReceiveDamage));
        foreach (var (index, fight) in fights.Index()) yield return new FightOfMember(fight, index + 1, fight == best && fight.TitanReceiveDamage > 0);
    }
}

/// <param name="Day">0 is today, 1 is yesterday.</param>
public sealed record TitanOfFights(RaidBoss Titan, int Day, int Fights, long Damage);

/// <param name="Number">Counted from 1.</param>
public sealed record FightOfMember(TitanFightSummary Fight, int Number, bool IsBest);
