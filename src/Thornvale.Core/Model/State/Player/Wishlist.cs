namespace Thornvale.Core.Model.State;

/// <summary>The heroes whom the player hopes to summon.</summary>
public class Wishlist
{
    [Replaced] public List<string> SelectedHeroes { get; set; } = [];
    [JsonProperty("unsuccessful_tries")] public int UnsuccessfulTries { get; set; }
}
