/*
 * Declares the quest/VisitFeature message, which reports a feature by its string name and expects
 * no typed response.
 */
namespace Thornvale.Core.Net.Routes;

public class QuestVisitFeatureMessage : GamestateOnlyMessage<QuestVisitFeatureMessage.Request>
{
    public override string Name => "quest/VisitFeature";

    public class Request : BaseRequestMsg
    {
        public string Feature { get; set; } = "";
    }
}
