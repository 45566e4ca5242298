using Thornvale.Server.Chat;

namespace Thornvale.Server.Routes.Players;

/// <summary>Tells whether the player may take a name.</summary>
sealed class ValidateNick : Route<CommanderValidateNickMessage.Request, CommanderValidateNickMessage.Response>
{
    public static bool Accepts(string name) => Names.IsAllowed(name, 3, 12);

    protected override CommanderValidateNickMessage.Response Handle(PlayerRequest player, CommanderValidateNickMessage.Request request) =>
        new() { Accepted = Accepts(request.Nick) };
}

/// <summary>Gives the player a new name.</summary>
sealed class SetNick(ChatBook chat) : Route<CommanderSetNickMessage.Request, CommanderSetNickMessage.Response>
{
    protected override CommanderSetNickMessage.Response Handle(PlayerRequest player, CommanderSetNickMessage.Request request)
    {
        bool accepted = ValidateNick.Accepts(request.Nick);
        if (accepted)
        {
            player.Change(s => s.Commander).Nick = request.Nick;
            player.Did("change_nick");
            chat.Refresh(player);
        }
        return new() { Accepted = accepted };
    }
}

/// <summary>Gives the player another portrait, one of those that he owns.</summary>
sealed class SetAvatar(ChatBook chat) : Route<CommanderSetAvatarMessage.Request>
{
    protected override void Handle(PlayerRequest player, CommanderSetAvatarMessage.Request request)
    {
        if (player.State.SpecialItems.ProfileAvatars.GetItem(request.AvatarId) == null)
            throw new RequestRefused(ServerError.NOT_FOUND, "You don't have this portrait.");
        player.Change(s => s.Commander).AvatarId = request.AvatarId;
        chat.Refresh(player);
    }
}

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

/// <summary>The player has looked at something. This server takes note of nobody's habits and only says that it has heard.</summary>
sealed class ReportAction : Route<YadClientActionReportMessage.Request, YadClientActionReportMessage.Response>
{
    protected override YadClientActionReportMessage.Response Handle(PlayerRequest player, YadClientActionReportMessage.Request request) => new();
}
