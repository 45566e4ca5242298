namespace Thornvale.Core.Model.Messages;

/// <summary>The base of the bodies that repeat their envelope.</summary>
public class BaseResponseMsg
{
    public bool Status { get; set; }
    public int ErrorCode { get; set; }
    public string? ErrorMessage { get; set; }

    /// <summary>The server's time, in Unix seconds.</summary>
    public long Timestamp { get; set; }

    /// <summary>The request that is answered.</summary>
    public int RequestId { get; set; }

    /// <summary>A state that the body itself carries, apart from the live one.</summary>
    [JsonProperty(Required = Required.DisallowNull, NullValueHandling = NullValueHandling.Ignore)]
    public Gamestate? Gamestate { get; set; }
}
