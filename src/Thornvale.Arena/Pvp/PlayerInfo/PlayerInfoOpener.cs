using Thornvale.Client.Services.Players;

namespace Thornvale.Arena.Pvp;

/// <summary>Shows the team of a player out of one of the arena's lists.</summary>
public sealed class PlayerInfoOpener(ApplicationNavigation navigation, AnalyticsManager analytics, YadService yad)
{
    /// <param name="place">The list, for the statistics of the game.</param>
    public void Open(SimpleOpponentInfo player, string place)
    {
        navigation.OpenPlayerInfo(player);
        yad.ReportAction("view_opponets_team_pvp").Forget();
        analytics.Send(analytics.PvpEvents.ViewTeamPvp(player.ProfileInfo.UserId, place));
    }
}
