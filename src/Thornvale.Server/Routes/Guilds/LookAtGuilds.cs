using Thornvale.Server.Guilds;
using Thornvale.Server.War;

namespace Thornvale.Server.Routes.Guilds;

/// <summary>The player's whole guild. The day's first look at it hangs up his first shield.</summary>
sealed class GetGuild(GuildBook guilds, WarRenewal wars) : Route<BaseRequestMsg, GetGuildMessage.ResponseType>, ISharing
{
    public override string Name => NameOf<GetGuildMessage>();

    protected override GetGuildMessage.ResponseType? Handle(PlayerRequest player, BaseRequestMsg request)
    {
        if (guilds.FindMine(player) is not { } guild) return null;
        player.Later(what => wars.Renew(what, guild.Id, isSomebodyHere: true)); // afterwards, since no fault in a war shall hide the guild
        if (CompanyHabits.HangUp(guild, player.PlayerId, player.Now, own: false)) guilds.Save(player, guild);
        return new() { Status = true, GuildState = guild.Details };
    }
}

sealed class ListGuilds(GuildBook guilds) : Route<BaseRequestMsg, GuildListMessage.Response>, ISharing
{
    public override string Name => NameOf<GuildListMessage>();

    protected override GuildListMessage.Response Handle(PlayerRequest player, BaseRequestMsg request) =>
        new() { Guilds = [.. guilds.Suiting(player).Select(guild => guild.Guild)] };
}

/// <summary>Where the player can join at once.</summary>
sealed class BestPotentialGuilds(GuildBook guilds) : Route<BaseRequestMsg, BestPotentialGuildsMessage.Response>, ISharing
{
    public override string Name => NameOf<BestPotentialGuildsMessage>();

    protected override BestPotentialGuildsMessage.Response Handle(PlayerRequest player, BaseRequestMsg request) =>
        new()
        {
            PotentialGuilds =
            [
                .. guilds.Suiting(player).Where(guild => guild.IsOpen)
                    .Select(guild => new BestPotentialGuildsMessage.PotentialGuild { Guild = guild.Guild, Points = -guild.Distance }),
            ],
        };
}

sealed class GuildDetailsOfAny(GuildBook guilds) : Route<GuildDetailsMessage.Request, GuildDetailsMessage.Response>, ISharing
{
    protected override GuildDetailsMessage.Response Handle(PlayerRequest player, GuildDetailsMessage.Request request) =>
        new() { Details = guilds.Find(request.ClanId, player.Now).Public };
}

/// <summary>The guilds that have not answered the player yet.</summary>
sealed class GetPendingRequests(GuildBook guilds) : Route<BaseRequestMsg, GuildListMessage.Response>, ISharing
{
    public override string Name => NameOf<GuildPendingRequestsMessage>();

    protected override GuildListMessage.Response Handle(PlayerRequest player, BaseRequestMsg request) =>
        new() { Guilds = [.. guilds.All(player.Now).Where(guild => guild.Requests.ContainsKey(player.PlayerId)).Select(guilds.Describe)] };
}
