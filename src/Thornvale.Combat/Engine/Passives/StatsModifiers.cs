namespace Thornvale.Combat.Engine;

/// <summary>Adds creature modifiers to a recomputation while the condition holds.</summary>
abstract class ModsModifier(TriggerRule rule, ICreatureMod[] mods) : RuledTrigger(rule), IStatsModifier
{
    public abstract void ModifyStats(CreatureBattleState target);

    protected bool AddMods(CreatureBattleState target)
    {
        if (!Rule.Applies(target))
            return false;
        AddMods(target, Rule.GetStrength(target));
        return true;
    }

    protected void AddMods(CreatureBattleState target, float multiplier)
    {
        foreach (var mod in mods)
        {
            mod.Multiplier = multiplier;
            target.AddMod(mod);
        }
    }

    protected string Describe(string name) => $"{name}: {string.Concat(mods.Select(mod => $" {mod}"))}";
}

/// <summary>Works on its holder, whose card shows it while it does.</summary>
sealed class AddModStatsModifier(TriggerRule rule, ICreatureMod[] mods, PassiveAbilityConfig config)
    : ModsModifier(rule, mods), IPassiveEffectView
{
    public bool HideEffect { get; private set; }
    public string EffectIcon => config.EffectIcon;
    public string PassiveAbilityId => config.PassiveAbilityId;

    public override void ModifyStats(CreatureBattleState target) => HideEffect = !AddMods(target);

    public override string ToString() => Describe("add_mods");
}

/// <summary>Keeps a creature in the battle even without health.</summary>
sealed class OverkillStatsModifier(TriggerRule rule) : RuledTrigger(rule), IStatsModifier
{
    public void ModifyStats(CreatureBattleState target)
    {
        if (!Rule.Applies(target))
            return;
        target.Overkillable = true;
        target.Alive = true;
    }
}
