using Newtonsoft.Json;

namespace Thornvale.Core.Model.State;

/// <summary>What the player has claimed for discoveries.</summary>
public class LexiconRewards
{
    [JsonProperty(ObjectCreationHandling = ObjectCreationHandling.Replace)]
    public List<string> FamilyRewards { get; set; } = [];
    [JsonProperty(ObjectCreationHandling = ObjectCreationHandling.Replace)]
    public List<string> HeroesRewards { get; set; } = [];
    [JsonProperty(ObjectCreationHandling = ObjectCreationHandling.Replace)]
    public List<string> RelicsRewards { get; set; } = [];
}
