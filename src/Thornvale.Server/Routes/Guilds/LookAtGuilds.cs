using Thornvale.Core.Model.Messages;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Guilds;
using Thornvale.Server.Players;
using Thornvale.Server.War;

namespace Thornvale.Server.Routes.Guilds;

/// <summary>The player's whole guild. The day's first look at it hangs up his first shield.</summary>
sealed class GetGuild(GuildBook guilds, WarBook wars) : Route<BaseRequestMsg, GetGuildMessage.ResponseType>, ISharing
{
    public override string Name => "application/GetGuild";

    protected override GetGuildMessage.ResponseType? Handle(PlayerRequest player, BaseRequestMsg request)
    {
        if (guilds.FindMine(player) is not { } guild) return null;
        wars.Renew(player, guild, isSomebodyHere: true);
        if (CompanyHabits.HangUp(guild, player.PlayerId, player.Now, own: false)) guilds.Save(player, guild);
        return new() { Status = true, GuildState = guild.Details };
    }
}

sealed class ListGuilds(GuildBook guilds) : Route<BaseRequestMsg, GuildListMessage.Response>, ISharing
{
    public override string Name => "guild/List";

    protected override GuildListMessage.Response Handle(PlayerRequest player, BaseRequestMsg request) => new() { Guilds = [.. guilds.All(player.Now).Select(guilds.Describe)] };
}

/// <summary>Where the player can join at once: first to other people, then to those of his own strength.</summary>
sealed class BestPotentialGuilds(GuildBook guilds) : Route<BaseRequestMsg, BestPotentialGuildsMessage.Response>, ISharing
{
    public override string Name => "guild/BestPotentialGuilds";

    protected override BestPotentialGuildsMessage.Response Handle(PlayerRequest player, BaseRequestMsg request)
    {
        var power = Strengths.PowerOf(player.State);
        var open = guilds.All(player.Now).Where(guild => guild.Details.Type == GuildType.Open && guild.HasRoom && guild.Details.JoinConditions.CommanderLevel <= player.State.Commander.Level);
        return new()
        {
            PotentialGuilds =
            [
                .. open.Select(guild => (HasPeople: guild.People.Any(), Row: guilds.Describe(guild)))
                    .Select(guild => (guild.HasPeople, guild.Row, Distance: Math.Abs(guild.Row.GuildPower / guild.Row.MembersCount - power)))
                    .OrderByDescending(guild => guild.HasPeople).ThenBy(guild => guild.Distance)
                    .Select(guild => new BestPotentialGuildsMessage.PotentialGuild { Guild = guild.Row, Points = -guild.Distance }),
            ],
        };
    }
}

sealed class GuildDetailsOfAny(GuildBook guilds) : Route<GuildDetailsMessage.Request, GuildDetailsMessage.Response>, ISharing
{
    public override string Name => "guild/Details";

    protected override GuildDetailsMessage.Response Handle(PlayerRequest player, GuildDetailsMessage.Request request) => new() { Details = guilds.Find(request.ClanId, player.Now).Public };
}

/// <summary>The guilds that have not answered the player yet.</summary>
sealed class GetPendingRequests(GuildBook guilds) : Route<BaseRequestMsg, GuildListMessage.Response>, ISharing
{
    public override string Name => "guild/GetPendingRequestsMessage";

    protected override GuildListMessage.Response Handle(PlayerRequest player, BaseRequestMsg request) =>
        new() { Guilds = [.. guilds.All(player.Now).Where(guild => guild.Requests.ContainsKey(player.PlayerId)).Select(guilds.Describe)] };
}
