using Newtonsoft.Json;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Net.Frames;

namespace Thornvale.Server.Protocol;

/// <summary>What stands around the content of every reply and push.</summary>
public sealed class Envelope(GameClock clock)
{
    /// <param name="response">JSON; nothing leaves the member out.</param>
    /// <param name="more">Writes further members.</param>
    public string Reply(int requestId, string? response, Action<JsonTextWriter> more) => Write(json =>
    {
        Member(json, nameof(MessageResponseBase.Status), true);
        Stamp(json);
        Member(json, nameof(MessageResponseBase.RequestId), requestId);
        Response(json, response);
        more(json);
    });

    /// <param name="response">The JSON, packed already.</param>
    public CompressedMessage Reply(string route, int requestId, PackedBytes response)
    {
        const string Empty = "null", End = "}";
        var around = Reply(requestId, Empty, _ => { });
        return GameLogicMessage.Pack(route, around[..^(Empty.Length + End.Length)], response, End);
    }

    public string Refusal(int requestId, ServerError error, string message) => Write(json =>
    {
        Member(json, nameof(MessageResponseBase.Status), false);
        Member(json, nameof(MessageResponseBase.ErrorCode), (int)error);
        Member(json, nameof(MessageResponseBase.ErrorName), error.ToString());
        Member(json, nameof(MessageResponseBase.ErrorMessage), message);
        Stamp(json);
        Member(json, nameof(MessageResponseBase.RequestId), requestId);
    });

    public string Push(object? response, Action<JsonTextWriter>? more = null) => Write(json =>
    {
        Member(json, nameof(MessageResponseBase.Status), true);
        Stamp(json);
        Response(json, response == null ? null : ModelJson.Write(response));
        more?.Invoke(json);
    });

    void Stamp(JsonTextWriter json) => Member(json, nameof(MessageResponseBase.Timestamp), clock.Now);

    static void Response(JsonTextWriter json, string? response)
    {
        if (response == null) return;
        json.WritePropertyName("Response");
        json.WriteRawValue(response);
    }

    static string Write(Action<JsonTextWriter> members)
    {
        var text = new StringWriter();
        using var json = new JsonTextWriter(text);
        json.WriteStartObject();
        members(json);
        json.WriteEndObject();
        return text.ToString();
    }

    static void Member(JsonTextWriter json, string name, object value)
    {
        json.WritePropertyName(name);
        json.WriteValue(value);
    }
}
