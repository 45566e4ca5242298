using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Calendars;
using Thornvale.Client.Services.Shop;

namespace Thornvale.Social.Calendars;

/// <summary>Prizes for the time that the player spends here each day, and a second one with each for patrons.</summary>
public sealed class PlaytimeRewardsPanel(PlaytimeRewardsService service, CalendarsService calendars, GameConfig config, Gamestate gamestate,
    ItemTooltipHelper itemWindows, AccountBoostWindow boostWindow, ApplicationNavigation navigation, ToastMessageCreator toasts,
    ShopShelves shelves, AnalyticsManager analytics) : ICalendarPanel, IChanges
{
    const int Minute = 60;

    public event Action? OnChange
    {
        add => service.TimerTick += value;
        remove => service.TimerTick -= value;
    }

    public PlaytimeRewardsService PlaytimeRewardsService => service;
    public IReadOnlyList<PlaytimeReward> Rewards => config.PlaytimeRewardsConfig.Rewards;

    public CalendarType CalendarType => CalendarType.DAILY;
    public string CalendarId => "";
    public string Label => "calendars.daily";
    public bool CanClaim => false;
    public bool CanBuy => false;
    public bool ShowTimer => false;
    public bool HasNews => service.AreAnyRewardsToClaim();

    /// <summary>With these the other calendars go on.</summary>
    public IEnumerable<RewardItem> TomorrowsPrizes => calendars.TomorrowsPrizes;
    public long Tomorrow => calendars.GetGlobalResetTimestamp();

    public bool IsClaimable(PlaytimeReward tier) => service.IsTierAchieved(tier.Id) && !service.IsRewardClaimed(tier.Id);

    /// <summary>From the tier before, as a share of the way.</summary>
    public float GetProgressRate(PlaytimeReward tier)
    {
        if (service.IsRewardClaimed(tier.Id)) return 1;
        var start = (config.PlaytimeRewardsConfig.GetRewardWithId(tier.Id - 1)?.Time ?? 0) * Minute;
        return Math.Clamp((service.OverallDailySessionTime - start) / (float)Math.Max(1, tier.Time * Minute - start), 0, 1);
    }

    public async Task<Result> Claim(PlaytimeReward tier)
    {
        var claimed = await service.ClaimPrizes(tier.Id);
        if (!claimed.Success) return claimed;
        toasts.CreateRewardAddToast(((RewardItem?[])[claimed.Data.Reward, claimed.Data.PrimeReward]).OfType<RewardItem>());
        analytics.Send(analytics.TimerEvents.PlaytimeRewardEvent(TimerEvents.PlaytimeRewardAction.CLAIM, tier.Time));
        return Result.Ok;
    }

    public Task ShowReward(PlaytimeReward tier, RewardItem reward)
    {
        analytics.Send(analytics.TimerEvents.PlaytimeRewardEvent(TimerEvents.PlaytimeRewardAction.VIEW, tier.Time));
        return ShowReward(reward);
    }

    public Task ShowReward(RewardItem reward) => itemWindows.OpenItemWindowAsync(reward, CreatureWindowLocation.CALENDAR);

    /// <summary>The player is a patron, or can become one.</summary>
    public bool HasPrime => service.IsPrimeActive() || shelves.HasSubscriptions;

    /// <summary>Tells patrons what they have, and others where they become one.</summary>
    public async Task PrimeIndicatorAction()
    {
        if (!service.IsPrimeActive()) navigation.OpenShop(ShopSceneParameters.Mode.SUBSCRIPTIONS);
        else await boostWindow.Open("VIP", gamestate.Commander.VipBoost);
    }
}
