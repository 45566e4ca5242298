using Newtonsoft.Json.Linq;

namespace Thornvale.Core.Model.State;

public class ABTest
{
    public string Id { get; set; } = "";
    public string GroupName { get; set; } = "";
    public long FinishedTimestamp { get; set; }
    public Dictionary<string, JToken> Content { get; set; } = [];
}
