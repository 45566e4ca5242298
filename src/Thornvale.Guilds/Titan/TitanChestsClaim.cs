using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Net.Rest;
using Thornvale.Core.Net.Routes;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Guilds;

/// <summary>A titan that has gone leaves two chests: one for the player's damage, and one for his guild's. Both are his before the first one opens.</summary>
public sealed class TitanChestsClaim(GuildsService guilds, IUserAccount account, LocalizationManager texts, WindowStack windowStack, AnalyticsManager analytics)
{
    public async Task Open(RaidBoss titan)
    {
        ClaimGuildTitanRewardsMessage.Response? claimed = null;
        int tier = titan.PlayerPrizes.GetItem(account.UserId)!.PlayerTier;
        await windowStack.Ask(Chest(TitanRewardType.INDIVIDUAL, tier, EquipmentObtainAnalyticHelper.From.TITAN_INDIVIDUAL_CHEST, async () =>
        {
            var reply = await guilds.ClaimTitanRewards(titan.Id);
            if (!reply.Success) return new(reply.Error);
            claimed = reply.Data!;
            analytics.Send(analytics.GamePreparationEvents.TitanRewardOpen(claimed.PlayerDamageTier, claimed.TitanLevel, claimed.TitanId, ChestType.Individual));
            return new(claimed.PlayerPrizes);
        }));
        if (claimed is not { GuildPrizes.Count: > 0 }) return;
        analytics.Send(analytics.GamePreparationEvents.TitanRewardOpen(claimed.GuildDamageTier, claimed.TitanLevel, claimed.TitanId, ChestType.Guild));
        await windowStack.Ask(Chest(TitanRewardType.GUILD, claimed.GuildDamageTier, EquipmentObtainAnalyticHelper.From.TITAN_GUILD_CHEST,
            ClaimChestRewardWindow.Given(claimed.GuildPrizes)));
    }

    /// <summary>The more damage, the finer the chest.</summary>
    ClaimChestRewardWindow Chest(TitanRewardType type, int tier, string source, Func<Task<Result<List<RewardItem>>>> prizes) => new(windowStack)
    {
        Title = type == TitanRewardType.GUILD ? "guild.titans.chest.guild_prize_label" : "guild.titans.chest.player_prize_label",
        Note = texts.GetText(LocalizationHelper.GetTitanRewardChestName(tier, type)), Chest = TitanRewards.GetChest(tier), Source = source, Location = CreatureWindowLocation.GUILD,
        HasClaimButton = true, GetPrizes = prizes,
    };
}
