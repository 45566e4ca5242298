using Newtonsoft.Json;

namespace Thornvale.Core.Model.State;

public class RefreshStamps
{
    [JsonProperty(ObjectCreationHandling = ObjectCreationHandling.Replace)]
    public List<Stamp> Stamps { get; set; } = [];
}

public class Stamp
{
    public string Name { get; set; } = "";
    public long Timestamp { get; set; }
}
