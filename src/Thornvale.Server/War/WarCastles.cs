using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>The castles of guilds between two wars: when the next one may begin, and what a new day brings.</summary>
public sealed class WarCastles(GameWorld world, GameClock clock, GuildBook guilds, SharedStore store, WarStore wars, WarParticipants participants)
{
    Economy.WarRules Rules => world.Economy.War;

    public void Renew(Consequences what, GuildRecord guild)
    {
        var castle = guild.Details.WarData;
        if (castle.Phase == WarPhase.UNDEFINED) Settle(castle);
        if (wars.Find(guild) is { } war)
        {
            if (castle.CurrentWarLocationId != war.Id) Join(what, guild, war);
            return;
        }
        var isOpen = castle.Phase == WarPhase.PRE_SIGN_UP;
        if (castle.Phase > WarPhase.PRE_SIGN_UP || BeginDay(what, guild) || isOpen != HasWarLeft(guild)) Open(what, guild);
        else if (isOpen && participants.Enrol(guild)) guilds.Save(what, guild);
    }

    /// <summary>The castle of a guild that has never been at war has one kind of traps and of machines.</summary>
    void Settle(GuildWarDetails castle)
    {
        castle.LockedTraps = [.. world.Config.GuildWarTrapConfig.Skip(1).Select(trap => trap.Id)];
        castle.LockedSiegeBoosters = [.. world.Config.GuildWarSiegeBoostersConfig.Keys.Skip(1)];
    }

    /// <summary>Some of its people may have been to other guilds' wars today.</summary>
    bool HasWarLeft(GuildRecord guild) => guild.War.WarsToday < Rules.WarsPerDay && guild.People.Any(participants.IsRested);

    /// <summary>People have come to a guild that is at war: a computed one, or one that they had left. When the fighting has begun they look on.</summary>
    void Join(Consequences what, GuildRecord guild, WarRecord war)
    {
        Open(what, guild);
        if (war.Phase >= WarPhase.WAR)
            foreach (var person in guild.People) guild.Details.WarData.MembersParticipatedStatus[person] = MemberParticipationStatus.INACTIVE;
        wars.Save(what, war);
    }

    /// <summary>The guild may sign up for its next war, or rests until the morning after the last one of a day.</summary>
    void Open(Consequences what, GuildRecord guild)
    {
        var castle = guild.Details.WarData;
        BeginDay(what, guild);
        castle.Phase = HasWarLeft(guild) ? WarPhase.PRE_SIGN_UP : WarPhase.UNAVAILABLE;
        (castle.CurrentPhaseEndTimestamp, castle.IsSigned, castle.CurrentWarLocationId) = (guild.War.DayEnds, false, "");
        (castle.MembersParticipatedStatus, castle.LeftMemberInfos, guild.War.SignsUpAt) = ([], [], 0);
        castle.StartWarCycleTimestamp = guild.War.LastWarEnded; // what members have given since then counts for the next war
        castle.CurrentWarIndex = CountWar(what);
        participants.Enrol(guild);
        guilds.Save(what, guild);
    }

    int CountWar(Consequences what)
    {
        var count = store.Find<WarCount>("") ?? new();
        count.Value++;
        store.Save(what, "", count);
        return count.Value;
    }

    /// <summary>Computed members give half of their coins each day.</summary>
    bool BeginDay(Consequences what, GuildRecord guild)
    {
        if (GameClock.IsAhead(guild.War.DayEnds, what.Now, clock.Day)) return false;
        (guild.War.DayEnds, guild.War.WarsToday) = (clock.Day(what.Now).End, 0);
        foreach (var member in guild.Company) WarShop.Give(guild, member, Rules.CompanyDonation, what.Now);
        return true;
    }
}
