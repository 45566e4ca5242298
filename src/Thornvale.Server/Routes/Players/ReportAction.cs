using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Players;

/// <summary>The player has looked at something. This server takes note of nobody's habits and only says that it has heard.</summary>
sealed class ReportAction : Route<YadClientActionReportMessage.Request, YadClientActionReportMessage.Response>
{
    protected override YadClientActionReportMessage.Response Handle(PlayerRequest player, YadClientActionReportMessage.Request request) => new();
}
