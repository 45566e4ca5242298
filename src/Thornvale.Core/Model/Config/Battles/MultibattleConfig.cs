namespace Thornvale.Core.Model.Config;

/// <summary>The limits of repeated automatic battles.</summary>
public class MultibattleConfig
{
    public int UnlockedPrestige { get; set; }
    public int UnlockedPlayerLevel { get; set; }
    public int DefaultMaxBattles { get; set; }
    public int PremiumMaxBattles { get; set; }
    public int SpeedTicketAbortDelay { get; set; }
    public int MaxSpeedTicketsBattles { get; set; }
}
