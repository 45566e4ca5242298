namespace Thornvale.Client.Services.GuildWar;

/// <summary>What is asked of the server about the war.</summary>
public sealed record GuildWarMessages(RequestWarCompleteDataMessage CompleteData, RequestWarOpponentDataMessage OpponentData, RequestWarStateMessage State,
    GuildGetWarResultMessage Result, GuildRegisterMessage Register, GuildUnregisterMessage Unregister,
    GuildWarEditMemberParticipationStatusMessage EditParticipation,
    GuildWarPlaceAimMessage SetFieldAim, GuildWarCaptureEmptyFieldMessage CaptureEmptyField);

/// <summary>About squads. Most requests have a route for the war itself and one for the time before it.</summary>
public sealed record WarSquadMessages(GuildSetTeamMessage Set, GuildRemoveTeamMessage Remove,
    GuildPlaceTeamOnFieldBeforeWarMessage PlaceBefore, GuildPlaceTeamOnFieldDuringWarMessage PlaceDuring,
    GuildRemoveTeamFromFieldBeforeWarMessage TakeOffBefore, GuildRemoveTeamFromFieldDuringWarMessage TakeOffDuring,
    GuildSetTeamLockStatusBeforeWarMessage LockBefore, GuildSetTeamLockStatusDuringWarMessage LockDuring,
    GuildWarAutofillFieldBeforeWarMessage AutofillBefore, GuildWarAutofillFieldDuringWarMessage AutofillDuring);

/// <summary>About the war's battles.</summary>
public sealed record WarBattleMessages(
    GuildWarStartPrepareToBattleMessage StartPrepare, GuildWarEndPrepareToBattleMessage EndPrepare,
    GuildWarStartBattleMessage Start, GuildWarAutoSaveEnemiesHealthMessage SaveHealth, GuildWarEndBattleMessage End);

/// <summary>About traps and war machines.</summary>
public sealed record WarShopMessages(GuildUnlockTrapMessage UnlockTrap, GuildBuyTrapsMessage BuyTraps,
    GuildPlaceTrapMessage PlaceTrapBefore, WarPlaceTrapMessage PlaceTrapDuring,
    GuildRemoveTrapMessage RemoveTrapBefore, WarRemoveTrapMessage RemoveTrapDuring,
    GuildUnlockSiegeBoosterMessage UnlockMachine, GuildBuySiegeBoosterMessage BuyMachine);

/// <summary>About chests.</summary>
public sealed record WarRewardMessages(
    GuildWarGetPotentialRewardsMessage OfWar, GuildWarGetClaimedRewardDetailsMessage Claimed, GuildWarClaimGuildChestsMessage Claim,
    GuildWarClaimIndividualChestsMessage ClaimIndividual, GuildWarClaimIndividualChestsNewMessage ClaimIndividualNew,
    GuildWarGetPotentialGuildRewardsMessage GuildPools, GuildWarGetPotentialIndividualRewardsMessage IndividualPools,
    GuildWarGetIndividualChestRewardsMessage OwnChest);
