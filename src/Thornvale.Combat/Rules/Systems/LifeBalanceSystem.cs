/*
 * Works in two steps: EvaluateChangeHealth computes the changes without touching anybody, and
 * ApplyChangeHealth carries out one of them.
 */
namespace Thornvale.Combat.Rules;

/// <summary>Evens out health. Shields, heal modifiers and protections have no say in it.</summary>
public static class LifeBalanceSystem
{
    public static bool IsResistant(CreatureBattleState target) => target.LifeBalanceResistance;

    /// <summary>The changes that bring each creature to the average share of health.</summary>
    public static int[] EvaluateChangeHealth(params IReadOnlyList<CreatureBattleState> targets)
    {
        // Shares of 0.2 and 0.8 average 0.5. With maximum healths of 1000 and 500, the changes are
        // 500 - 200 = 300 and 250 - 400 = -150.
        var share = 0f;
        foreach (var target in targets)
            share += target.GetRemainingHealth();
        share /= targets.Count;
        var changes = new int[targets.Count];
        for (var i = 0; i < changes.Length; i++)
            changes[i] = Rounding.ToInt(share * targets[i].MaxHealth) - targets[i].Health;
        return changes;
    }

    public static void ApplyChangeHealth(CreatureBattleState target, int rawChange, int sourceId, BattleActionChanges changes)
    {
        // The floor is 1 for the unkillable and 0 otherwise; the maximum is applied last.
        var health = Math.Min(Math.Max(target.Health + rawChange, target.Unkillable ? 1 : 0), target.MaxHealth);
        var change = health - target.Health;
        if (change == 0)
            return;
        target.SetHealth(health);
        target.LogHealthChange(change, sourceId, HealthChangeType.LIFE_BALANCE);
        // Reports the wanted change beside the one that remained after the limits.
        changes.AddHealthChange(target, rawChange, change, new HealthChangeCause(sourceId, HealthChangeType.LIFE_BALANCE));
    }
}
