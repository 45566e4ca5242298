namespace Thornvale.Core.Net.Messages;

/// <summary>What the sender of a request receives. Codes below zero are the client's own.</summary>
public class MessageResult
{
    public const int Failed = -1, Unreadable = -2, Cancelled = -3;

    public int Code { get; set; }
    public string? ErrorName { get; set; }
    public string? ErrorMessage { get; set; }

    public bool Success => Code == 0;
}

public class ResponseMessageResult<TResponse> : MessageResult where TResponse : class, new()
{
    /// <summary>Empty when the request failed.</summary>
    public TResponse Response { get; set; } = new();
}
