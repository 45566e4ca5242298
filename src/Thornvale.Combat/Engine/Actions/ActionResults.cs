namespace Thornvale.Combat.Engine;

/// <summary>What an action achieved from its attacker's point of view, in the counts that formulas read.</summary>
public record struct ActionResults
{
    public static ActionResults Empty => default;

    /// <summary>Opponents that died.</summary>
    public int Kills { get; set; }
    public int Hits { get; set; }
    public int CriticalHits { get; set; }
    public int Heals { get; set; }

    /// <summary>Timed effects that the attacker put on its own side.</summary>
    public int PositiveEffectsCount { get; set; }

    /// <summary>Timed effects that the attacker put on the other side.</summary>
    public int NegativeEffectsCount { get; set; }
    public int RemovedPositiveEffectsCount { get; set; }
    public int RemovedNegativeEffectsCount { get; set; }

    /// <summary>The creatures hit or healed, in the order in which they were first touched.</summary>
    public TargetData[]? Targets { get; set; }

    /// <summary>The tiles of a board attack.</summary>
    public BoardAttackColors AttackColors { get; set; }

    public readonly int EffectsCount => PositiveEffectsCount + NegativeEffectsCount;
    public readonly int RemoveEffectsCount => RemovedPositiveEffectsCount + RemovedNegativeEffectsCount;

    public record struct TargetData
    {
        public BattleTeam Team { get; set; }
        public int Id { get; set; }
        public int Hits { get; set; }
        public int CriticalHits { get; set; }
        public int Healed { get; set; }
    }

    public record struct BoardAttackColors
    {
        public int Red { get; set; }
        public int Green { get; set; }
        public int Blue { get; set; }
        public int Yellow { get; set; }
        public int Purple { get; set; }

        public readonly int GetTotal() => Red + Green + Blue + Yellow + Purple;
    }
}
