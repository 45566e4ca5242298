using System.Buffers;
using System.Buffers.Text;
using System.Text;

namespace Thornvale.Client.Services.Configuration;

/// <summary>One line of Base64 that nobody reads or edits in passing. It hides nothing from somebody who wants to know.</summary>
public sealed class XorConfigSaver(CacheKey key, ILog log) : ConfigSaver(log)
{
    protected override byte[] Encode(string json) => Encoding.ASCII.GetBytes(Convert.ToBase64String(Scramble(Encoding.UTF8.GetBytes(json))));

    protected override string Decode(byte[] content) => Base64.DecodeFromUtf8InPlace(content, out var length) == OperationStatus.Done
        ? Encoding.UTF8.GetString(Scramble(content.AsSpan(0, length)))
        : throw new FormatException("This is no Base64.");

    /// <summary>Twice gives the same again.</summary>
    Span<byte> Scramble(Span<byte> text)
    {
        var with = key.Bytes;
        for (var i = 0; i < text.Length; i++) text[i] ^= with[i % with.Length];
        return text;
    }
}
