namespace Thornvale.Server.Trade;

/// <summary>Hands out packages of the shop, however they are paid, and counts those that have a limit.</summary>
public sealed class PackageSale(Prizes prizes, GameClock clock)
{
    public void Give(PlayerRequest player, ShopPackageBase package)
    {
        Count(player, package);
        Hand(player, package.Items);
    }

    /// <summary>The player is told what he has bought, wherever he did.</summary>
    public void Hand(PlayerRequest player, IEnumerable<RewardItem> items)
    {
        if (prizes.Give(player, items) is { Count: > 0 } bought)
            player.Notify(new IapNotificationDetails { Type = NotificationType.IN_APP_PURCHASE, Items = bought });
    }

    /// <summary>One less that the player may have, if there is a limit.</summary>
    public void Count(PlayerRequest player, ShopPackageBase package)
    {
        if (package.Limits is { } limits) Count(player, package.Id, limits);
    }

    void Count(PlayerRequest player, string package, ShopPackageLimits limits)
    {
        var bought = player.State.PackageLimitList.GetItem(package) ?? new()
        {
            Available = limits.Available, ResetTimestamp = limits.ResetDays > 0 ? clock.StartOf(clock.DayOf(player.Now).AddDays(limits.ResetDays)) : 0,
        };
        if (bought.Available < 1 || limits.EndTimestamp != 0 && limits.EndTimestamp <= player.Now)
            throw new RequestRefused(ServerError.BAD_REQUEST, "The shop has no more of this for you.");
        player.SetItem(s => s.PackageLimitList, package, new() { Available = bought.Available - 1, ResetTimestamp = bought.ResetTimestamp });
    }
}
