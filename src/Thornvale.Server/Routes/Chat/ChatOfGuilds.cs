using Thornvale.Server.Chat;
using Thornvale.Server.Guilds;

namespace Thornvale.Server.Routes.Chat;

sealed class GetGuildHistory(ChatBook chat, GuildBook guilds) : Route<GuildChatHistoryRequest, GuildChatHistoryResponse>, ISharing
{
    protected override GuildChatHistoryResponse Handle(PlayerRequest player, GuildChatHistoryRequest request) =>
        new() { ChatHistory = GetChannelHistory.Latest(chat.Open(player, guilds.Mine(player).Id), request) };
}

sealed class SayToGuild(ChatBook chat, GuildBook guilds) : Route<GuildChatSendRequest, GuildChatSendResponse>, ISharing
{
    protected override GuildChatSendResponse Handle(PlayerRequest player, GuildChatSendRequest request) =>
        new() { MessageId = chat.Say(player, guilds.Mine(player), request.content?.Text ?? "") };
}

/// <summary>In a war everybody sees for which guild somebody speaks.</summary>
sealed class SayInWar(ChatBook chat, GuildBook guilds) : Route<GlobalChatSendRequest, GuildChatSendResponse>, ISharing
{
    public override string Name => NameOf<WarChatSendMessage>();

    protected override GuildChatSendResponse Handle(PlayerRequest player, GlobalChatSendRequest request)
    {
        var (guild, wars) = (guilds.Mine(player).Details, player.State.Wars);
        if (request.ChannelId != wars.CurrentWarChatLocationId && request.ChannelId != wars.CurrentWarAlliesChatLocationId)
            throw new RequestRefused(ServerError.NOT_FOUND, "There is no such room.");
        return new()
        {
            MessageId = chat.Say(player, request.ChannelId, TextMessageType.WarChatUserMessage,
                new() { Text = request.content?.Text ?? "", GuildId = guild.Id, GuildName = guild.Name, GuildAvatar = guild.Banner }),
        };
    }
}

/// <summary>A guild tells everybody that it looks for members, once in a while.</summary>
sealed class Announce(ChatBook chat, GuildBook guilds) : Route<GlobalChatSendRequest, GuildChatSendResponse>, ISharing
{
    const int Longest = 160;

    public override string Name => NameOf<AnnouncementChatSendMessage>();

    protected override GuildChatSendResponse Handle(PlayerRequest player, GlobalChatSendRequest request)
    {
        var guild = guilds.Mine(player, GuildAction.SEND_ANNOUNCEMENT_CHAT_MESSAGE);
        var (details, text) = (guild.Details, request.content?.Text ?? "");
        if (player.Now - details.LastAnnouncementMessageTimestamp <= player.Config.ChatConfig.AnnouncementCooldownInSeconds)
            throw new RequestRefused(ServerError.LIMIT_REACHED, "Your guild has just said so.");
        if (text.Length > Longest) throw new RequestRefused(ServerError.BAD_REQUEST, "This announcement is too long.");
        var id = chat.Say(player, ChatBook.Announcements, TextMessageType.GuildAnnouncement, new()
        {
            Text = text, GuildId = details.Id, GuildName = details.Name, GuildAvatar = details.Banner,
            GuildMembersCount = details.MembersIds.Length, MaxGuildMembersCount = details.MaxMembers,
        });
        details.LastAnnouncementMessageTimestamp = player.Now;
        guilds.Save(player, guild);
        return new() { MessageId = id };
    }
}
