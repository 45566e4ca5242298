namespace Thornvale.Core.Model.State;

/// <summary>Reports of past arena battles.</summary>
public abstract class PvpBattlesHistory : Collection<string, BattleReport>;

public class PvpBattlesOffensiveHistory : PvpBattlesHistory;

public class PvpBattlesDefensiveHistory : PvpBattlesHistory;

public class BattleReport
{
    public int OpponentId { get; set; }
    public SimpleOpponentInfo OpponentInfo { get; set; } = new();
    public PvpBattleType BattleType { get; set; }
    public int ScoreChange { get; set; }
    public BattleStatus BattleResult { get; set; }
    public PvpBattleDetails BattleDetails { get; set; } = new();
    public bool RevengeAvailable { get; set; }
    public BattleStatus RevengeResult { get; set; }

    /// <summary>The defence as it was in that battle.</summary>
    public SimplePlayerTeam GetBattleDefenderTeam() => BattleDetails.DefenderTeam;
    /// <summary>The defence as it is now.</summary>
    public SimplePlayerTeam GetCurrentOpponentDefenseTeam() => OpponentInfo.DefenseTeam;
}

public enum PvpBattleType
{
    Undefined,
    Offense,
    Defense,
}

public class PvpBattleDetails
{
    public SimplePlayerTeam DefenderTeam { get; set; } = new();
    public long BattleTimestamp { get; set; }
    public string BattleId { get; set; } = "";
    public string RevengedBattleId { get; set; } = "";
}
