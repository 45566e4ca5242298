using System.Globalization;
using System.Text.RegularExpressions;

namespace Thornvale.Core.Net.Messages;

/// <summary>What requests and pushes have in common: how the text of a message is read.</summary>
public abstract partial class BaseMessage : IKivMessage
{
    public abstract string Name { get; }

    protected KivConnection Connection { get; private set; } = null!;
    protected MessageContext Context => Connection.Context;

    public void Initialize(KivConnection connection) => Connection = connection;

    public abstract void Handle(string payload);

    public virtual void Cancel(int requestId)
    {
    }

    public virtual void CancelAll()
    {
    }

    /// <summary>Fills the envelope, and through it the live objects that it holds. What was merged before a mistake in the text stays merged.</summary>
    /// <returns>Whether the whole text could be read.</returns>
    private protected bool Read(string payload, MessageResponseBase envelope)
    {
        var readable = true;
        try { ModelJson.Populate(payload, envelope); }
        catch (JsonException e)
        {
            readable = false;
            Context.Log.Write($"Json parse error: {e.Message}", "red");
            if (RequestIdInText().Match(payload) is { Success: true } match &&
                int.TryParse(match.Groups[1].ValueSpan, CultureInfo.InvariantCulture, out var id)) envelope.RequestId = id;
        }
        if (envelope.Status) Context.ServerClock.SetCurrentServerTime(envelope.Timestamp);
        Context.Log.Received(Name, envelope.RequestId, payload.Length);
        return readable;
    }

    [GeneratedRegex(@"""RequestId""\s*:\s*(\d+)")]
    private static partial Regex RequestIdInText();
}
