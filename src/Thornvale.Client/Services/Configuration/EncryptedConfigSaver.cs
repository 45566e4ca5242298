using System.Security.Cryptography;
using System.Text;

namespace Thornvale.Client.Services.Configuration;

/// <summary>AES with a fresh initialisation vector, which stands before the text.</summary>
public sealed class EncryptedConfigSaver(CacheKey key, ILog log) : ConfigSaver(log)
{
    const int VectorLength = 16;

    protected override byte[] Encode(string json)
    {
        using var aes = CreateAes();
        return [.. aes.IV, .. aes.EncryptCbc(Encoding.UTF8.GetBytes(json), aes.IV)];
    }

    protected override string Decode(byte[] content)
    {
        using var aes = CreateAes();
        return content.Length == 0 ? "" : Encoding.UTF8.GetString(aes.DecryptCbc(content.AsSpan(VectorLength), content.AsSpan(0, VectorLength)));
    }

    Aes CreateAes()
    {
        var aes = Aes.Create();
        aes.Key = key.Bytes;
        return aes;
    }
}
