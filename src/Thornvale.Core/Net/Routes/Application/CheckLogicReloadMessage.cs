namespace Thornvale.Core.Net.Routes;

public class CheckLogicReloadMessage : ResponseOnlyMessage<BaseRequestMsg, BaseResponseMsg>
{
    public override string Name => "application/CheckLogicReload";
}
