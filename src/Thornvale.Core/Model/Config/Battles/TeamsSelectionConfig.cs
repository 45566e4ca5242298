namespace Thornvale.Core.Model.Config;

/// <summary>How many teams the player may prepare for each type of battle.</summary>
public class TeamsSelectionConfig : List<TeamSelectionConfig>
{
    public TeamSelectionConfig? GetConfig(BattleType battleType) => Find(entry => entry.BattleType == battleType);
}

public class TeamSelectionConfig
{
    public BattleType BattleType { get; set; }
    public int AvailableTeamSlotsAmount { get; set; }
}
