namespace Thornvale.Client.Services.Chat;

/// <summary>What is asked of the server about the chat.</summary>
public sealed record ChatRequests(GuildChatHistoryMessage GuildHistory, GlobalChatHistoryMessage History,
    GuildChatSendMessage SendToGuild, GlobalChatSendMessage SendToAll,
    WarChatSendMessage SendToWar, AnnouncementChatSendMessage Announce, ChatJoinMessage Join, GlobalChatLeaveMessage Leave, BlockChatUserMessage Block,
    UnblockChatUserMessage Unblock, ShareHeroOnChatMessage ShareHero);

/// <summary>What the server tells by itself.</summary>
public sealed record ChatPushes(GuildChatBroadcast Guild, GlobalChatBroadcast Channel, GuildChatRefreshUser GuildUser, GlobalChatRefreshUser User);
