namespace Thornvale.Server.Trade;

/// <summary>What subscribers have for a time. It ends or goes on by itself; all others are told what they would have.</summary>
sealed class Prime(GameWorld world, PlayMoney money) : Renewal
{
    static readonly TimeSpan Day = TimeSpan.FromDays(1);

    public override void Renew(PlayerRequest player)
    {
        var (subscriptions, days) = (player.State.Subscriptions, world.Economy.Store.SubscriptionDays);
        // What ends later was begun with a clock ahead.
        var latest = player.Now + Math.Max((long)Day.TotalSeconds * days, player.Config.XpBoostConfig.MaxTotalBoostDurationInSeconds);
        foreach (var id in player.Config.SubscriptionsConfig.SelectMany(offer => (string[])[offer.Id, offer.TrialId]).Where(id => id.Length > 0))
        {
            if (subscriptions.GetItem(id) is not { } subscription) player.SetItem(s => s.Subscriptions, id, new());
            else if (subscription.ExpireTimestamp > latest) player.ChangeItem(s => s.Subscriptions, id).ExpireTimestamp = latest;
            else if (subscription.Status == SubscriptionStatus.ACTIVE && subscription.ExpireTimestamp <= player.Now)
                GoOn(player, id, subscription.ExpireTimestamp, days);
            else if (subscription.Status == SubscriptionStatus.CANCELLED && subscription.ExpireTimestamp <= player.Now)
                player.ChangeItem(s => s.Subscriptions, id).Status = SubscriptionStatus.EXPIRED;
            // only a clock ahead has ended it
            else if (subscription.Status == SubscriptionStatus.EXPIRED && subscription.ExpireTimestamp > player.Now
                && subscriptions.GetUpgradeableSubscriptionId() == null)
            {
                player.ChangeItem(s => s.Subscriptions, id).Status = SubscriptionStatus.CANCELLED;
                Start(player, OfferOf(player, id), subscription.ExpireTimestamp);
            }
        }
        if (player.State.Commander.VipBoost is not { } boost)
        {
            if (player.Config.SubscriptionsConfig.Count > 0) player.Change(s => s.Commander).VipBoost = BoostOf(player.Config.SubscriptionsConfig[^1]);
        }
        else if (boost.Time > latest + MostBeside(player)) player.Change(s => s.Commander).VipBoost!.Time = (int)(latest + MostBeside(player));
        else if (boost.Active != boost.Time > player.Now)
        {
            var next = player.Change(s => s.Commander).VipBoost = BoostOf(player.Config.SubscriptionsConfig[^1]);
            (next.Active, next.Time) = (!boost.Active, boost.Time);
        }
    }

    /// <summary>A trial goes on as the subscription itself. Who can't pay for the next month is told.</summary>
    void GoOn(PlayerRequest player, string id, long start, int days)
    {
        if (money.Pay(player, world.Economy.Store.Prices[OfferOf(player, id).Id]))
        {
            Begin(player, id, start, days);
            return;
        }
        player.ChangeItem(s => s.Subscriptions, id).Status = SubscriptionStatus.EXPIRED;
        player.Notify(new SubscriptionProblemNotificationDetails { Type = NotificationType.SUBSCRIPTION_PROBLEM, ProductId = id });
    }

    /// <summary>Days that were sold singly, and what is left of a subscription that a better one has ended, begin when that one is over.</summary>
    static long MostBeside(PlayerRequest player) => 2L * player.Config.XpBoostConfig.MaxTotalBoostDurationInSeconds;

    /// <summary>For so many days, and again and again until the player ends it. It takes the place of any other one.</summary>
    public static void Subscribe(PlayerRequest player, string id, int days)
    {
        foreach (var other in player.State.Subscriptions.Keys.Where(other => other != id && player.State.Subscriptions.IsUpgradeable(other)).ToArray())
        {
            var replaced = player.ChangeItem(s => s.Subscriptions, other);
            (replaced.Status, replaced.ExpireTimestamp) = (SubscriptionStatus.EXPIRED, player.Now);
        }
        Begin(player, id, player.Now, days);
    }

    static void Begin(PlayerRequest player, string id, long start, int days)
    {
        var length = (long)Day.TotalSeconds * days;
        var end = start + length * ((player.Now - start) / length + 1); // he may have been away for months
        player.SetItem(s => s.Subscriptions, id, new() { Status = SubscriptionStatus.ACTIVE, ExpireTimestamp = end, Source = SubscriptionList.OwnStore });
        var beside = player.State.Commander.VipBoost is { Active: true } boost ? Math.Clamp(boost.Time - start, 0, MostBeside(player)) : 0;
        Start(player, OfferOf(player, id), end + beside);
    }

    static InAppPurchaseSubscription OfferOf(PlayerRequest player, string id) =>
        player.Config.SubscriptionsConfig.Find(offer => offer.Id == id || offer.TrialId == id)!;

    /// <summary>Days of prime without a subscription.</summary>
    public static void Lengthen(PlayerRequest player, RewardItem item) =>
        Start(player, player.Config.SubscriptionsConfig[^1], Boosts.EndOf(player, item, player.State.Commander.VipBoost));

    static void Start(PlayerRequest player, InAppPurchaseSubscription offer, long end)
    {
        var boost = BoostOf(offer);
        (boost.Active, boost.Time) = (true, (int)end);
        player.Change(s => s.Commander).VipBoost = boost;
    }

    static CommanderBoost BoostOf(InAppPurchaseSubscription offer) => new()
    {
        XpBonusPercent = offer.GetBonus(nameof(CommanderBoost.XpBonusPercent)),
        SoftCurrencyBonusPercent = offer.GetBonus(nameof(CommanderBoost.SoftCurrencyBonusPercent)),
        FreeMarketRefreshBonus = offer.GetBonus(nameof(CommanderBoost.FreeMarketRefreshBonus)),
        FreeTitanDuplicationBonus = offer.GetBonus(nameof(CommanderBoost.FreeTitanDuplicationBonus)),
        AdditionalHeroSlotsBonus = offer.GetBonus(nameof(CommanderBoost.AdditionalHeroSlotsBonus)),
    };
}
