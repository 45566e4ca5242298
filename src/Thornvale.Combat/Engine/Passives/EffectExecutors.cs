namespace Thornvale.Combat.Engine;

/// <summary>What a trigger does once it fires: it asks something of the battlefield, or changes a counter.</summary>
delegate void EffectExecutor(float mod, List<IBattleFieldRequest> requests, CreatureBattleState? target);

static class EffectExecutors
{
    /// <summary>The skill aims at the creature that the trigger is about, finds its own target, or follows its side's selected one.</summary>
    public static EffectExecutor InvokeSkill(CreatureBattleState invoker, ISkill skill, bool passTarget, bool clearTarget) => (_, requests, target) =>
    {
        var isAlly = target?.Team == invoker.Team;
        var opponent = passTarget && !isAlly ? target : null;
        requests.Add(new InvokeSkillRequest
        {
            Skill = skill,
            Invoker = invoker,
            ClearTarget = clearTarget,
            AllyTarget = passTarget && isAlly ? target : null,
            OpponentTarget = opponent,
            AllowTaunts = opponent == null, // nobody can take upon himself what another one has earned
        });
    };

    /// <summary>The fall of a leader takes its whole wave along.</summary>
    public static EffectExecutor KillWave(CreatureBattleState invoker) => (_, requests, _) =>
    {
        if (invoker.Health <= 0)
            requests.Add(new KillWaveRequest { Team = invoker.Team });
    };

    /// <summary>Restores the invoker's own health, whoever the trigger is about.</summary>
    public static EffectExecutor RestoreHealth(CreatureBattleState invoker, float changeValue, float changeFactor, string icon) => (mod, requests, _) =>
        requests.Add(new RestoreHealthRequest
        {
            HealthValue = Rounding.ToInt(changeValue * mod + changeFactor * invoker.MaxHealth * mod),
            Target = invoker,
            SourceId = invoker.Id,
            ChangeType = HealthChangeType.HEAL,
            IconId = icon,
        });

    public static EffectExecutor RestoreMana(CreatureBattleState invoker, float changeValue, float changeFactor, string icon) => (mod, requests, _) =>
        requests.Add(new RestoreManaRequest
        {
            ManaValue = Rounding.ToInt(changeValue * mod + changeFactor * ManaSkillInvoker.MAX_MANA * mod),
            Target = invoker,
            SourceId = invoker.Id,
            ChangeType = ManaChangeType.SKILL,
            IconId = icon,
        });

    /// <summary>The counter belongs to the whole passive effect and exists from now on.</summary>
    public static EffectExecutor SetCounter(string counterId, IBattleSkillData root)
    {
        root.SetValue(counterId, 0);
        return (mod, _, _) => root.SetValue(counterId, (int)mod);
    }

    public static EffectExecutor UpdateCounter(string counterId, IBattleSkillData root)
    {
        root.SetValue(counterId, 0);
        return (mod, _, _) =>
        {
            root.TryResolveValue(counterId, out var value);
            root.SetValue(counterId, value + (int)mod);
        };
    }
}
