namespace Thornvale.Combat.Rules;

/// <summary>
/// What a creature, dragon, booster or passive effect does when it fires. Sides are named from the invoker's point of view:
/// "attacker" and "ally" mean its own team, "defender" and "opponent" the other one.
/// </summary>
public interface ISkill
{
    BattleTeam OwnerTeam { get; }
    BaseSkillConfig Config { get; }

    /// <summary>A target on the invoker's side must be chosen.</summary>
    bool RequireAttackerTarget { get; }

    /// <summary>A target on the opposing side must be chosen.</summary>
    bool RequireDefenderTarget { get; }

    /// <summary>Whether the skill can affect the creature now.</summary>
    bool ValidTarget(CreatureBattleState target);

    /// <summary>A last look at all valid targets of one side; it may reject them together.</summary>
    IReadOnlyList<CreatureBattleState> ValidateTargetsGroup(IReadOnlyList<CreatureBattleState> targets);

    /// <summary>The targets worth choosing, best first.</summary>
    IReadOnlyList<TargetScore> CalculateTargetsScores(IReadOnlyList<CreatureBattleState> targets);

    /// <summary>Carries the skill out, records what it changed, and tells whom it touched.</summary>
    IReadOnlyList<SkillTarget> Activate(SkillAim aim, BattleActionChanges changes);

    void ResetActivations(bool wave, bool turn, bool round);
}
