namespace Thornvale.Combat.Engine;

public static class BattleActionChangesExtensions
{
    /// <summary>Counts what the attacker achieved. Dragons and boosters have no attacker and no results.</summary>
    public static ActionResults GetActionResults(this BattleActionChanges changes, CreatureBattleState? attacker)
    {
        if (attacker == null)
            return ActionResults.Empty;
        var results = new ActionResults();
        CountHealth(changes, attacker, ref results);
        foreach (var change in changes.StatusChanges)
        {
            if (change.Died && change.Creature.Team != attacker.Team)
                results.Kills++;
        }
        foreach (var change in changes.TimedEffectChanges)
            CountEffect(change, attacker, ref results);
        return results;
    }

    static void CountHealth(BattleActionChanges changes, CreatureBattleState attacker, ref ActionResults results)
    {
        List<ActionResults.TargetData>? targets = null;
        foreach (var change in changes.HealthChanges)
        {
            if (change.SourceId != attacker.Id)
                continue;
            var touched = new ActionResults.TargetData { Team = change.Creature.Team, Id = change.Creature.Id };
            if (change.Creature.Team == attacker.Team)
            {
                if (change.ChangeType != HealthChangeType.HEAL)
                    continue;
                results.Heals++;
                touched.Healed = 1;
            }
            else
            {
                if (change.RawChangeValue >= 0 || change.ChangeType == HealthChangeType.LIFE_BALANCE || change.SharedDamage)
                    continue;
                results.Hits++;
                touched.Hits = 1;
                if (change.Critical)
                {
                    results.CriticalHits++;
                    touched.CriticalHits = 1;
                }
            }
            Add(targets ??= [], touched);
        }
        results.Targets = targets?.ToArray();
    }

    static void Add(List<ActionResults.TargetData> targets, ActionResults.TargetData touched)
    {
        var index = targets.FindIndex(target => target.Id == touched.Id);
        if (index < 0)
        {
            targets.Add(touched);
            return;
        }
        var target = targets[index];
        target.Hits += touched.Hits;
        target.CriticalHits += touched.CriticalHits;
        target.Healed += touched.Healed;
        targets[index] = target;
    }

    static void CountEffect(TimedEffectChange change, CreatureBattleState attacker, ref ActionResults results)
    {
        switch (change.ChangeType)
        {
            case TimedEffectChangeType.NEW or TimedEffectChangeType.NEW_REPLACE when change.TimedEffect.Attacker == attacker:
                if (change.Creature.Team == attacker.Team)
                    results.PositiveEffectsCount++;
                else
                    results.NegativeEffectsCount++;
                break;
            case TimedEffectChangeType.STRIPED or TimedEffectChangeType.CLEANSE:
                if (change.TimedEffect.Beneficial)
                    results.RemovedPositiveEffectsCount++;
                else
                    results.RemovedNegativeEffectsCount++;
                break;
        }
    }

    /// <summary>The creatures that used up an extra life in this action.</summary>
    internal static List<CreatureBattleState> GetLifeConsumers(this BattleActionChanges changes)
    {
        List<CreatureBattleState>? creatures = null;
        foreach (var change in changes.StatusChanges)
        {
            if (change.LifeConsumed)
                (creatures ??= []).Add(change.Creature);
        }
        return creatures ?? [];
    }

    /// <summary>Whoever is indestructible was not really hit.</summary>
    internal static bool HitIndestructible(this BattleActionChanges changes, CreatureBattleState target) =>
        changes.HealthChanges.Exists(change => change.IsTargetIndestructible && change.Creature.Id == target.Id);

    /// <summary>The tiles of a collection by colour, as formulas read them.</summary>
    public static ActionResults.BoardAttackColors GetAttackColors(this BoardAttackTiles tiles) => new()
    {
        Red = tiles.ColorTiles[(int)TileColor.RED],
        Green = tiles.ColorTiles[(int)TileColor.GREEN],
        Blue = tiles.ColorTiles[(int)TileColor.BLUE],
        Yellow = tiles.ColorTiles[(int)TileColor.YELLOW],
        Purple = tiles.ColorTiles[(int)TileColor.PURPLE],
    };
}
