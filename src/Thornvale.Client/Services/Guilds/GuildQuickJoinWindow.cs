using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Services.Guilds;

/// <summary>Finds a guild for a player who has none: the first one that takes him, beginning with what suits him best.</summary>
public sealed class GuildQuickJoinWindow(ApplicationNavigation navigation, WindowStack windowStack, AnalyticsManager analytics,
    GuildsService guilds, GuildNotices notices, GuildRulesService rules, MainLoop loop) : IChanges
{
    /// <summary>Seconds that it looks around, so that the player sees it happen.</summary>
    const float Search = 2;

    public event Action? OnChange;

    public bool JoiningInProgress { get; private set; }
    public bool JoiningFailed { get; private set; }

    public async Task QuickJoin()
    {
        if (JoiningInProgress) return;
        (JoiningInProgress, JoiningFailed) = (true, false);
        OnChange?.Invoke();
        Guild? joined = null;
        try
        {
            var candidates = guilds.GetBestPotentialGuilds();
            await loop.Delay(Search);
            var found = await candidates;
            if (windowStack.TopModel != this) return; // he has closed it, and wants none
            foreach (var guild in found.Data ?? [])
            {
                if (!(await guilds.JoinGuild(guild.Id)).Success) continue;
                joined = guild;
                break;
            }
        }
        finally
        {
            (JoiningInProgress, JoiningFailed) = (false, joined == null);
            OnChange?.Invoke();
        }
        if (joined == null) return;
        analytics.Send(analytics.GamePreparationEvents.GuildJoin(quickJoin: true));
        await windowStack.Close(this);
        if (await notices.ShowJoined(joined.Banner, joined.Name)) navigation.OpenGuild(GuildsScenePanelTab.LIST);
        await rules.Show();
    }

    public async Task OpenGuildList()
    {
        if (JoiningInProgress) return;
        await windowStack.Close(this);
        navigation.OpenGuild(GuildsScenePanelTab.LIST);
    }

    public Task Close() => windowStack.Close(this);
}
