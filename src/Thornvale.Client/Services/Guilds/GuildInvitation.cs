using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Switches;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Services.Guilds;

/// <summary>Helps players without a guild to find one where they come upon something that takes a guild.</summary>
public sealed class GuildInvitation(Gamestate gamestate, GuildsService guilds, ActiveFeaturesService features, WindowStack windowStack, FeatureGuide guide,
    ApplicationNavigation navigation, AnalyticsManager analytics, Func<GuildQuickJoinWindow> quickJoin)
{
    /// <summary>The player has reached guilds, but belongs to none.</summary>
    public bool IsWanted => guilds.IsGuildUnlocked && gamestate.ClanId.Length == 0;

    /// <summary>In place of the guild, players without one see how to join one at once.</summary>
    public Task GoTo(Destination destination) =>
        destination.Feature == ApplicationFeatures.GUILDS && IsWanted && features.IsFeatureActive(Features.GUILD_QUICK_JOIN) ? windowStack.Push(quickJoin())
            : guide.GoTo(destination);

    /// <summary>A war takes company.</summary>
    public async Task InviteForWar()
    {
        analytics.Send(analytics.GuildWarEvents.FindGuildPopupEvent("View"));
        var question = ConfirmWindow2.Create(windowStack, "guild_war.join_guild.title", "guild_war.join_guild.description",
            ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), ButtonConfigHelper.Default("guild.button.find_guild"));
        if (await windowStack.Ask(question) != ConfirmWindow2.ActionType.OPTION_2) return;
        navigation.OpenGuild(GuildsScenePanelTab.LIST);
        analytics.Send(analytics.GuildWarEvents.FindGuildPopupEvent("Find"));
    }
}
