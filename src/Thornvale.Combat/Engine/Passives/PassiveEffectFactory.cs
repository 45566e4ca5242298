using System.Collections.Immutable;

namespace Thornvale.Combat.Engine;

/// <summary>
/// Turns configured passive abilities into effects of one battle. An incomplete configuration becomes an effect that does nothing; only a skill that does
/// not exist and a formula that cannot be read throw.
/// </summary>
public sealed class PassiveEffectFactory(
    PassiveAbilitiesConfig configs, SkillFactory skillFactory, CreatureModFactory modFactory, IBattlefield battlefield)
{
    const string Composite = "composite";
    const string TrapComposite = "gw_trap_composite";

    /// <summary>The kinds of abilities that a configuration can name.</summary>
    public static IEnumerable<string> Kinds => [.. PassiveKinds.Names, Composite, TrapComposite];

    /// <summary>The invoker gets the effect; the owner is whose ability it is.</summary>
    public IPassiveEffect Create(CreatureBattleState invoker, string passiveEffectId, SkillInvoker owner)
    {
        if (configs.GetConfig(passiveEffectId) is not { } config)
        {
            battlefield.Log.Error(
                $"Config not found! PassiveEffectId: {passiveEffectId}", $"invoker: {invoker.Creature.CreatureConfigId}, owner: {owner.GetConfigId()}");
            return new ErrorPassiveEffect(passiveEffectId, $"Config not found for passive ability: {passiveEffectId}");
        }
        var effect = new PassiveEffect(config.PassiveAbilityId);
        effect.Add(CreateTriggers(new PassiveBuild(config, invoker, owner, effect, battlefield, skillFactory, modFactory), [passiveEffectId]));
        battlefield.AddPassiveToCache(invoker, passiveEffectId);
        return effect;
    }

    /// <summary>For effects that come up while the battle runs: what would have stopped the building of a battle does not stop it now.</summary>
    public IPassiveEffect CreateInRunningBattle(CreatureBattleState invoker, string passiveEffectId, SkillInvoker owner)
    {
        try
        {
            return Create(invoker, passiveEffectId, owner);
        }
        catch (Exception exception) when (exception is ArgumentException or DslException)
        {
            battlefield.Log.Error($"[BATTLE] Passive ability cannot be built: {passiveEffectId}", exception.Message);
            return new ErrorPassiveEffect(passiveEffectId, exception.Message);
        }
    }

    IReadOnlyList<IEffectTrigger> CreateTriggers(PassiveBuild build, ImmutableStack<string> path) => build.Config.Category switch
    {
        Composite => CreateElements(build, path),
        TrapComposite => [new GuildWarTrapEffectTrigger(build.Rule, build.Config), .. CreateElements(build, path)],
        var category => PassiveKinds.Find(category)?.Invoke(build) ?? [new ErrorTrigger($"Unsupported Passive: {category}")],
    };

    List<IEffectTrigger> CreateElements(PassiveBuild build, ImmutableStack<string> path)
    {
        var triggers = new List<IEffectTrigger>();
        foreach (var id in build.Config.ElementIds)
        {
            if (configs.GetConfig(id) is not { } element)
            {
                triggers.Add(new ErrorTrigger($"Missing config for {id}"));
            }
            else if (path.Contains(id))
            {
                triggers.Add(new ErrorTrigger($"Passive {id} contains itself"));
            }
            else
            {
                triggers.AddRange(CreateTriggers(build.For(element), path.Push(id)));
                battlefield.AddPassiveToCache(build.Invoker, id);
            }
        }
        return triggers;
    }
}
