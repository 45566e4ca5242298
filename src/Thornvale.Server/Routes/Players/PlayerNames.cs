using Thornvale.Core.Net.Routes;
using Thornvale.Server.Chat;
using Thornvale.Server.Players;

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
