using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Guilds;
using Thornvale.Core.Net.Rest;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Guilds;

/// <summary>A titan that has gone leaves two chests: one for the player's damage, and one for his guild's. Both are his before the first one opens.</summary>
public sealed class TitanChestsClaim(GuildsService guilds, IUserAccount account, LocalizationManager texts, WindowStack windowStack, AnalyticsManager analytics)
{
    public async Task Open(RaidBoss titan)
    {
        var won = titan.PlayerPrizes.GetItem(account.UserId)!;
        ClaimGuildTitanRewardsMessage.Response? claimed = null;
        if (won.PlayerTier > 0) // whoever has never hit it only shares what the others have earned
        {
            await windowStack.Ask(Chest(TitanRewardType.INDIVIDUAL, won.PlayerTier, EquipmentObtainAnalyticHelper.From.TITAN_INDIVIDUAL_CHEST,
                () => Take(ChestType.Individual, reply => (reply.PlayerDamageTier, reply.PlayerPrizes))));
            if (claimed is not { GuildPrizes.Count: > 0 }) return;
        }
        await windowStack.Ask(Chest(TitanRewardType.GUILD, won.GuildTier, EquipmentObtainAnalyticHelper.From.TITAN_GUILD_CHEST,
            () => Take(ChestType.Guild, reply => (reply.GuildDamageTier, reply.GuildPrizes))));

        async Task<Result<List<RewardItem>>> Take(ChestType chest, Func<ClaimGuildTitanRewardsMessage.Response, (int Tier, List<RewardItem> Prizes)> part)
        {
            if (claimed == null)
            {
                var reply = await guilds.ClaimTitanRewards(titan.Id);
                if (!reply.Success) return new(reply.Error);
                claimed = reply.Data!;
            }
            var (tier, prizes) = part(claimed);
            analytics.Send(analytics.GamePreparationEvents.TitanRewardOpen(tier, claimed.TitanLevel, claimed.TitanId, chest));
            return new(prizes);
        }
    }

    /// <summary>The more damage, the finer the chest.</summary>
    ClaimChestRewardWindow Chest(TitanRewardType type, int tier, string source, Func<Task<Result<List<RewardItem>>>> prizes) => new(windowStack)
    {
        Title = type == TitanRewardType.GUILD ? "guild.titans.chest.guild_prize_label" : "guild.titans.chest.player_prize_label",
        Note = texts.GetText(LocalizationHelper.GetTitanRewardChestName(tier, type)),
        Chest = TitanRewards.GetChest(tier), Source = source, ChestName = $"{source}_{tier}",
        Location = CreatureWindowLocation.TITAN_SUMMARY, HasClaimButton = true, GetPrizes = prizes,
    };
}
