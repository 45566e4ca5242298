using Thornvale.Server.Company;
using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>Members make squads in their guild's castle, and dissolve them.</summary>
public sealed class CastleSquads(GameWorld world, WarSquads squads)
{
    const int LongestName = 12;

    GuildWarConfig Rules => world.Config.GuildWarConfig;

    /// <summary>The player's own squad, new or changed.</summary>
    public void Set(PlayerRequest player, GuildRecord guild, GuildSetTeamMessage.Request request)
    {
        var all = guild.Details.WarData.TeamsCollection;
        var old = request.TeamId.Length > 0 ? WarBook.SquadOf(guild, request.TeamId) : null;
        WarBook.Require(old == null || old.OwnerId == player.PlayerId, "This squad is not yours.");
        WarBook.Require(old is null or { IsLocked: false, FieldId: "" }, "This squad stands on a field, or somebody has locked it.");
        WarBook.Require(request.Name.Length == 0 || request.Name == old?.Name || Names.IsAllowed(request.Name, 1, LongestName),
            "A squad can't have this name.");
        var heroes = request.Heroes.Where(hero => hero > 0).ToArray();
        var kinds = heroes.Select(hero => player.State.HeroCollection.GetItem(hero)?.CreatureConfigId).OfType<string>().Distinct();
        WarBook.Require(heroes.Length == Rules.MaxHeroesInTeam && kinds.Count() == heroes.Length,
            "A squad has another number of heroes, all different and yours.");
        WarBook.Require(!heroes.Any(hero => player.State.HeroCollection.GetItem(hero)!.LockedBy.Contains(CapturingFeature.TRAINING_ARENA)),
            "This hero has something else to do.");
        var others = all.AllItems.Where(squad => squad.OwnerId == player.PlayerId && squad != old).ToArray();
        WarBook.Require(!others.SelectMany(WarSquads.HeroesOf).Intersect(heroes).Any(), "One of them belongs to another squad.");
        WarBook.Require(player.State.DragonCollection.GetItem(request.DragonId) != null, "No squad fights without a dragon of yours.");

        var squad = squads.Describe(player.State, player.PlayerId, heroes, request.DragonId);
        (squad.Index, squad.Name) = (old?.Index ?? FindPlace(others, request.Index), request.Name);
        squad.LeaderIndex = Math.Clamp(request.LeaderIndex, 0, heroes.Length - 1);
        (squad.WonFights, squad.LostFights, squad.TrapId) = (old?.WonFights ?? 0, old?.LostFights ?? 0, old?.TrapId ?? "");
        all.SetItem(WarSquads.IdOf(player.PlayerId, squad.Index), squad);
        Lock(player, [.. others.Append(squad).SelectMany(WarSquads.HeroesOf)]);
    }

    /// <summary>Where he has made it, or else where there is room.</summary>
    int FindPlace(TeamData[] others, int wanted)
    {
        int[] free = [.. Enumerable.Range(0, Rules.MaxPlayerSquads).Where(place => !Array.Exists(others, other => other.Index == place))];
        if (free.Length == 0) throw new RequestRefused(ServerError.LIMIT_REACHED, "You have no room for another squad.");
        return free.Contains(wanted) ? wanted : free[0];
    }

    /// <summary>Its owner hears of it when somebody else does that.</summary>
    public static void Dissolve(Consequences what, GuildRecord guild, string id)
    {
        var castle = guild.Details.WarData;
        if (castle.TeamsCollection.GetItem(id) is not { } squad) return;
        if (castle.TrapsCollection.GetItem(squad.TrapId) is { } trap) trap.Used--;
        castle.TeamsCollection.RemoveItem(id);
        if (ComputedPlayers.Has(squad.OwnerId)) return;
        int[] left = [.. castle.TeamsCollection.AllItems.Where(other => other.OwnerId == squad.OwnerId).SelectMany(WarSquads.HeroesOf)];
        if (what is PlayerRequest player && player.PlayerId == squad.OwnerId) Lock(player, left);
        else what.Do(squad.OwnerId, new WarSquadGone(left));
    }

    public static void DissolveAll(Consequences what, GuildRecord guild, int owner)
    {
        var squads = guild.Details.WarData.TeamsCollection;
        foreach (var id in squads.Keys.Where(id => squads.GetItem(id)?.OwnerId == owner).ToArray()) Dissolve(what, guild, id);
    }

    /// <summary>Who stands in a squad can't be given away.</summary>
    internal static void Lock(PlayerRequest player, int[] heroes)
    {
        const CapturingFeature Squad = CapturingFeature.GUILD_WAR_TEAM;
        foreach (var hero in player.State.HeroCollection.AllItems.Where(hero => hero.LockedBy.Contains(Squad) != heroes.Contains(hero.Id)))
        {
            var others = hero.LockedBy.Where(feature => feature != Squad);
            player.ChangeItem(s => s.HeroCollection, hero.Id).LockedBy = [.. heroes.Contains(hero.Id) ? others.Append(Squad) : others];
        }
    }
}

/// <summary>Somebody has dissolved a squad of the player, or the player belongs to its guild no more.</summary>
[StoredAs("WarSquadGone")]
sealed record WarSquadGone(int[] HeroesLeft);

sealed class WarSquadsGo : Deed<WarSquadGone>
{
    protected override void Reach(PlayerRequest receiver, WarSquadGone what)
    {
        CastleSquads.Lock(receiver, what.HeroesLeft);
        receiver.Tell<WarUnlockHeroesBroadcast>(receiver.PlayerId);
    }
}
