using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Players;

/// <summary>The signed tokens with which clients prove over HTTP who they are, and local identities whom they belong to.</summary>
public sealed class Tokens(Database database, TimeProvider time)
{
    static readonly TimeSpan Lifetime = TimeSpan.FromDays(1);
    static readonly string Header = Encode("""{"alg":"HS256","typ":"JWT"}"""u8);

    readonly Lazy<byte[]> _key = new(() => Convert.FromHexString(database.Read(connection =>
    {
        connection.Run("INSERT OR IGNORE INTO setting (name, value) VALUES ('token key', @0)", Convert.ToHexString(RandomNumberGenerator.GetBytes(32)));
        return connection.Value<string>("SELECT value FROM setting WHERE name = 'token key'")!;
    })), LazyThreadSafetyMode.PublicationOnly);

    /// <summary>Tells this server's world from others.</summary>
    public string World => Sign("world");

    public string Create(int player) => Create(new { sub = player, exp = (time.GetUtcNow() + Lifetime).ToUnixTimeSeconds() });

    /// <summary>Vouches for a made-up person of a sign-in service. It lasts, since nobody else could vouch for him again.</summary>
    public string CreateIdentity(string service, string identity) => Create(new { identity, service });

    /// <summary>The player whom the token names; none when it is not ours or has run out.</summary>
    public int? Read(string? authorization)
    {
        if (authorization?.Split(' ') is not ["Bearer", var token] || Open(token) is not { } claims) return null;
        return claims.TryGetProperty("exp", out var end) && end.GetInt64() > time.GetUtcNow().ToUnixTimeSeconds() ? claims.GetProperty("sub").GetInt32() : null;
    }

    /// <summary>Whom a sign-in service has recognised; nobody when the token is not ours or for another service.</summary>
    public string? ReadIdentity(string service, string token) =>
        Open(token) is { } claims && claims.TryGetProperty("service", out var named) && named.GetString() == service
            ? claims.GetProperty("identity").GetString()
            : null;

    string Create(object claims)
    {
        var content = $"{Header}.{Encode(JsonSerializer.SerializeToUtf8Bytes(claims))}";
        return $"{content}.{Sign(content)}";
    }

    JsonElement? Open(string token)
    {
        if (token.LastIndexOf('.') is not (> 0 and var end)) return null;
        if (!CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(Sign(token[..end])), Encoding.UTF8.GetBytes(token[(end + 1)..]))) return null;
        return JsonSerializer.Deserialize<JsonElement>(Base64Url.DecodeFromChars(token[..end].Split('.')[1]));
    }

    string Sign(string content) => Encode(HMACSHA256.HashData(_key.Value, Encoding.UTF8.GetBytes(content)));
    static string Encode(ReadOnlySpan<byte> bytes) => Base64Url.EncodeToString(bytes);
}
