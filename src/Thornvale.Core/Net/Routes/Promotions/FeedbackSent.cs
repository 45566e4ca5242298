/*
 * Declares the crm/FeedbackSent message, whose request carries a star count, an opinion text and a
 * flag for deliberate sending.
 */
namespace Thornvale.Core.Net.Routes;

public class FeedbackSentMessage : GamestateOnlyMessage<FeedbackSentRequest>
{
    public override string Name => "crm/FeedbackSent";
}

public class FeedbackSentRequest : BaseRequestMsg
{
    public bool SentIntentionally { get; set; }
    public int Stars { get; set; }
    public string Opinion { get; set; } = "";
}
