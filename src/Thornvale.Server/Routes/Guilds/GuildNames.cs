using Thornvale.Core.Net.Routes;
using Thornvale.Server.Guilds;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Guilds;

/// <summary>Tells whether a guild may have a name.</summary>
sealed class ValidateGuildName(GuildBook guilds) : Route<GuildValidateNameMessage.Request, GuildValidateNameMessage.Response>, ISharing
{
    protected override GuildValidateNameMessage.Response Handle(PlayerRequest player, GuildValidateNameMessage.Request request) =>
        new() { Accepted = GuildShapes.IsNameAllowed(request.Name) && guilds.IsNameFree(request.Name, player.State.ClanId, player.Now) };
}

/// <summary>Tells whether a team of a guild war may have a name. It may also have none.</summary>
sealed class ValidateTeamName : Route<GuildWarValidateTeamNameMessage.Request, GuildWarValidateTeamNameMessage.Response>
{
    protected override GuildWarValidateTeamNameMessage.Response Handle(PlayerRequest player, GuildWarValidateTeamNameMessage.Request request) =>
        new() { Accepted = Names.IsAllowed(request.Name, 0, 12) };
}
