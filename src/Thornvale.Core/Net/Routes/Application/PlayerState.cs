/*
 * Declares three routes about the player's state: reading the gamestate, setting the country and
 * setting game properties. Each message pairs a route name with its request type, and the
 * gamestate message adds a Send overload that builds the request itself.
 */
namespace Thornvale.Core.Net.Routes;

public class GetGamestateMessage : GamestateOnlyMessage<GetGamestateMessage.Request>
{
    public override string Name => "application/GetGamestate";

    /// <summary>Asks only for what has changed.</summary>
    public void Send(Action<MessageResult> callback) => Send(new Request { DirtyOnly = true }, callback);

    /// <summary>
    /// DirtyOnly starts false, so a request built by hand asks for everything unless it is set.
    /// </summary>
    public class Request : BaseRequestMsg
    {
        /// <summary>False asks for the whole gamestate.</summary>
        public bool DirtyOnly { get; set; }
    }
}

public class SetCountryMessage : ResponseOnlyMessage<SetCountryMessage.Request, BaseResponseMsg>
{
    public override string Name => "application/SetCountry";

    public class Request : BaseRequestMsg
    {
        public string Country { get; set; } = "";
    }
}

public class SetGamePropertiesMessage : GamestateOnlyMessage<SetGamePropertiesRequest>
{
    public override string Name => "gameProperties/Set";
}

public class SetGamePropertiesRequest : BaseRequestMsg
{
    public Dictionary<string, object?> GameProperties { get; set; } = [];
}
