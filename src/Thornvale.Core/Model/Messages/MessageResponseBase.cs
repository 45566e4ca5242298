namespace Thornvale.Core.Model.Messages;

/// <summary>The envelope of every reply: what stands at the top level of its text.</summary>
public class MessageResponseBase
{
    public bool Status { get; set; }
    public int ErrorCode { get; set; }
    public string? ErrorName { get; set; }
    public string? ErrorMessage { get; set; }

    /// <summary>The server's time, in Unix seconds.</summary>
    public long Timestamp { get; set; }

    /// <summary>The request that is answered.</summary>
    public int RequestId { get; set; }
}
