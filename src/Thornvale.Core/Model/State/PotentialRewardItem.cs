using Newtonsoft.Json;

namespace Thornvale.Core.Model.State;

/// <summary>A reward whose amount is not decided yet.</summary>
public class PotentialRewardItem : RewardItem
{
    public int AmountMin { get; set; }
    public int AmountMax { get; set; }

    /// <summary>Some tables name the item so.</summary>
    [JsonProperty]
    string Item { set => Name = value; }
}
