using Thornvale.Server.Players;

namespace Thornvale.Server.Trade;

/// <summary>The shop has a package again when the days of its limit are over.</summary>
sealed class PackageLimits : Renewal
{
    public override void Renew(PlayerRequest player)
    {
        var limits = player.State.PackageLimitList;
        foreach (var package in limits.Keys.Where(package => limits.GetItem(package)!.ResetTimestamp is > 0 and var end && end <= player.Now).ToArray())
            player.RemoveItem(s => s.PackageLimitList, package);
    }
}
