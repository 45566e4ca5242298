namespace Thornvale.Combat.Engine;

/// <summary>Changes a statistic or sets a flag, as the table of its kind says.</summary>
sealed class CreatureModStat(CreatureModConfig config, Action<CreatureModStat, CreatureBattleState> onModifyStats) : ICreatureMod
{
    public int Priority => (int)config.Category;
    public CreatureModConfig Config => config;
    public float Multiplier { get; set; } = 1;

    /// <summary>What modifiers add that know no base value.</summary>
    public float Factor => config.ChangeFactor * Multiplier;

    public static bool IsStepped(CreatureModCategory category) =>
        category is >= CreatureModCategory.STEP_MOD_ATTACK and <= CreatureModCategory.STEP_MOD_ACCURACY;

    public void ModifyStats(CreatureBattleState target) => onModifyStats(this, target);

    /// <summary>A whole statistic changed by a fixed amount and a share of a base value. Statistics never fall below 0.</summary>
    public int Change(CreatureBattleState target, int value, float baseValue)
    {
        var steps = CountSteps(target);
        return Math.Max(0, value + Rounding.ToInt(steps * Fixed + steps * Share(baseValue)));
    }

    public float ChangeReal(CreatureBattleState target, float value, float baseValue)
    {
        var steps = CountSteps(target);
        return Math.Max(0, steps * Fixed + value + steps * Share(baseValue));
    }

    public float ChangeRounded(CreatureBattleState target, float value, float baseValue)
    {
        var steps = CountSteps(target);
        return Math.Max(0, Rounding.ToInt(steps * Fixed + steps * Share(baseValue)) + value);
    }

    float Fixed => config.ChangeValue * Multiplier;

    float Share(float baseValue) => config.ChangeFactor * baseValue * Multiplier;

    /// <summary>Stepped kinds work once for each step of another attribute, such as each tenth of missing health.</summary>
    int CountSteps(CreatureBattleState target)
    {
        if (!IsStepped(config.Category))
            return 1;
        return config.AttributeThreshold > 0 ? (int)MathF.Floor(CreatureModFactory.GetAttribute(target, config.Attribute) / config.AttributeThreshold) : 0;
    }

    public override string ToString() => $"{config.ModId} (x{Multiplier})";
}

/// <summary>
/// Raises the maximum health. The first time the creature gets the additional health too, unless it is dead: whoever raises it counts with the
/// new maximum.
/// </summary>
sealed class CreatureMaxHealthModStat(CreatureModConfig config, bool useBaseStats) : ICreatureMod
{
    bool _applied;

    public int Priority => (int)config.Category;
    public CreatureModConfig Config => config;
    public float Multiplier { get; set; }

    public void ModifyStats(CreatureBattleState target)
    {
        var health = useBaseStats ? target.Creature.BaseHealth() : target.Creature.Health;
        var bonus = Math.Max(0, Rounding.ToInt(config.ChangeValue * Multiplier + Multiplier * (config.ChangeFactor * health)));
        target.BonusMaxHealth += bonus;
        if (!_applied && target.Alive)
            target.Grow((int)((long)bonus * target.Creature.StartHealth / Math.Max(1, target.Creature.Health)));
        _applied = true;
    }

    public override string ToString() => $"{config.ModId} (x{Multiplier})";
}

/// <summary>Several modifiers that work together, at the place of the latest of them.</summary>
sealed class CompositeCreatureMod(CreatureModConfig config, IReadOnlyList<ICreatureMod> mods) : ICreatureMod
{
    public int Priority { get; } = mods.Select(mod => (int)(mod.Config?.Category ?? 0)).Append((int)config.Category).Max();
    public CreatureModConfig Config => config;
    public float Multiplier { get; set; } = 1;

    public void ModifyStats(CreatureBattleState target)
    {
        foreach (var mod in mods)
        {
            mod.Multiplier = Multiplier;
            mod.ModifyStats(target);
        }
    }

    public override string ToString() => $"{config.ModId} (x{Multiplier})";
}

/// <summary>Stands for a modifier that the configuration does not describe properly, and does nothing.</summary>
sealed class ErrorCreatureMod(string? id, string errorMessage, CreatureModConfig? config) : ICreatureMod
{
    public int Priority => -1;
    public CreatureModConfig? Config => config;
    public float Multiplier { get; set; }

    public void ModifyStats(CreatureBattleState target) { }

    public override string ToString() => $"{id} Err({errorMessage})";
}
