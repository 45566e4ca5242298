namespace Thornvale.Client.Services.Arena;

/// <summary>The older routes of the arena.</summary>
public sealed record PvpMessages(DebugPvpSignupMessage SignUp, GetAvailableOpponentsMessage Opponents, GetRankingMessage Ranking,
    UnlockBackgroundSlotMessage UnlockBackground, ChangeBackgroundImageMessage SetBackground,
    OldSetDefenseTeamHeroesMessage SetHeroes, OldSetDefenseTeamDragonMessage SetDragon,
    PvpMarkCycleAsSeen MarkCycle, GetCyclePotentialRewardsMessage PotentialRewards, PvpClaimRewardMessage ClaimReward,
    GetPvpDailyChestsMessage DailyChests, ClaimDailyArenaChestMessage ClaimDailyChest, ClaimPreviousArenaChestsMessage ClaimPreviousChests);
