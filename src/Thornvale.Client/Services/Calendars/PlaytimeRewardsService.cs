using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Notifications;

namespace Thornvale.Client.Services.Calendars;

/// <summary>
/// Counts how long the player plays each day, tells the server, and announces the prizes that he has played for. A period is what the server makes of a day.
/// </summary>
public sealed class PlaytimeRewardsService(Gamestate gamestate, GameConfig config, IServerClock serverClock,
    InGameNotificationsService notifications, AnalyticsManager analytics, IOnboardingState onboarding,
    PlaytimeRewardsSyncTimeMessage syncTime, ClaimPlaytimeRewardMessage claimReward) : IInitialize, IDisposable
{
    const int SyncAfter = 60, Minute = 60;

    readonly HashSet<int> _announced = [];
    Task _request = Task.CompletedTask;
    long _lastServerTime;
    int _playerId, _period, _timeToSync;

    public event Action? TimerTick;

    List<PlaytimeReward> Tiers => config.PlaytimeRewardsConfig.Rewards;

    /// <summary>Seconds of play in this period, also those of which the server has not heard.</summary>
    public int OverallDailySessionTime => gamestate.PlaytimeRewards.SyncedTime + _timeToSync;

    public void Initialize() => serverClock.Tick += Tick;
    public void Dispose() => serverClock.Tick -= Tick;

    public bool IsRewardClaimed(int id) => gamestate.PlaytimeRewards.ClaimedRewards.Contains(id);
    public bool IsPrimeActive() => gamestate.Commander.VipBoost is { Active: true };
    public bool IsTierAchieved(int id) => Tiers.Find(tier => tier.Id == id) is { } tier && IsReached(tier);
    public bool AreAnyRewardsToClaim() => Tiers.Exists(tier => IsReached(tier) && !IsRewardClaimed(tier.Id));
    public PlaytimeReward? GetNextReward() => Tiers.Find(tier => !IsReached(tier));

    /// <summary>In seconds; 0 when all are reached.</summary>
    public long GetTimeToNextReward() => GetNextReward() is { } next ? next.Time * Minute - OverallDailySessionTime : 0;
    public long GetTimestampOfNextReward() => GetTimeToNextReward() is > 0 and var left ? serverClock.CurrentServerTime + left : 0;

    /// <summary>Takes a prize, and the one that prime adds.</summary>
    public Task<Result<(RewardItem? Reward, RewardItem? PrimeReward)>> ClaimPrizes(int rewardId)
    {
        var claim = Claim(rewardId, after: _request);
        _request = claim;
        return claim;
    }

    /// <param name="after">Or both would report the same seconds.</param>
    async Task<Result<(RewardItem? Reward, RewardItem? PrimeReward)>> Claim(int rewardId, Task after)
    {
        await after;
        var (period, time) = (gamestate.PlaytimeRewards.Id, _timeToSync);
        var answer = await claimReward.SendAsync(new() { PlaytimeRewardsId = period, RewardId = rewardId, TimeToSync = time });
        if (answer.Success)
        {
            Reported(period, time);
            notifications.ClearNotification<PlaytimeRewardNotificationDetails>(); // where he takes one, he sees them all
        }
        return new(answer, (answer.Response.Reward, IsPrimeActive() ? answer.Response.PrimeReward : null));
    }

    /// <summary>Tells the server how long the player has played since the last time, until it knows that he has reached every prize.</summary>
    public void SyncTime()
    {
        if (Tiers.Exists(IsNewToServer) && _request.IsCompleted) (_request = Sync()).Forget();
    }

    bool IsNewToServer(PlaytimeReward tier) => gamestate.PlaytimeRewards.SyncedTime < tier.Time * Minute;

    async Task Sync()
    {
        var (period, time) = (gamestate.PlaytimeRewards.Id, _timeToSync);
        var answer = await syncTime.SendAsync(new() { PlaytimeRewardsId = period, TimeToSync = time });
        if (!answer.Success) return;
        if (period == gamestate.PlaytimeRewards.Id) gamestate.PlaytimeRewards.SyncedTime = answer.Response.SyncedTime;
        Reported(period, time);
    }

    void Reported(int period, int time)
    {
        if (period == _period) _timeToSync = Math.Max(0, _timeToSync - time);
    }

    /// <summary>Counts one second at most, whatever the clock does: only play counts.</summary>
    void Tick(long serverTime)
    {
        if (gamestate.HeroId == _playerId && gamestate.PlaytimeRewards.Id == _period) _timeToSync += (int)Math.Clamp(serverTime - _lastServerTime, 0, 1);
        else
        {
            (_playerId, _period, _timeToSync) = (gamestate.HeroId, gamestate.PlaytimeRewards.Id, 0);
            _announced.Clear();
            notifications.ClearNotification<PlaytimeRewardNotificationDetails>();
        }
        _lastServerTime = serverTime;
        Announce();
        var hasNewPrize = Tiers.Exists(tier => IsReached(tier) && IsNewToServer(tier)); // the answer brings the red dots that lead to it
        if (_timeToSync > SyncAfter || hasNewPrize) SyncTime();
        TimerTick?.Invoke();
    }

    void Announce()
    {
        foreach (var tier in Tiers.Where(tier => IsReached(tier) && !IsRewardClaimed(tier.Id) && !onboarding.IsActive && _announced.Add(tier.Id)))
        {
            notifications.ClearNotification<PlaytimeRewardNotificationDetails>();
            notifications.AddNewNotificationFromDetails(new PlaytimeRewardNotificationDetails
            {
                Type = NotificationType.PLAYTIME_REWARD, Reward = tier.Reward, PrimeReward = IsPrimeActive() ? tier.PrimeReward : null,
            });
        }
        if (Tiers.Exists(tier => tier.Time * Minute == OverallDailySessionTime))
            analytics.Send(analytics.TimerEvents.PlaytimeRewardEvent(TimerEvents.PlaytimeRewardAction.COMPLETE, OverallDailySessionTime / Minute));
    }

    bool IsReached(PlaytimeReward tier) => OverallDailySessionTime >= tier.Time * Minute;
}
