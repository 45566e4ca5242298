namespace Thornvale.Combat.Engine;

/// <summary>What one side of a battle is made of.</summary>
public sealed record CreatureTeamOrder
{
    /// <summary>The creatures of each wave by slot.</summary>
    public IReadOnlyList<IReadOnlyList<Creature?>> Waves { get; init; } = [];

    /// <summary>The creature whose leader skill works; none, or an id that nobody has, for no leader.</summary>
    public int? LeaderId { get; init; }
    public DragonData Dragon { get; init; }
    public IReadOnlyList<(BoosterConfig Config, int Amount)> Boosters { get; init; } = [];
    public BattleSpecialRule[] SpecialRules { get; init; } = [];
}
