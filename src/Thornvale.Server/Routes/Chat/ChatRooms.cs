using Thornvale.Server.Chat;
using Thornvale.Server.Sparring;

namespace Thornvale.Server.Routes.Chat;

/// <summary>The player joins a channel and leaves the one of that kind in which he was.</summary>
sealed class JoinChannel(ChatBook chat, SparringBook sparring) : Route<ChatJoinRequest, ChatJoinResponse>, ISharing
{
    protected override ChatJoinResponse Handle(PlayerRequest player, ChatJoinRequest request)
    {
        var (id, before) = request.Type switch
        {
            "global" => (ChatBook.GlobalId(player.Config.ChatConfig, request.Language, request.Channel), player.State.GlobalChatChannels.Where(ChatBook.IsGlobal)),
            "announcement" => (ChatBook.Announcements, [ChatBook.Announcements]),
            "guild_war" => OfWar(player.State.Wars.CurrentWarChatLocationId),
            "guild_war_allies" => OfWar(player.State.Wars.CurrentWarAlliesChatLocationId),
            _ => throw new RequestRefused(ServerError.NOT_FOUND, "There is no such room."),
        };
        foreach (var old in before.ToArray()) LeaveChannel.Leave(chat, player, old);
        chat.Enter(player, id, player.PlayerId);
        sparring.WelcomeChallenger(player, id);
        player.Change(nameof(Gamestate.GlobalChatChannels));
        player.State.GlobalChatChannels = [.. player.State.GlobalChatChannels, id];
        if (ChatBook.IsGlobal(id))
        {
            var choices = player.Change(s => s.GameProperties);
            choices.SetString("globalChatLanguage", request.Language);
            choices.SetInt("globalChatChannel", request.Channel);
        }
        return new() { ChannelId = id };
    }

    static (string, IEnumerable<string>) OfWar(string id) =>
        id.Length > 0 ? (id, [id]) : throw new RequestRefused(ServerError.NOT_FOUND, "There is no war to talk about.");
}

sealed class LeaveChannel(ChatBook chat) : Route<GlobalChatLeaveRequest>, ISharing
{
    protected override void Handle(PlayerRequest player, GlobalChatLeaveRequest request) => Leave(chat, player, request.ChannelId);

    internal static void Leave(ChatBook chat, PlayerRequest player, string id)
    {
        if (!player.State.GlobalChatChannels.Contains(id)) return;
        chat.Leave(player, id, player.PlayerId);
        player.Change(nameof(Gamestate.GlobalChatChannels));
        player.State.GlobalChatChannels = [.. player.State.GlobalChatChannels.Where(other => other != id)];
    }
}

/// <summary>What was said lately. Who comes into a room for everybody also hears how many are about.</summary>
sealed class GetChannelHistory(ChatBook chat, TownCrier crier, SparringBook sparring) : Route<GlobalChatHistoryRequest, GuildChatHistoryResponse>, ISharing
{
    protected override GuildChatHistoryResponse Handle(PlayerRequest player, GlobalChatHistoryRequest request)
    {
        var channel = chat.Heard(player, request.ChannelId);
        sparring.WelcomeChallenger(player, request.ChannelId);
        var messages = Latest(channel, request);
        if (!ChatBook.IsGlobal(request.ChannelId)) return new() { ChatHistory = messages };
        crier.Correct(player, request.ChannelId);
        return new() { ChatHistory = [.. messages, crier.Greet(player.PlayerId, player.Now)] };
    }

    internal static List<ChatMessage> Latest(ChannelRecord channel, GuildChatHistoryRequest request) =>
        [.. channel.Messages.SkipLast(Math.Max(0, request.offset)).TakeLast(Math.Clamp(request.limit, 0, ChatBook.MostMessages))];
}

sealed class SayToEverybody(ChatBook chat) : Route<GlobalChatSendRequest, GuildChatSendResponse>, ISharing
{
    public override string Name => NameOf<GlobalChatSendMessage>();

    protected override GuildChatSendResponse Handle(PlayerRequest player, GlobalChatSendRequest request) => ChatBook.IsGlobal(request.ChannelId)
        ? new() { MessageId = chat.Say(player, request.ChannelId, TextMessageType.TextMessage, new() { Text = request.content?.Text ?? "" }) }
        : throw new RequestRefused(ServerError.NOT_FOUND, "There is no such room.");
}
