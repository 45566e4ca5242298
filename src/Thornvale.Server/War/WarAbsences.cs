using Thornvale.Server.Guilds;
using Thornvale.Server.Protocol;

namespace Thornvale.Server.War;

/// <summary>A war sleeps while nobody of either guild is there, and goes on where it was.</summary>
public sealed class WarAbsences(WarStore wars, Connections connections)
{
    /// <summary>Whoever is away for so long has his wars wait for him.</summary>
    const long Nap = 60;

    /// <summary>
    /// Whoever has stayed connected was there, unless nothing has happened for so long: then the computer has slept, too. One that is only busy is late by less,
    /// even where a test's time flies.
    /// </summary>
    const long Sleep = 5 * Nap;

    public bool IsSomebodyOnline(GuildRecord guild) => guild.People.Any(connections.IsOnline);

    /// <summary>Moves what is due by the time for which the war has slept.</summary>
    public bool IsAwake(Consequences what, WarRecord war, bool isSomebodyHere)
    {
        object[] links = [.. wars.GuildsOf(war).SelectMany(guild => guild.People).Select(connections.Find).OfType<object>()];
        var (time, before) = war.Seen ?? (war.LastSeen, []);
        var pause = what.Now - time;
        if (pause < Sleep && links.Any(before.Contains)) pause = 0;
        var isClockBack = pause < 0; // it was ahead when the war was seen last
        isSomebodyHere |= links.Length > 0;
        if (!isSomebodyHere && pause > Nap) return false;
        if (pause > Nap || isClockBack) war.Postpone(pause);
        var isChanged = pause > Nap || isClockBack;
        if (isSomebodyHere || isClockBack)
        {
            war.Seen = (what.Now, links);
            // Stored now and then: a server that starts again takes the time since for an absence.
            isChanged |= what.Now - war.LastSeen > Nap / 2;
            if (isChanged) war.LastSeen = what.Now;
        }
        if (isChanged) wars.Save(what, war);
        return true;
    }
}
