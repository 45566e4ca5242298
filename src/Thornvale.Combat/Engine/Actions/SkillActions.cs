namespace Thornvale.Combat.Engine;

/// <summary>A creature, dragon, booster or passive effect uses a skill.</summary>
public sealed class SkillAction : IBattleFieldAction
{
    public BattleActionChanges Changes { get; } = new();

    /// <summary>The turn order after the skill.</summary>
    public CreatureQueue CreatureQueue { get; set; }

    /// <summary>Shown as an active skill.</summary>
    public bool ActiveSkill { get; init; }
    public ISkill? Skill { get; init; }
    public required SkillInvoker Source { get; init; }
    public IReadOnlyList<SkillTarget> Targets { get; set; } = [];
    public bool Reaction { get; init; }
    public bool Recast { get; init; }
    public int? MovesLeft { get; set; }
}

/// <summary>Whom an automatic move or an enemy's skill aims at. Without a target, the player's own choice no longer stands.</summary>
public sealed class TargetAction : IBattleFieldAction
{
    public CreatureBattleState? Target { get; init; }
}

/// <summary>Changes without an attacker: timed effects at the ends of a turn, or a whole wave dying.</summary>
public sealed class CreatureStatsChangeAction : IBattleFieldAction
{
    public BattleActionChanges Changes { get; } = new();

    /// <summary>The changes come from effects at the start of a turn.</summary>
    public bool Reaction { get; init; }
}

/// <summary>A creature without health uses one of its extra lives.</summary>
public sealed class LifeChangedAction : IBattleFieldAction
{
    public required CreatureBattleState Target { get; init; }
    public BattleActionChanges Changes { get; } = new();
}

public sealed class RestoreHealthAction : IBattleFieldAction
{
    public BattleActionChanges Changes { get; } = new();
    public bool Reaction { get; init; }
    public string IconId { get; init; } = "";
}

/// <summary>One action holds all mana that a step restores.</summary>
public sealed class RestoreManaAction : IBattleFieldAction
{
    public BattleActionChanges Changes { get; } = new();
    public bool Reaction { get; init; }
    public string IconId { get; init; } = "";
}
