using Thornvale.Client.Services.Reminders;
using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Client.App;

[GallerySamples]
static class StartSamples
{
    public static TermsOfServicePanel Terms(TermsOfServicePanel panel) => panel;
    public static InvalidVersionPanel OldVersion(InvalidVersionPanel panel) => panel;

    public static LoadingScreenPanel Start(LoadingScreenPanel panel)
    {
        panel.LoadingScenes = true;
        panel.ReportServerConnectionProgress(1);
        panel.ReportScenesLoadingProgress(.62f);
        panel.ReportAssetsDownloadingProgress(.3f);
        return panel;
    }

    public static DisconnectedPanel SilentServer(DisconnectedPanel panel) => Failed(panel, -3, "error.disconnected");
    public static DisconnectedPanel NoInternet(DisconnectedPanel panel) => Failed(panel, 1, "error.offline");
    public static DisconnectedPanel DamagedGame(DisconnectedPanel panel) => Failed(panel, -21, "error.pictures");
    public static DisconnectedPanel SomethingWrong(DisconnectedPanel panel) => Failed(panel, 500, "error.services");

    public static ServerMaintenancePanel Maintenance(ServerMaintenancePanel panel, IServerClock clock)
    {
        panel.FinishTimestamp = clock.CurrentServerTime + 1534;
        return panel;
    }

    public static SoftDisconnectPanel ConnectionLost(SoftDisconnectPanel panel) => panel;
    public static ReconnectPanel Reconnecting(ReconnectPanel panel) => panel;
    public static NoNetworkPanel NetworkLost(NoNetworkPanel panel) => panel;

    public static FarewellPanel Goodbye(IServerClock clock)
    {
        string[] all = ["tavern_mission_complete", "training_complete", "energy_full", "daily_calendar", "daily_scroll", "weekly_scroll"];
        return new([.. all.Select((text, index) => new Reminder("", text, clock.CurrentServerTime + 9_000 * (index + 1)))]);
    }

    static DisconnectedPanel Failed(DisconnectedPanel panel, int code, string description)
    {
        (panel.ErrorCode, panel.ErrorMessage) = (code, description);
        return panel;
    }
}
