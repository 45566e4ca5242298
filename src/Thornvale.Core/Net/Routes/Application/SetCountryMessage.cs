/*
 * Sends a country as text through application/SetCountry and reads the reply as a BaseResponseMsg.
 */
namespace Thornvale.Core.Net.Routes;

public class SetCountryMessage : ResponseOnlyMessage<SetCountryMessage.Request, BaseResponseMsg>
{
    public override string Name => "application/SetCountry";

    public class Request : BaseRequestMsg
    {
        public string Country { get; set; } = "";
    }
}
