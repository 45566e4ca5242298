using Thornvale.Core.Net.Routes;
using Thornvale.Server.Chat;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Players;

/// <summary>Gives the player another portrait, one of those that he owns.</summary>
sealed class SetAvatar(ChatBook chat) : Route<CommanderSetAvatarMessage.Request>
{
    protected override void Handle(PlayerRequest player, CommanderSetAvatarMessage.Request request)
    {
        if (player.State.SpecialItems.ProfileAvatars.GetItem(request.AvatarId) == null) throw new RequestRefused(ServerError.NOT_FOUND, "You don't have this portrait.");
        player.Change(s => s.Commander).AvatarId = request.AvatarId;
        chat.Refresh(player);
    }
}
