namespace Thornvale.Core.Model.State;

/// <summary>The player's own wars: what was, what was claimed, what he has scored.</summary>
public class GuildWars
{
    [Replaced] public List<WarHistory> WarsHistory { get; set; } = [];
    [Replaced] public Dictionary<string, bool> RewardsStatus { get; set; } = [];
    [Replaced] public Dictionary<string, bool> IndividualRewardsStatus { get; set; } = [];
    public string CurrentWarChatLocationId { get; set; } = "";
    public string CurrentWarAlliesChatLocationId { get; set; } = "";
    public Dictionary<string, IndividualWarPoints> IndividualPoints { get; set; } = [];
}

public class WarHistory
{
    public string LocationId { get; set; } = "";
    public long EndTimestamp { get; set; }
}

public class IndividualWarPoints
{
    public int OffensePoints { get; set; }
    public int DefensePoints { get; set; }
    public int WarVictoryPoints { get; set; }
    public int BankDonationPoints { get; set; }
}
