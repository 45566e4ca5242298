namespace Thornvale.Client.Contracts.Notifications;

public sealed record NewHeroNotificationParameters
{
    public string CreatureConfigId { get; set; } = "";
    public bool CanSkipAnimation { get; set; }

    /// <summary>It goes by itself: nobody sits there while battles repeat.</summary>
    public bool DontWaitForConfirmation { get; set; }
}

public sealed record NewDragonNotificationParameters
{
    public string DragonConfigId { get; set; } = "";
    public bool CanSkipAnimation { get; set; }
}

public sealed record LevelUpNotificationParameters
{
    public int Level { get; set; }
    public int Prestige { get; set; }
    public int PreviousPrestige { get; set; }
    public int PreviousLevel { get; set; }
    public List<GameItem> Prizes { get; set; } = [];
    public List<RewardItem> FreeBattlePassRewards { get; set; } = [];
    public List<RewardItem> PremiumBattlePassRewards { get; set; } = [];
    public bool CanSkipAnimation { get; set; }
}
