namespace Thornvale.Core.Net.Routes;

public class FinishScheduledOnboardingMessage : GamestateOnlyMessage<FinishScheduledOnboardingMessage.Request>
{
    public override string Name => "tutorial/FinishScheduledOnboarding";

    public class Request : BaseRequestMsg
    {
        public bool Skipped { get; set; }
        public string Reason { get; set; } = "";
    }
}
