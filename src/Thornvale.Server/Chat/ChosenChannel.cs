using Thornvale.Server.Guilds;

namespace Thornvale.Server.Chat;

/// <summary>Shows something in the channel that the player has chosen for it.</summary>
public sealed class ChosenChannel(ChatBook chat, GuildBook guilds)
{
    /// <param name="type">The kind of channel, in small letters.</param>
    /// <param name="language">With the number, which of the rooms for everybody.</param>
    /// <returns>The channel's id.</returns>
    public string Show(PlayerRequest player, string type, string language, int number, TextMessageType what, MessageContent content)
    {
        ChatBook.Breathe(player);
        var message = chat.Sign(player, what, content);
        if (type == "guild") chat.Tell(player, guilds.Mine(player), message);
        else if (type == "global") chat.Tell(player, ChatBook.GlobalId(player.Config.ChatConfig, language, number), message);
        else if (type is "guild_war" or "guild_war_allies")
        {
            var channel = type == "guild_war" ? player.State.Wars.CurrentWarChatLocationId : player.State.Wars.CurrentWarAlliesChatLocationId;
            chat.Heard(player, channel);
            chat.Tell(player, channel, message);
        }
        else throw new RequestRefused(ServerError.NOT_FOUND, "There is no such room.");
        return message.ChannelId;
    }
}
