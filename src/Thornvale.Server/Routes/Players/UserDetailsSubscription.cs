using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Players;

/// <summary>What players see of each other, from now on.</summary>
sealed class UserDetailsSubscription(PlayerStore players, PlayerDetails details) : Route<UserDetailsSubscribe.Request, UserDetailsAPIResponse>
{
    const int MostPlayers = 100;

    protected override UserDetailsAPIResponse Handle(PlayerRequest player, UserDetailsSubscribe.Request request)
    {
        if (request.SubscribeForUsersDetails.Count > MostPlayers) throw new RequestRefused(ServerError.LIMIT_REACHED, "Nobody knows so many people.");
        var reply = new UserDetailsAPIResponse();
        foreach (var (id, sections) in request.SubscribeForUsersDetails)
            if ((id == player.PlayerId ? player.State : players.Look(id)) is { } state)
                reply.UserDetailsMap[id] = details.Show(id, state, [.. sections], player.PlayerId);
        return reply;
    }
}
