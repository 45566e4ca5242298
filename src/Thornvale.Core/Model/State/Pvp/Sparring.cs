namespace Thornvale.Core.Model.State;

public class Sparring
{
    [JsonProperty("last_sparring_set_team_timestamp")] public long LastSparringSetTeamTimestamp { get; set; }
}
