using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>
/// The wars as they are stored. Each alone knows how far it is, and the castles of its guilds show it. Whoever changes one saves it afterwards: both guilds hear
/// what is new before the reply leaves.
/// Only for <see cref="ISharing"/> routes.
/// </summary>
public sealed class WarStore(SharedStore store, GuildBook guilds)
{
    /// <summary>To look at only.</summary>
    public IReadOnlyList<WarRecord> All => store.All<WarRecord>();

    /// <summary>The war in which a guild is, also when its last people have left it meanwhile and others have come.</summary>
    public WarRecord? Find(GuildRecord guild) => Find(All.Where(war => war.GoesOn && war.SideOf(guild.Id) != null)
        .MaxBy(war => war.Id == guild.Details.WarData.CurrentWarLocationId)?.Id ?? ""); // older servers have left some in two

    public WarRecord? Find(string id)
    {
        var war = id.Length == 0 ? null : store.Find<WarRecord>(id);
        war?.Told ??= GuildNews.Write(war.State);
        return war;
    }

    /// <summary>Those with people.</summary>
    public List<GuildRecord> GuildsOf(WarRecord war) => [.. war.Sides.Select(GuildOf).OfType<GuildRecord>()];

    /// <summary>Null when no people belong to it, or none whom its castle knows already.</summary>
    public GuildRecord? GuildOf(WarSide side) => guilds.Open(side.GuildId) is { Details.WarData.Phase: not WarPhase.UNDEFINED } guild ? guild : null;

    public void Save(Consequences what, WarRecord war)
    {
        var sides = GuildsOf(war);
        foreach (var guild in sides)
        {
            var castle = guild.Details.WarData;
            (castle.CurrentWarLocationId, castle.IsSigned, castle.Phase, castle.CurrentPhaseEndTimestamp) = (war.Id, true, war.Phase, war.PhaseEnd);
            guilds.Save(what, guild);
        }
        var (before, now) = (war.Told, GuildNews.Write(war.State));
        war.Told = now;
        if (war.Phase == WarPhase.WAR && (before == null ? now : GuildNews.Compare(before, now)) is { } news)
            foreach (var person in sides.SelectMany(guild => guild.People))
                what.Tell<GetWarStateBroadcast>(person, new { GuildWarState = news });
        Keep(what, war);
    }

    /// <summary>Stores what has changed of a war that is over, which nobody needs to hear.</summary>
    public void Keep(Consequences what, WarRecord war) => store.Save(what, war.Id, war);

    public void Remove(Consequences what, string id) => store.Remove<WarRecord>(what, id);
}
