using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Players;

/// <summary>The signed tokens with which clients prove who they are over HTTP.</summary>
public sealed class Tokens(Database database, TimeProvider time)
{
    static readonly TimeSpan Lifetime = TimeSpan.FromDays(1);
    static readonly string Header = Encode("""{"alg":"HS256","typ":"JWT"}"""u8);

    readonly Lazy<byte[]> _key = new(() => Convert.FromHexString(database.Read(connection =>
    {
        connection.Run("INSERT OR IGNORE INTO setting (name, value) VALUES ('token key', @0)", Convert.ToHexString(RandomNumberGenerator.GetBytes(32)));
        return connection.Value<string>("SELECT value FROM setting WHERE name = 'token key'")!;
    })), LazyThreadSafetyMode.PublicationOnly);

    public string Create(int player)
    {
        var content = $"{Header}.{Encode(JsonSerializer.SerializeToUtf8Bytes(new { sub = player, exp = (time.GetUtcNow() + Lifetime).ToUnixTimeSeconds() }))}";
        return $"{content}.{Sign(content)}";
    }

    /// <summary>The player whom the token names; none when it is not ours or has run out.</summary>
    public int? Read(string? authorization)
    {
        if (authorization?.Split(' ') is not ["Bearer", var token] || token.LastIndexOf('.') is not (> 0 and var end)) return null;
        if (!CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(Sign(token[..end])), Encoding.UTF8.GetBytes(token[(end + 1)..]))) return null;
        using var claims = JsonDocument.Parse(Base64Url.DecodeFromChars(token[..end].Split('.')[1]));
        return claims.RootElement.GetProperty("exp").GetInt64() > time.GetUtcNow().ToUnixTimeSeconds()
            ? claims.RootElement.GetProperty("sub").GetInt32()
            : null;
    }

    string Sign(string content) => Encode(HMACSHA256.HashData(_key.Value, Encoding.UTF8.GetBytes(content)));
    static string Encode(ReadOnlySpan<byte> bytes) => Base64Url.EncodeToString(bytes);
}
