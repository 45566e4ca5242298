namespace Thornvale.Core.Model.State;

/// <summary>An opponent as the arena offers him.</summary>
public class SimpleOpponentInfo
{
    [JsonProperty("team")] public SimplePlayerTeam DefenseTeam { get; set; } = new();
    [JsonProperty("userProfileInfo")] public ProfileInfo ProfileInfo { get; set; } = new();
    [JsonProperty("arenaPoints")] public int ArenaPoints { get; set; }
    public int WinStreakArenaPoints { get; set; }
    public int RankPlace { get; set; }
    public int PointsChange { get; set; }
    public string GuildName { get; set; } = "";
    public string GuildBanner { get; set; } = "";
    public bool IsDefeated { get; set; }
    public string BattlefieldName { get; set; } = "";
}

public class SimplePlayerTeam
{
    public List<PvpSimpleHero> Heroes { get; set; } = [];
    public SimpleDragon? Dragon { get; set; }
    public int LeaderSlot { get; set; }
    public int TeamPower { get; set; }

    /// <summary>0 without a leader: enemies have negative ids.</summary>
    public int GetLeaderId() => LeaderSlot >= 0 && LeaderSlot < Heroes.Count ? Heroes[LeaderSlot]?.Id ?? 0 : 0;
}
