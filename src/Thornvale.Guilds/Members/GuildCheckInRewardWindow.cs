using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Refresh;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Guilds;

/// <summary>What the guild's shields bring. Yesterday's prize can be taken here; a new day closes the window.</summary>
public sealed class GuildCheckInRewardWindow(WindowStack windowStack, GuildsService guilds, GuildDetails guild, GameConfig config, ToastMessageCreator toasts,
    ItemTooltipHelper items, RefreshTimer refreshTimer, AnalyticsManager analytics) : SelectableModelBase
{
    readonly long _day = guild.CheckInRewards.NextRewardTimestamp;

    public GuildReward CheckInRewards => guild.CheckInRewards;
    public bool IsReadyToClaim { get; } = guilds.IsCheckInRewardReady;

    /// <summary>The best first.</summary>
    public IReadOnlyList<CheckInRewardConfig> Rewards { get; } = [.. config.GuildCheckInRewardsConfig.OrderByDescending(reward => reward.Tier)];
    /// <summary>What waits for the player.</summary>
    public CheckInRewardConfig? Won { get; } = guilds.IsCheckInRewardReady ? config.GuildCheckInRewardsConfig.GetReached(guild.CheckInRewards.PreviousTier) : null;

    public override void Selected()
    {
        Report(CheckInRewardsAction.View);
        guilds.OnGuildDataChanged += CloseWithTheDay;
        DisposeOnDeselect(new GenericDisposable(() => guilds.OnGuildDataChanged -= CloseWithTheDay));
        DisposeOnDeselect(refreshTimer.AddListener(new() { Name = "Guild CheckIn Window", Condition = time => _day < time, OnRefresh = _ => CloseWithTheDay() }));
    }

    public Task Close()
    {
        Report(CheckInRewardsAction.Close);
        return windowStack.Close(this);
    }

    public async Task<Result> Claim()
    {
        Report(CheckInRewardsAction.Claim);
        var prizes = await guilds.ClaimReward();
        if (!prizes.Success) return prizes;
        await windowStack.Close(this);
        toasts.CreateRewardAddToast(prizes.Data!);
        return prizes;
    }

    public void PrizeDetails(RewardItem prize) => items.OpenItemWindowAsync(prize, CreatureWindowLocation.GUILD).Forget();

    void CloseWithTheDay()
    {
        if (guild.CheckInRewards.NextRewardTimestamp != _day) windowStack.Close(this).Forget();
    }

    void Report(CheckInRewardsAction action) => analytics.Send(analytics.GamePreparationEvents.GuildCheckInRewardAction(action));
}
