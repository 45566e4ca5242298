namespace Thornvale.Combat.Engine;

public sealed class PassiveEffect(string passiveAbilityId) : IPassiveEffect
{
    readonly List<IEffectTrigger> _triggers = [];
    readonly List<IStatsModifier> _statsModifiers = [];
    readonly BattleSkillData _rootBattleSkillData = new();

    public IReadOnlyList<IEffectTrigger> Triggers => _triggers;
    public IReadOnlyList<IStatsModifier> StatsModifiers => _statsModifiers;
    public string PassiveAbilityId => passiveAbilityId;
    public IBattleSkillData Root => _rootBattleSkillData;

    public void Add(IReadOnlyList<IEffectTrigger> triggers)
    {
        _triggers.AddRange(triggers);
        _statsModifiers.AddRange(triggers.OfType<IStatsModifier>());
    }

    public bool TryResolveValue(string name, out int value) => _rootBattleSkillData.TryResolveValue(name, out value);

    public void SetValue(string name, int value) => _rootBattleSkillData.SetValue(name, value);

    public bool TryGetActivationCounter(string counterId, out int counterValue) =>
        _rootBattleSkillData.TryGetActivationCounter(counterId, out counterValue);

    public void ResetCounter(bool wave, bool turn, bool round)
    {
        _rootBattleSkillData.ResetCounter(wave, turn, round);
        foreach (var trigger in _triggers)
            trigger.ResetCounter(wave, turn, round);
    }
}

/// <summary>Stands for a passive ability that is not configured.</summary>
public sealed class ErrorPassiveEffect(string passiveAbilityId, string message) : IPassiveEffect
{
    public IReadOnlyList<IEffectTrigger> Triggers => [];
    public IReadOnlyList<IStatsModifier> StatsModifiers => [];
    public string PassiveAbilityId => passiveAbilityId;
    public IBattleSkillData? Root => null;

    public bool TryResolveValue(string name, out int value)
    {
        value = 0;
        return false;
    }

    public void SetValue(string name, int value) { }

    public bool TryGetActivationCounter(string counterId, out int counterValue)
    {
        counterValue = 0;
        return false;
    }

    public void ResetCounter(bool wave, bool turn, bool round) { }

    public override string ToString() => $"{passiveAbilityId}: Err({message})";
}

/// <summary>Stands for a trigger whose configuration is incomplete. It never fires.</summary>
public sealed class ErrorTrigger(string message) : IEffectTrigger
{
    public void ResetCounter(bool wave, bool turn, bool round) { }

    public override string ToString() => message;
}
