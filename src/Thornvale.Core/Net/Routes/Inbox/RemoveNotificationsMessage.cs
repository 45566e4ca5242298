/*
 * Sends a list of notification ids for removal, starting empty rather than null.
 */
namespace Thornvale.Core.Net.Routes;

public class RemoveNotificationsMessage : GamestateOnlyMessage<RemoveNotificationsRequest>
{
    public override string Name => "notification/Remove";
}

public class RemoveNotificationsRequest : BaseRequestMsg
{
    public List<int> Ids { get; set; } = [];
}
