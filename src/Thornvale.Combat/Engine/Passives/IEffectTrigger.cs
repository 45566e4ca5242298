namespace Thornvale.Combat.Engine;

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
