namespace Thornvale.Core.Net.Routes;

public class FinishScheduledOnboardingMessage : GamestateOnlyMessage<FinishScheduledOnboardingMessage.Request>
{
    public override string Name => "tutorial/FinishScheduledOnboarding";

    public class Request : BaseRequestMsg
    {
        /// <summary>Which one: the server may have gone on already.</summary>
        public string Lesson { get; set; } = "";
        public bool Skipped { get; set; }
        public string Reason { get; set; } = "";
    }
}
