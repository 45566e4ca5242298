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
