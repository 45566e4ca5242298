using System.Buffers.Text;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Thornvale.Core.Net.Rest;

/// <summary>The signed token with which the player proves who he is. Only the server can check the signature.</summary>
[JsonConverter(typeof(JwtConverter))]
public sealed class Jwt
{
    public Jwt(string? token)
    {
        Token = token ?? "";
        if (Token.Length > 0) Expires = ReadExpiry(Token);
    }

    public string Token { get; }
    public DateTimeOffset Expires { get; }

    public bool IsValid(TimeProvider time) => Token.Length > 0 && time.GetUtcNow() <= Expires;

    static DateTimeOffset ReadExpiry(string token)
    {
        if (token.Split('.') is not [_, var payload, _]) throw new JsonSerializationException("The token has no payload.");
        try
        {
            var claims = JObject.Parse(Encoding.UTF8.GetString(Base64Url.DecodeFromChars(payload.TrimEnd('='))));
            return claims["exp"] is { Type: JTokenType.Integer } expiry
                ? DateTimeOffset.FromUnixTimeSeconds((long)expiry)
                : throw new JsonSerializationException("The token names no end.");
        }
        catch (Exception e) when (e is FormatException or ArgumentOutOfRangeException)
        {
            throw new JsonSerializationException("The token can't be decoded.", e);
        }
    }
}

sealed class JwtConverter : JsonConverter<Jwt>
{
    public override bool CanWrite => false;

    public override Jwt ReadJson(JsonReader reader, Type objectType, Jwt? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.String) return new((string?)reader.Value);
        reader.Skip();
        return new(null);
    }

    public override void WriteJson(JsonWriter writer, Jwt? value, JsonSerializer serializer) => throw new NotImplementedException();
}
