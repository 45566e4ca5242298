using System.Text;

namespace Thornvale.Client.Services.Configuration;

/// <summary>The text as it is.</summary>
public sealed class JsonConfigSaver(ILog log) : ConfigSaver(log)
{
    protected override byte[] Encode(string json) => Encoding.UTF8.GetBytes(json);
    protected override string Decode(byte[] content) => Encoding.UTF8.GetString(content);
}
