namespace Thornvale.Combat.Rules;

/// <summary>Sets health and mana for the developer tools. The statistics do not count it.</summary>
public static class BattleDebugSystem
{
    public static void ChangeHealth(CreatureBattleState target, int sourceId, int newHealth, BattleActionChanges changes, HealthChangeType changeType)
    {
        var change = newHealth - target.Health;
        target.SetHealth(newHealth);
        changes.AddHealthChange(target, change, change, new HealthChangeCause(sourceId, changeType));
    }

    /// <summary>The creature dies when the dead are reaped next.</summary>
    public static void ForceKill(CreatureBattleState target, int sourceId, BattleActionChanges changes) =>
        ChangeHealth(target, sourceId, 0, changes, HealthChangeType.DEBUG);

    public static void ChangeMana(CreatureBattleState target, int newMana, BattleActionChanges changes, ManaChangeType changeType)
    {
        var change = newMana - target.Mana;
        target.SetMana(newMana);
        changes.ManaChanges.Add(new ManaChange
        {
            Creature = target,
            SourceId = target.Id,
            ChangeValue = change,
            ChangeType = changeType,
            SkillReady = target.SkillReady,
        });
    }
}
