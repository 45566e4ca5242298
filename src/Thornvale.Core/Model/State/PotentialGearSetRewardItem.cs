using Newtonsoft.Json;
using Thornvale.Core.Model.Config;

namespace Thornvale.Core.Model.State;

/// <summary>A piece of gear of which only the possible sets, stars and rarities are known.</summary>
public class PotentialGearSetRewardItem : PotentialRewardItem
{
    public int StarsMin { get; set; }
    public int StarsMax { get; set; }
    public List<string> Sets { get; set; } = [];
    public List<CreatureRarity> Rarities { get; set; } = [];

    [JsonProperty]
    List<int> Stars { set => (StarsMin, StarsMax) = (value.Min(), value.Max()); }
}
