namespace Thornvale.Combat.Engine;

/// <summary>Copies itself to the companions of its creature.</summary>
public interface IShareable
{
    bool Shareable { get; }
    string Id { get; }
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

/// <summary>Copies itself to the opponents of its creature.</summary>
public interface IInfectable
{
    bool Infectable { get; }

    /// <summary>The trigger is such a copy.</summary>
    bool Infection { get; }
    string Id { get; }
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
