using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Guilds;
using static Thornvale.Client.Contracts.Guilds.GuildsScenePanelTab;

namespace Thornvale.Guilds;

/// <summary>Which page of the guild the player sees. Who may not see one lands on the page that he begins with.</summary>
public sealed class GuildTabs(GuildsService guilds, BackButtonManager backButton)
{
    public GuildsScenePanelTab Current { get; private set; }

    public event Action? Changed;

    GuildsScenePanelTab Home => guilds.IsInGuild ? MEMBER : LIST;

    public GuildsScenePanelTab Validate(GuildsScenePanelTab tab) => tab switch
    {
        LIST or MEMBER => Home,
        CREATE => guilds.IsInGuild && !guilds.IsActionPossible(GuildAction.EDIT_GUILD) ? MEMBER : CREATE,
        TITAN or TITAN_REWARDS_INDIVIDUAL or TITAN_REWARDS_GUILD or TITANS_LEAGUES => guilds.IsInGuild ? tab : LIST,
        RANKING or JOIN => tab,
        RECEIVED_REQUESTS => guilds.CanManageJoinRequests ? tab : Home,
        SENT_REQUESTS => guilds.IsInGuild ? MEMBER : tab,
        _ => Home,
    };

    /// <summary>The player comes from another feature: what he has seen here before does not lead back.</summary>
    public void Begin()
    {
        Current = Home;
        Remember();
    }

    public void Switch(GuildsScenePanelTab tab)
    {
        tab = Validate(tab);
        if (tab != Current)
        {
            if (!IsAside(tab)) backButton.ResetCurrentFeature();
            else if (!IsAside(Current) && !IsBehind) backButton.PushActiveFeature();
            Current = tab;
            Remember();
        }
        Changed?.Invoke();
    }

    /// <summary>Whoever comes back from elsewhere to a page without a tab still goes on from there to the one from which he had opened it.</summary>
    bool IsBehind => backButton.Peek().Feature == ApplicationFeatures.GUILDS;

    /// <summary>Pages without a tab of their own, from which one goes back to the one before.</summary>
    bool IsAside(GuildsScenePanelTab tab) => IsAboutRewards(tab) || tab == JOIN || tab == CREATE && guilds.IsInGuild;

    public static bool IsAboutRewards(GuildsScenePanelTab tab) => tab is TITAN_REWARDS_INDIVIDUAL or TITAN_REWARDS_GUILD or TITANS_LEAGUES;

    void Remember() => backButton.SetActiveFeature(ApplicationFeatures.GUILDS, new GuildParameters { StartTab = Current });
}
