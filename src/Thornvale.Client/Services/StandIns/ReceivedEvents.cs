using Newtonsoft.Json;
using Thornvale.Client.App;

namespace Thornvale.Client.Services.StandIns;

/// <summary>Stands in for all services that count events: what they would get stands in the log of the run.</summary>
public sealed class ReceivedEvents(ClientOptions options, ILog log)
{
    public void Write<T>(string service, string name, IEnumerable<KeyValuePair<string, T>>? parameters)
    {
        if (options.StandIns) log.Info($"[{service}] {name} {JsonConvert.SerializeObject(parameters?.ToDictionary() ?? [])}");
    }
}
