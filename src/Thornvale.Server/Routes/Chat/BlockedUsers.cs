namespace Thornvale.Server.Routes.Chat;

/// <summary>The player wants to read nothing more of somebody. His client hides it.</summary>
sealed class BlockUser : Route<BlockChatUserMessage.Request>
{
    const int Most = 1000;

    protected override void Handle(PlayerRequest player, BlockChatUserMessage.Request request)
    {
        if (request.UserId == player.PlayerId) throw new RequestRefused(ServerError.BAD_REQUEST, "You will have to bear with yourself.");
        if (player.State.BlockedUsers.Contains(request.UserId)) return;
        if (player.State.BlockedUsers.Length >= Most) throw new RequestRefused(ServerError.LIMIT_REACHED, "You have blocked too many players.");
        player.Change(nameof(Gamestate.BlockedUsers));
        player.State.BlockedUsers = [.. player.State.BlockedUsers, request.UserId];
    }
}

sealed class UnblockUser : Route<UnblockChatUserMessage.Request>
{
    protected override void Handle(PlayerRequest player, UnblockChatUserMessage.Request request)
    {
        player.Change(nameof(Gamestate.BlockedUsers));
        player.State.BlockedUsers = [.. player.State.BlockedUsers.Where(id => id != request.UserId)];
    }
}
