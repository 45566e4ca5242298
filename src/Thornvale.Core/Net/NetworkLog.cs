using System.Text.RegularExpressions;

namespace Thornvale.Core.Net;

/// <summary>What the network layer tells about its work, for the developer console and the diagnostics.</summary>
public sealed partial class NetworkLog
{
    /// <summary>A line for the console, and its colour.</summary>
    public event Action<string, string>? Line;

    /// <summary>A line for the diagnostics: who tells it, with the mark-up of a colour of his own, the line, and its colour.</summary>
    public event Action<string, string, string>? Notice;

    /// <summary>A request left: its route and id.</summary>
    public event Action<string, int>? RequestSent;

    /// <summary>A reply or push arrived: its route, the request's id (0 for a push), and its length.</summary>
    public event Action<string, int, int>? MessageReceived;

    public void Write(string line, string colour = "white")
    {
        if (Line != null) Line(MaskSecrets(line), colour);
    }

    public void Notify(string teller, string line, string colour = "white") => Notice?.Invoke(teller, MaskSecrets(line), colour);

    internal void Sent(string route, int requestId) => RequestSent?.Invoke(route, requestId);

    internal void Received(string route, int requestId, int length) => MessageReceived?.Invoke(route, requestId, length);

    /// <summary>Whoever holds one of these values can play in the player's name.</summary>
    static string MaskSecrets(string text) => Secret().Replace(text, "$1***");

    [GeneratedRegex("""("(?:installation_?id|sid|session_?id|jwt_token|access_token|id_token|token_id|deviceId)"\s*:\s*")[^"]*""", RegexOptions.IgnoreCase)]
    private static partial Regex Secret();
}
