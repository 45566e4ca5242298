namespace Thornvale.Core.Model.Messages;

/// <summary>What every request to the game server has in common.</summary>
public class BaseRequestMsg
{
    /// <summary>Set just before the request is sent.</summary>
    public int RequestId { get; set; }

    /// <summary>Whether the request may be sent again after the connection was lost.</summary>
    [JsonIgnore]
    public virtual bool CanBeResent => true;
}

/// <summary>Reads the id back out of a request's text.</summary>
public class MessageRequestBase
{
    public int RequestId { get; set; }
}
