using Thornvale.Server.Company;

namespace Thornvale.Server.War;

/// <summary>Whether anybody can still change a war.</summary>
public sealed class WarStandstill(WarPace pace, WarFields fields, WarCompany company)
{
    /// <summary>Nobody can change the war any more, neither now nor when the last field opens.</summary>
    public bool IsDone(WarRecord war, long now) =>
        pace.IsLeftToCompany(war) && !war.Fields.AllItems.Any(field => field.GracePeriodTimestamp > now && field.GracePeriodTimestamp < war.PhaseEnd)
            && !war.Sides.Exists(side => CanGoOn(war, side, now));

    /// <summary>Somebody can still take a field that stands empty, or attack one. A leader may yet permit what he has forbidden.</summary>
    bool CanGoOn(WarRecord war, WarSide side, long now)
    {
        var reached = war.Fields.Keys.Where(field => fields.CanReach(war, side, field, now)).ToArray();
        var attackers = war.Plans.Select(plan => plan.Player).Where(side.Has).ToHashSet();
        return reached.Any(field => !war.Standing(field).Any()) && (attackers.Count > 0 || side.Players.Exists(player => !ComputedPlayers.Has(player.UserId)))
            || reached.Select(field => fields.RulesOf(war, field).MaxRarity).Distinct()
                .Any(rarity => attackers.Any(attacker => company.Choose(war, attacker, rarity) != null));
    }
}
