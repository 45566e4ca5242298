/*
 * Defines the guild/ValidateName call: a proposed name goes in and a verdict comes back.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildValidateNameMessage : GamestateWithResponseMessage<GuildValidateNameMessage.Request, GuildValidateNameMessage.Response>
{
    public override string Name => "guild/ValidateName";

    public class Request : BaseRequestMsg
    {
        public string Name { get; set; } = "";
    }

    public class Response : BaseResponseMsg
    {
        /// <summary>
        /// False until set, so an unfilled response rejects the name.
        /// </summary>
        public bool Accepted { get; set; }
    }
}
