namespace Thornvale.Server.Trade;

/// <summary>The shop has a package again when the days of its limit are over.</summary>
sealed class PackageLimits(GameClock clock) : Renewal
{
    public override void Renew(PlayerRequest player)
    {
        var limits = player.State.PackageLimitList;
        foreach (var package in limits.Keys.Where(package => limits.GetItem(package)!.ResetTimestamp is > 0 and var end
            && (end <= player.Now || IsTooLate(player, package, end))).ToArray())
            player.RemoveItem(s => s.PackageLimitList, package);
    }

    /// <summary>Whoever buys it now has it again sooner: the clock was wrong then.</summary>
    bool IsTooLate(PlayerRequest player, string id, long end)
    {
        var package = player.Config.MarketPackagesConfig.Find(package => package.Id == id)
            ?? (ShopPackageBase?)player.Config.PackagesConfig.Find(package => package.Id == id);
        return package?.Limits is { ResetDays: > 0 } limits && end > clock.StartOf(clock.DayOf(player.Now).AddDays(limits.ResetDays));
    }
}
