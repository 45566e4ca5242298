namespace Thornvale.Combat.Engine;

/// <summary>A passive ability at work on one creature: a bundle of triggers that share a memory.</summary>
public interface IPassiveEffect : IBattleSkillData
{
    IReadOnlyList<IEffectTrigger> Triggers { get; }

    /// <summary>The triggers that also change statistics.</summary>
    IReadOnlyList<IStatsModifier> StatsModifiers { get; }
    string PassiveAbilityId { get; }

    void ResetCounter(bool wave, bool turn, bool round);
}

/// <summary>A part of a passive effect that does something when its moment comes.</summary>
public interface IEffectTrigger
{
    /// <summary>Forgets how often the trigger fired in this wave, turn or round.</summary>
    void ResetCounter(bool wave, bool turn, bool round);
}

/// <summary>Takes part in each recomputation of its creature's statistics.</summary>
public interface IStatsModifier
{
    void ModifyStats(CreatureBattleState target);
}

/// <summary>Copies itself to the companions of its creature.</summary>
public interface IShareable
{
    bool Shareable { get; }
    string Id { get; }
}

/// <summary>Copies itself to the opponents of its creature.</summary>
public interface IInfectable
{
    bool Infectable { get; }

    /// <summary>The trigger is such a copy.</summary>
    bool Infection { get; }
    string Id { get; }
}
