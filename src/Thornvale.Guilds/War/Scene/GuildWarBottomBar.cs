using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Services.Onboarding;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Guilds.War;

/// <summary>The ways between the main screens of the war.</summary>
public sealed class GuildWarBottomBar(GuildWarsFeature feature, GuildWarService war, GuildWarCastleService castle, ApplicationNavigation navigation,
    OnboardingService onboarding, ActiveFeaturesService features, WindowStack windowStack, AnalyticsManager analytics) : SelectableModelBase, IChanges
{
    static readonly Dictionary<GuildWarsFeaturePanel, LobbyClick> Reported = new()
    {
        [GuildWarsFeaturePanel.SHOP] = LobbyClick.Guild_shop,
        [GuildWarsFeaturePanel.CASTLE] = LobbyClick.Guild_castle,
        [GuildWarsFeaturePanel.WAR] = LobbyClick.Guild_war_map,
        [GuildWarsFeaturePanel.MEMBERS] = LobbyClick.Guild_players,
        [GuildWarsFeaturePanel.REWARDS] = LobbyClick.Guild_rewards,
    };

    public event Action? OnChange;

    /// <summary>From the map one leaves for the lobby, from everywhere else one goes back.</summary>
    public bool IsOnMap => feature.Current == GuildWarsFeaturePanel.WAR;

    public bool IsCalling(GuildWarsFeaturePanel panel) => panel switch
    {
        GuildWarsFeaturePanel.CASTLE => castle.IsWaitingForSquad(),
        GuildWarsFeaturePanel.WAR => !IsHighlighted(panel) && war.HasFreshHeroes(),
        GuildWarsFeaturePanel.REWARDS => war.HasReward,
        _ => false,
    };

    public bool IsVisible(GuildWarsFeaturePanel panel) => feature.Exists(panel);

    /// <summary>Screens without a button belong to the castle or to the map.</summary>
    public bool IsHighlighted(GuildWarsFeaturePanel panel) => panel == feature.Current switch
    {
        GuildWarsFeaturePanel.ADD_TEAM => GuildWarsFeaturePanel.CASTLE,
        > GuildWarsFeaturePanel.ADD_TEAM => GuildWarsFeaturePanel.WAR,
        var current => current,
    };

    public override void Selected()
    {
        feature.Changed += Refresh;
        DisposeOnDeselect(new GenericDisposable(() => feature.Changed -= Refresh));
        DisposeOnDeselect(war.SubscribeForChanges(Refresh));
        Refresh();
    }

    public async Task Open(GuildWarsFeaturePanel panel)
    {
        analytics.Send(analytics.GamePreparationEvents.LobbyClickEvent(Reported[panel], "GuildWars"));
        if (panel != GuildWarsFeaturePanel.REWARDS || await IntroduceRewards()) await feature.Open(panel);
    }

    /// <returns>Whether the player goes on to them.</returns>
    async Task<bool> IntroduceRewards()
    {
        if (onboarding.IsCompleted(ContentType.GUILD_WAR_REWARDS) || !features.IsFeatureActive(Features.NEW_WAR_REWARDS_INFO_WINDOWS)) return true;
        var goesOn = await windowStack.Ask(new RewardsInfoWindow(windowStack));
        onboarding.ContentTutorialShown(ContentType.GUILD_WAR_REWARDS, OnBoardProgress.COMPLETE).Forget();
        return goesOn;
    }

    public void GoBack() => navigation.GoBack();
    public void GoHome() => navigation.OpenLobby();

    void Refresh() => OnChange?.Invoke();
}
