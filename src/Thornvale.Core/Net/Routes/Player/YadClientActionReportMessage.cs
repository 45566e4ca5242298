/*
 * Reports a client action as text and expects a reply whose Response type has no members of its
 * own.
 */
namespace Thornvale.Core.Net.Routes;

public class YadClientActionReportMessage : ResponseOnlyMessage<YadClientActionReportMessage.Request, YadClientActionReportMessage.Response>
{
    public override string Name => "yad/ReportAction";

    public class Request : BaseRequestMsg
    {
        public string Action { get; set; } = "";
    }

    public class Response;
}
