using System.Security.Cryptography;

namespace Thornvale.Client.Services.Configuration;

/// <summary>The key that scrambled files share: 32 hexadecimal characters, made for this computer when first needed.</summary>
public sealed class CacheKey(SettingsStore store)
{
    const string Key = "cache_key";
    public const int Length = 32;

    public byte[] Bytes
    {
        get
        {
            if (store.GetString(Key) is not { Length: Length }) store.SetString(Key, RandomNumberGenerator.GetHexString(Length, lowercase: true));
            return System.Text.Encoding.ASCII.GetBytes(store.GetString(Key)!);
        }
    }
}
