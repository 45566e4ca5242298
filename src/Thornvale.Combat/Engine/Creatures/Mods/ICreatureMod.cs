namespace Thornvale.Combat.Engine;

/// <summary>Changes a creature's statistics during a recomputation, after those of lower priority.</summary>
public interface ICreatureMod
{
    int Priority { get; }
    CreatureModConfig? Config { get; }

    /// <summary>How strongly the modifier works this time.</summary>
    float Multiplier { get; set; }

    void ModifyStats(CreatureBattleState target);
}
