using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Services.Chat;
using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Social.Chat;

/// <summary>Reports which channels are read. That of the guild is its own affair.</summary>
public sealed class ChatReports(AnalyticsManager analytics, ChatService chat, GuildWarService war)
{
    public void Reads(ChatChannelType channel)
    {
        var read = channel switch
        {
            ChatChannelType.GLOBAL => analytics.GamePreparationEvents.GlobalChatEvent(chat.ValidLanguageOrDefault(), chat.ValidChannelOrDefault()),
            ChatChannelType.ANNOUNCEMENT => analytics.GamePreparationEvents.AnnouncementChatEvent("view"),
            ChatChannelType.GUILD_WAR or ChatChannelType.GUILD_WAR_ALLIES => analytics.GuildWarEvents.WarChat(war.CurrentWarId, channel, war.CurrentPhase),
            _ => null,
        };
        if (read != null) analytics.Send(read);
    }
}
