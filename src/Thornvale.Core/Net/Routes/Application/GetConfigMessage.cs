namespace Thornvale.Core.Net.Routes;

public class GetConfigMessage : ResponseOnlyMessage<GetConfigMessage.Request, GameConfig>
{
    public override string Name => "application/GetConfig";

    /// <summary>The live configuration is replaced, not merged.</summary>
    protected override GameConfig ResponseObject()
    {
        Context.GameConfig.Clear();
        return Context.GameConfig;
    }

    public class Request : BaseRequestMsg
    {
        public override bool CanBeResent => false;
    }
}
