using Thornvale.Core.Model.Config;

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

/// <summary>Changes nothing on its owner; the copies on the opponents work.</summary>
sealed class InfectModStatsModifier(
    CreatureBattleState invoker, SkillInvoker owner, TriggerRule rule, ICreatureMod[] mods, PassiveAbilityConfig config)
    : ModsModifier(rule, mods), IInfectable
{
    public bool Infectable => invoker == owner;
    public bool Infection => invoker != owner;
    public string Id => config.PassiveAbilityId;

    public override void ModifyStats(CreatureBattleState target)
    {
        if (Infection)
            AddMods(target);
    }

    public override string ToString() => Describe($"infect_mods({(Infectable ? "Source" : "Target")})");
}

/// <summary>Works on its owner and, through copies, on the owner's companions.</summary>
sealed class ShareModStatsModifier(
    CreatureBattleState invoker, SkillInvoker owner, TriggerRule rule, ICreatureMod[] mods, PassiveAbilityConfig config)
    : ModsModifier(rule, mods), IShareable
{
    public bool Shareable => invoker == owner;
    public string Id => config.PassiveAbilityId;

    public override void ModifyStats(CreatureBattleState target) => AddMods(target);

    public override string ToString() => Describe("share_mods");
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
