using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Services.Chat;
using Thornvale.Client.Services.Guilds;

namespace Thornvale.Social.Chat;

/// <summary>Leaders tell everybody that their guild looks for members, once in a while.</summary>
public sealed class GuildAnnouncing(ChatService chat, GuildsService guilds, IServerClock clock, WindowStack windows, ToastManager2 toasts)
{
    const int Longest = 160;

    public bool IsPermitted => guilds.IsInGuild && guilds.IsActionPossible(GuildAction.SEND_ANNOUNCEMENT_CHAT_MESSAGE);

    /// <summary>Seconds until the guild may do it again; negative when it may.</summary>
    public long Rest => chat.GetLastAnnouncementTimestamp() + chat.GetAnnouncementCooldownInSeconds() - clock.CurrentServerTime;

    public Task Announce() => Rest >= 0 ? Task.CompletedTask : new InputFieldWindow(windows, toasts, "")
    {
        HeaderIds = "chat.announcement.header", DescriptionIds = "chat.announcement.description", MaxCharactersLimit = Longest, MinCharactersLimit = 1,
        Save = text => chat.SendMessage(text, ChatChannelType.ANNOUNCEMENT),
    }.Ask();
}
