/*
 * Sets a booster's charges and records the new count with the signed difference, taken before the
 * old count is overwritten.
 */
namespace Thornvale.Combat.Rules;

public static class BoosterSystem
{
    public static void ChangeCharges(Booster booster, int newCharges, BattleActionChanges changes)
    {
        var change = newCharges - booster.Charges;
        booster.Charges = newCharges;
        changes.BoosterStatsChanges.Add(new BoosterStatsChange { Booster = booster, Charges = newCharges, ChargesChange = change });
    }
}
