namespace Thornvale.Core.Net.Routes;

public class CheckLogicReloadMessage : ResponseOnlyMessage<CheckLogicReloadMessage.Request, BaseResponseMsg>
{
    public override string Name => "application/CheckLogicReload";

    public class Request : BaseRequestMsg
    {
        /// <summary>The version of the configuration that the client plays with.</summary>
        public string VersionHash { get; set; } = "";
    }
}
