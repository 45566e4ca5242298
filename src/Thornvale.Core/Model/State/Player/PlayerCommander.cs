namespace Thornvale.Core.Model.State;

/// <summary>The player's own profile.</summary>
public class PlayerCommander
{
    public string Nick { get; set; } = "";
    public int AvatarId { get; set; }
    public int Level { get; set; }
    public int Prestige { get; set; }
    /// <summary>Whoever has a prestige has had all levels, though he counts them anew.</summary>
    [JsonIgnore] public int HighestLevel => Prestige > 0 ? int.MaxValue : Level;
    public string[] Tags { get; set; } = [];
    public int Experience { get; set; }
    public int ExperienceNeeded { get; set; }
    public int TeamPower { get; set; }
    public int BattleStars { get; set; }
    public int WonBattles { get; set; }
    public int DaysOnline { get; set; }
    public string ClanId { get; set; } = "";
    public CommanderBoost? VipBoost { get; set; }
    public CommanderBoost? XpItemBoost { get; set; }
    public CommanderBoost? FreeGearRemovalBoost { get; set; }
    [Replaced] public List<Difficulty> UnlockedDifficulties { get; set; } = [];

    public ProfileInfo ToProfileInfo(SpecialItems specialItems, string leagueId) =>
        ProfileInfo.FromUserDetailsBaseInfo(ToUserDetailsBaseInfo(specialItems, leagueId));

    public UserDetailsBaseInfo ToUserDetailsBaseInfo(SpecialItems specialItems, string leagueId) => new()
    {
        Username = Nick,
        Avatar = specialItems.FindByAvatarId(AvatarId),
        CurrentLeagueId = leagueId,
        GuildId = ClanId,
        IsOnline = true,
        Level = Level,
        Prestige = Prestige,
        Tags = VipBoost is { Active: true } ? [.. Tags, "vip"] : Tags,
    };
}

public class CommanderBoost
{
    /// <summary>When it ends.</summary>
    public int Time { get; set; }
    public int XpBonusPercent { get; set; }
    public int SoftCurrencyBonusPercent { get; set; }
    public int FreeMarketRefreshBonus { get; set; }
    public int FreeTitanDuplicationBonus { get; set; }
    public int AdditionalHeroSlotsBonus { get; set; }
    public bool Active { get; set; }
    public bool Perpetual { get; set; }
}
