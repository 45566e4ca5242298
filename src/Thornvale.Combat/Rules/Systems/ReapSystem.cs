/*
 * Settles the creatures that damage has left without health, since damage itself kills nobody.
 * ReapCreatures tries an unused extra life first, then overkill, and only then calls Kill. What
 * happens goes into the given changes, except that an extra life puts its mana and health changes
 * into an action of its own.
 */
namespace Thornvale.Combat.Rules;

/// <summary>Decides what becomes of creatures without health: they use an extra life, go into overkill, or die.</summary>
public static class ReapSystem
{
    /// <summary>Returns the creatures that died.</summary>
    public static List<CreatureBattleState> ReapCreatures(
        IEnumerable<CreatureBattleState> creatures, BattleActionChanges changes, List<IBattleFieldAction> actions, bool keepSpeedOnDead, int order)
    {
        var dead = new List<CreatureBattleState>();
        foreach (var creature in creatures)
        {
            // A creature already in overkill stays at 0 health and is not judged again. Alive is
            // not tested, so callers should pass only the living.
            if (creature.Health > 0 || creature.Overkill)
                continue;
            // Takes the first unused life in list order, one for each reaping.
            if (creature.AdditionalLifes.Find(life => !life.Consumed) is { } extraLife)
            {
                ConsumeLife(creature, extraLife, changes, actions, order);
            }
            else if (creature.Overkillable)
            {
                creature.Overkill = true;
                creature.SetHealth(0);
                changes.StatusChanges.Add(new StatusChange { Creature = creature, Overkilled = true, Order = order });
            }
            else
            {
                Kill(creature, changes, keepSpeedOnDead, order);
                dead.Add(creature);
            }
        }
        return dead;
    }

    /// <summary>
    /// The restored health is cut to a whole number: a factor of 0.25 on 1001 gives 250, and a
    /// result below 1 becomes 1.
    /// </summary>
    static void ConsumeLife(CreatureBattleState creature, CreatureLife life, BattleActionChanges changes, List<IBattleFieldAction> actions, int order)
    {
        var action = new LifeChangedAction { Target = creature };
        actions.Add(action);
        life.Consumed = true;
        // A life restores something, however small its share is: nobody lives without health.
        creature.SetHealth(Math.Max(1, (int)(life.RestoreHealthFactor * creature.MaxHealth)));
        ManaSystem.ApplyManaFromReap(creature, -creature.Mana, action.Changes);
        TimedEffectSystem.RemoveEffects(creature, true, true, changes, TimedEffectChangeType.EXPIRED);
        // Both amounts are the full new health, as the creature counts as rising from 0.
        action.Changes.AddHealthChange(
            creature, creature.Health, creature.Health, new HealthChangeCause(creature.Id, HealthChangeType.RESURRECT) { Order = order });
        changes.StatusChanges.Add(new StatusChange { Creature = creature, LifeConsumed = true, Order = order });
    }

    static void Kill(CreatureBattleState creature, BattleActionChanges changes, bool keepSpeedOnDead, int order)
    {
        creature.Alive = false;
        creature.SetHealth(0);
        // A shield must not outlive its effect, or a resurrected creature would keep it for ever.
        creature.TimedEffects.ForEach(effect => effect.OnRemove(creature, changes));
        // Cleared only after each OnRemove has run, since the loop above still needs the list.
        creature.TimedEffects.Clear();
        if (!keepSpeedOnDead)
            creature.Speed = 0;
        changes.StatusChanges.Add(new StatusChange { Creature = creature, Died = true, Order = order });
        // Takes away all mana; if there was none, no mana change is recorded.
        ManaSystem.ApplyManaFromReap(creature, -creature.Mana, changes);
    }
}
