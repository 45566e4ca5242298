using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>The points that the player himself has made in the war, and the chests that they have filled.</summary>
public sealed class GuildWarIndividualRewards(GuildWarService war, GuildWarPointsService points, ChestsInfo info, Gamestate gamestate, ActiveFeaturesService features,
    WindowStack windowStack, SignalBus signals, AnalyticsManager analytics) : SelectableModelBase, IChanges
{
    public event Action? OnChange;

    public int CurrentPoints => gamestate.GameItems.GetAmount("guild_war_points");
    public int PointsForChest => war.GetPointsForIndividualReward();
    public bool RewardAvailable => war.IsIndividualRewardAvailable();
    public int WaitingChests => IsNewSystem ? war.GetAvailableIndividualChestsAmount() : CurrentPoints / Math.Max(1, PointsForChest);

    /// <summary>Those of this war, and how many each deed may bring.</summary>
    public IndividualWarPoints UserPoints => points.GetIndividualWarPoints();
    public IndividualChestPoints PointsRules => points.GetIndividualChestPoints();

    bool IsNewSystem => features.IsFeatureActive(Features.NEW_GUILD_WAR_REWARDS_SYSTEM);

    public override void Selected() => DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(() => OnChange?.Invoke()));

    public Task ShowRules() => info.ShowOwnRules();

    /// <summary>Opens a chest that waits, or tells what is in such chests.</summary>
    public async Task<Result> ClaimReward()
    {
        if (!RewardAvailable) return await info.ShowOwnChest();
        await windowStack.Ask(new ClaimChestRewardWindow(windowStack)
        {
            Title = "guild_war.individual_chest_reward.label", Chest = "ruby", GetPrizes = RequestClaimReward, Source = EquipmentObtainAnalyticHelper.From.GUILD_WAR,
            Location = CreatureWindowLocation.GUILD_WAR,
        });
        return Result.Ok;
    }

    async Task<Result<List<RewardItem>>> RequestClaimReward()
    {
        var claimed = await war.ClaimIndividualChest();
        if (claimed.Success)
            analytics.Send(IsNewSystem
                ? analytics.GuildWarEvents.RewardEventNew(GuildWarEvents.ChestType.INDIVIDUAL, null, isDamaged: false, "none", "none", claimed.Data!, 0)
                : analytics.GuildWarEvents.RewardEvent("none", null, GuildWarEvents.ChestType.INDIVIDUAL, "none", claimed.Data!, 0));
        return claimed;
    }
}
