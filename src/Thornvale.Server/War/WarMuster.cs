using Thornvale.Core.Shared;
using Thornvale.Server.Chat;
using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>Both guilds get ready, and everybody stands where he begins.</summary>
public sealed class WarMuster(GameWorld world, WarStore wars, WarSquads squads, WarOpponents opponents, WarLeaders leaders, WarPlans plans, WarPoints points,
    WarRanking ranking)
{
    /// <summary>The shops close, and squads are placed for the last time.</summary>
    public void Announce(Consequences what, WarRecord war)
    {
        foreach (var guild in wars.GuildsOf(war))
        {
            leaders.Buy(guild);
            foreach (var person in guild.People) what.Do(person, new WarIsPlanned());
        }
    }

    public void Begin(Consequences what, WarRecord war)
    {
        var sides = wars.GuildsOf(war);
        (war.State.Id, war.State.Started, war.State.ActiveFeatures) = (war.Id, true, [GuildWarFeatures.AIM_TYPES]);
        foreach (var guild in sides) Come(war, guild);
        foreach (var side in war.Sides) Stand(war, side);
        plans.Make(war, what.Now, world.Economy.War.War);
        foreach (var guild in sides)
            foreach (var person in guild.People) points.Thank(what, war, guild, person);
    }

    /// <summary>A guild with people brings what its castle holds. Of a computed one the war knows that already.</summary>
    void Come(WarRecord war, GuildRecord guild)
    {
        leaders.Place(guild);
        var (castle, side) = (guild.Details.WarData, war.SideOf(guild.Id)!);
        side.Score = ranking.ScoreOf(guild);
        side.Players = [.. WarParticipants.Active(guild).Select(opponents.Describe)];
        side.Squads = []; // a computed guild had others ready before somebody joined it
        foreach (var id in castle.TeamsCollection.Keys)
            if (castle.TeamsCollection.GetItem(id) is { } squad && side.Has(squad.OwnerId) && squads.Renew(squad) is { } renewed) side.Squads[id] = renewed;
        side.Machines = guild.People.Where(side.Has).ToDictionary(id => id, _ => new Dictionary<string, int>(castle.SiegeBoosters));
        foreach (var player in side.Players) guild[player.UserId].LastWarIndex = castle.CurrentWarIndex;
        war.State.WarState.GuildTrapsStateCollection.SetItem(guild.Id, new()
        {
            Traps = castle.TrapsCollection.Keys.ToDictionary(id => id, id => Copy(castle.TrapsCollection.GetItem(id)!)),
        });
    }

    /// <summary>Whoever leaves the castle during the war takes no trap away from the field.</summary>
    static TrapData Copy(TrapData traps) => new() { Total = traps.Total, Used = traps.Used };

    void Stand(WarRecord war, WarSide side)
    {
        var (rules, state) = (world.Economy.War, war.State.WarState);
        if (!state.GuildTrapsStateCollection.ContainsKey(side.GuildId)) state.GuildTrapsStateCollection.SetItem(side.GuildId, new());
        war.State.Guilds[side.GuildId] = new() { Name = side.Name, Banner = side.Banner };
        state.GuildPointStateCollection.SetItem(side.GuildId, new()
        {
            GuildPoints = rules.StartPoints, UsersPoints = side.Players.ToDictionary(player => player.UserId, _ => new WarState.UserPointsType()),
        });
        foreach (var field in world.Config.GuildWarInteractiveFieldsConfig.Keys)
            war.Fields.SetItem(WarRecord.FieldId(side, field), new()
            {
                GuildBaseOwner = side.GuildId, GuildCurrentOwner = side.GuildId, InteractiveFieldId = field,
            });
        foreach (var (id, squad) in side.Squads)
            war.Squads.SetItem(id, new()
            {
                UniqueFieldId = squad.FieldId.Length > 0 ? WarRecord.FieldId(side, squad.FieldId) : "",
                IsLocked = squad.IsLocked, TrapId = squad.TrapId, PointsForVictory = rules.Victory,
                WonFights = squad.WonFights, LostFights = squad.LostFights,
            });
    }
}
