namespace Thornvale.Core.Model.State;

/// <summary>A task that counts up to a target.</summary>
public class Mission
{
    const string ClaimMissions = "claim_missions";

    public string Id { get; set; } = "";
    public string Type { get; set; } = "";
    public int Counter { get; set; }
    public int Target { get; set; }
    public bool Claimed { get; set; }
    public List<RewardItem> Prizes { get; set; } = [];
    public bool Locked { get; set; }

    [JsonIgnore]
    public bool Completed => Counter >= Target;

    /// <summary>Counts the other missions that were claimed.</summary>
    [JsonIgnore]
    public bool MetaMission => Type == ClaimMissions;
}

/// <summary>First what can be claimed, then what goes on, then what was claimed.</summary>
public class MissionComparer : IComparer<Mission>
{
    public int Compare(Mission? first, Mission? second) => (first, second) switch
    {
        (null, null) => 0,
        (null, _) => -1,
        (_, null) => 1,
        _ when first.Claimed != second.Claimed => first.Claimed ? 1 : -1,
        _ when first.Completed != second.Completed => first.Completed ? -1 : 1,
        _ => string.CompareOrdinal(first.Id, second.Id),
    };
}
