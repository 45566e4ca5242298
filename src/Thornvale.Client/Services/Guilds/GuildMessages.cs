namespace Thornvale.Client.Services.Guilds;

/// <summary>What is asked of the server about guilds.</summary>
public sealed record GuildMessages(GetGuildMessage GetGuild, GuildListMessage List, BestPotentialGuildsMessage BestPotentialGuilds, GuildDetailsMessage Details,
    GuildCreateMessage Create, GuildUpdateMessage Update, GuildJoinMessage Join, GuildJoinCancelMessage JoinCancel, GuildPendingRequestsMessage PendingRequests,
    GuildJoinResponseMessage JoinResponse, GuildLeaveMessage Leave, GuildKickMessage Kick,
    GuildChangeMemberRankMessage ChangeMemberRank, GuildCheckInMessage CheckIn,
    GuildClaimRewardMessage ClaimReward, GuildEditRulesMessage EditRules, GuildViewRulesMessage ViewRules, GuildSetLeaderMessageMessage SetLeaderMessage,
    GuildLeaderMessageReadMessage LeaderMessageRead, GuildSetWarMessageMessage SetWarMessage, GuildWarMessageReadMessage WarMessageRead,
    GuildDonateCoinsMessage DonateCoins,
    GetGuildTitanPotentialRewardsMessage TitanPotentialRewards, GetGuildAllTitansPotentialRewardsMessage AllTitansPotentialRewards,
    ClaimGuildTitanRewardsMessage ClaimTitanRewards);
