namespace Thornvale.Server.Maps;

/// <summary>
/// No battle stops a player for weeks: whoever has beaten him gets no rest, and with each day that he holds out he begins the battle with less health.
/// </summary>
public sealed class Sieges(GameWorld world, GameClock clock)
{
    /// <summary>He has lost there. What he has won before needs no siege.</summary>
    public static void Begin(MapProgress.Entered place, string hexName)
    {
        // a later time is that of a clock that was ahead
        if (!place.Past.Deeds.ContainsKey(hexName) && place.Past.Sieges.GetValueOrDefault(hexName, long.MaxValue) > place.Player.Now)
            place.Change().Sieges[hexName] = place.Player.Now;
    }

    /// <summary>The part of their health with which the enemies begin there.</summary>
    public float HealthLeft(MapProgress.Entered place, string hexName)
    {
        if (!place.Past.Sieges.TryGetValue(hexName, out var since)) return 1;
        var days = Math.Clamp(clock.DayOf(place.Player.Now).DayNumber - clock.DayOf(since).DayNumber, 0, world.Economy.Sieges.Days);
        return 1 - world.Economy.Sieges.HealthPerDay * days;
    }

    public void Weaken(MapProgress.Entered place, string hexName, IEnumerable<Creature> enemies)
    {
        if (HealthLeft(place, hexName) is not (< 1 and var left)) return;
        foreach (var enemy in enemies) enemy.StartHealth = (int)(enemy.Health * left);
    }
}
