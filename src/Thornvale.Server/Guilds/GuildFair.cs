namespace Thornvale.Server.Guilds;

/// <summary>The events that a guild has together: each fight with its titan brings them on, whoever fights.</summary>
public sealed class GuildFair(GameWorld world, GameClock clock)
{
    /// <summary>Everybody shall see how the last one ended.</summary>
    static readonly long Kept = (long)TimeSpan.FromDays(14).TotalSeconds;

    public void Count(GuildRecord guild, int member, long time)
    {
        var events = guild.Details.Events;
        foreach (var (name, plan) in world.Events.Where(entry => entry.Value.PointsForTitan > 0))
        {
            var period = plan.PeriodAt(clock, time);
            if (time < period.Start) continue;
            var id = EventPlan.IdOf(name, period);
            if (!events.TryGetValue(id, out var running)) events[id] = running = new() { ValidUntil = period.End };
            running.UsersContributionPoints[member] = running.UsersContributionPoints.GetValueOrDefault(member) + plan.PointsForTitan;
        }
        foreach (var (old, _) in events.Where(entry => entry.Value.ValidUntil + Kept < time).ToArray()) events.Remove(old);
    }
}
