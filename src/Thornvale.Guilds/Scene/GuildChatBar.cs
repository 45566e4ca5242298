using Thornvale.Client.Services.Chat;

namespace Thornvale.Guilds;

/// <summary>The chat's line below the pages of the guild.</summary>
public sealed class GuildChatBar(Func<Action, ChatBar> createBar, ApplicationNavigation navigation, AnalyticsManager analytics)
{
    public ChatBar Bar { get; } = createBar(() =>
    {
        analytics.Send(analytics.GamePreparationEvents.GuildChatOpen());
        navigation.OpenStandaloneChat();
    });
}
