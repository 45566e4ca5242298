using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>
/// Brings a guild's castle, and the war in which it is, up to the present moment: whenever a player asks for it, and once a second.
/// <see cref="WarCastles"/> tells what happens between two wars, <see cref="WarPhases"/> how one goes on.
/// </summary>
public sealed class WarRenewal(GuildBook guilds, WarStore wars, WarAbsences absences, WarPhases phases, WarCastles castles, WarLeaders leaders)
{
    public void Renew(Consequences what, string guildId, bool isSomebodyHere = false)
    {
        if (guilds.Open(guildId) is { } guild) Renew(what, guild, isSomebodyHere || absences.IsSomebodyOnline(guild));
    }

    public void Renew(Consequences what, GuildRecord guild, bool isSomebodyHere)
    {
        if (wars.Find(guild) is { } war) Renew(what, war, isSomebodyHere);
        castles.Renew(what, guild);
        if (guild.Details.WarData.Phase == WarPhase.PRE_SIGN_UP && guild.IsLedByCompany && isSomebodyHere) leaders.SignUpLater(what, guild);
    }

    /// <summary>Wars that the last people of both sides have left with their guilds go on to their end, since chests come of it.</summary>
    public void RenewDeserted(Consequences what)
    {
        foreach (var war in wars.All.Where(war => war.GoesOn && wars.GuildsOf(war).Count == 0)) Renew(what, wars.Find(war.Id)!, isSomebodyHere: true);
    }

    void Renew(Consequences what, WarRecord war, bool isSomebodyHere)
    {
        if (absences.IsAwake(what, war, isSomebodyHere)) phases.Renew(what, war);
    }
}
