using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>
/// What routes need of the wars: a player's guild and war as they are by now. Whoever changes a war saves it afterwards.
/// Only for <see cref="ISharing"/> routes.
/// </summary>
public sealed class WarBook(GuildBook guilds, WarStore store, WarRenewal renewal)
{
    /// <summary>The player's guild with its castle.</summary>
    public GuildRecord Guild(PlayerRequest player) => Renew(player, guilds.Mine(player));

    public GuildRecord Guild(PlayerRequest player, GuildAction action) => Renew(player, guilds.Mine(player, action));

    GuildRecord Renew(PlayerRequest player, GuildRecord guild)
    {
        renewal.Renew(player, guild, isSomebodyHere: true);
        return guild;
    }

    public WarRecord? Find(GuildRecord guild) => store.Find(guild);
    public WarRecord? Find(string id) => store.Find(id);
    public void Save(Consequences what, WarRecord war) => store.Save(what, war);

    /// <inheritdoc cref="WarStore.Keep"/>
    public void Keep(Consequences what, WarRecord war) => store.Keep(what, war);

    /// <summary>The war that is being fought, which all members may follow.</summary>
    public (WarRecord War, WarSide Side) Watched(GuildRecord guild) =>
        Find(guild) is { Phase: WarPhase.WAR } war && war.SideOf(guild.Id) is { } side
            ? (war, side) : throw new RequestRefused(ServerError.NOT_ALLOWED, "There is no war now.");

    /// <summary>The war in which the player fights, and his side of it.</summary>
    public (WarRecord War, WarSide Side) Fought(PlayerRequest player, GuildRecord guild) =>
        Find(guild) is { Phase: WarPhase.WAR } war && war.SideOf(guild.Id) is { } side && side.Has(player.PlayerId)
            && WarParticipants.IsActive(guild, player.PlayerId) // whoever has left meanwhile has no place in it any more
            ? (war, side) : throw new RequestRefused(ServerError.NOT_ALLOWED, "There is no war now in which you take part.");

    /// <summary>A war that is over, and the side on which the player has stood.</summary>
    public (WarRecord War, WarSide Side) Past(PlayerRequest player, string id) =>
        Find(id) is { } war && war.Sides.Find(side => side.Outcome != null && side.Has(player.PlayerId)) is { } side
            ? (war, side) : throw new RequestRefused(ServerError.NOT_FOUND, "Nobody remembers this war.");

    /// <summary>Any war in which the player takes or has taken part.</summary>
    public (WarRecord War, WarSide Side) TakenPart(PlayerRequest player, string id) =>
        Find(id) is { Sides.Count: 2 } war && war.Sides.Find(side => side.Has(player.PlayerId)) is { } side
            ? (war, side) : throw new RequestRefused(ServerError.NOT_FOUND, "Nobody remembers this war.");

    /// <summary>One of the player's own side.</summary>
    public static TeamState SquadOf(WarRecord war, WarSide side, string id) => side.Squads.ContainsKey(id)
        ? war.Squads.GetItem(id)! : throw new RequestRefused(ServerError.NOT_FOUND, "This squad is gone.");

    public static TeamData SquadOf(GuildRecord guild, string id) =>
        guild.Details.WarData.TeamsCollection.GetItem(id) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This squad is gone.");

    /// <summary>Squads can change until the war begins. From the sign-up on only those who take part may do it.</summary>
    public static void RequireBeforeWar(PlayerRequest player, GuildRecord guild)
    {
        var castle = guild.Details.WarData;
        Require(castle.Phase is >= WarPhase.UNAVAILABLE and <= WarPhase.PLANNING, "It is too late for that.");
        Require(castle.Phase <= WarPhase.PRE_SIGN_UP || WarParticipants.Active(guild).Contains(player.PlayerId), "You don't take part in this war.");
    }

    public static void Require(bool condition, string otherwise)
    {
        if (!condition) throw new RequestRefused(ServerError.NOT_ALLOWED, otherwise);
    }
}
