namespace Thornvale.Combat.Rules;

/// <summary>Whom one use of a skill may affect: both sides as its invoker sees them, and the target that somebody picked on each, if anybody did.</summary>
public sealed record SkillAim(CreatureTeam Allies, CreatureTeam Opponents)
{
    public CreatureBattleState? AllyTarget { get; init; }
    public CreatureBattleState? OpponentTarget { get; init; }

    /// <summary>How likely the skill finds the best target when nobody picked one.</summary>
    public float OptimalTargetChance { get; init; } = 1;
    public bool IgnoreTaunts { get; init; }
}
