using Thornvale.Client.Analytics;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Guilds.War;

/// <summary>The ways between the main screens of the war.</summary>
public sealed class GuildWarBottomBar(GuildWarsFeature feature, GuildWarService war, ApplicationNavigation navigation, AnalyticsManager analytics) : SelectableModelBase, IChanges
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
    public bool HasReward => war.IsAnyGuildRewardAvailable() || war.IsIndividualRewardAvailable();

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
        DisposeOnDeselect(new Core.Shared.GenericDisposable(() => feature.Changed -= Refresh));
        DisposeOnDeselect(war.SubscribeForChanges(Refresh));
        Refresh();
    }

    public Task Open(GuildWarsFeaturePanel panel)
    {
        analytics.Send(analytics.GamePreparationEvents.LobbyClickEvent(Reported[panel], "GuildWars"));
        return feature.Open(panel);
    }

    public void GoBack() => navigation.GoBack();
    public void GoHome() => navigation.OpenLobby();

    void Refresh() => OnChange?.Invoke();
}
