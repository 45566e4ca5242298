namespace Thornvale.Combat.Engine;

/// <summary>Something that passive effects ask of the battlefield, which serves the requests in order.</summary>
public interface IBattleFieldRequest;

/// <summary>Serves what triggers ask of the battlefield and appends what comes of it to the actions of the step.</summary>
public interface IBattleFieldRequestProcessor
{
    void ProcessRequests(List<IBattleFieldRequest> requests, List<IBattleFieldAction> actions);
}

/// <summary>Casts a skill.</summary>
public sealed class InvokeSkillRequest : IBattleFieldRequest
{
    public required ISkill Skill { get; init; }
    public required SkillInvoker Invoker { get; init; }
    public CreatureBattleState? AllyTarget { get; init; }
    public CreatureBattleState? OpponentTarget { get; init; }
    public float OptimalTargetChance { get; init; } = 1;
    public bool DisplayAsActiveSkill { get; init; }
    public bool AllowTaunts { get; init; } = true;
    public bool Reaction { get; init; }

    /// <summary>The skill finds its own target instead of the selected one.</summary>
    public bool ClearTarget { get; init; }
    public bool Recast { get; init; }
}

/// <summary>Kills every living creature of a side.</summary>
public sealed class KillWaveRequest : IBattleFieldRequest
{
    public BattleTeam Team { get; init; }
}

public sealed class RestoreHealthRequest : IBattleFieldRequest
{
    public int HealthValue { get; init; }
    public required CreatureBattleState Target { get; init; }
    public int SourceId { get; init; }
    public HealthChangeType ChangeType { get; init; }
    public string IconId { get; init; } = "";
}

public sealed class RestoreManaRequest : IBattleFieldRequest
{
    public int ManaValue { get; init; }
    public required CreatureBattleState Target { get; init; }
    public int SourceId { get; init; }
    public ManaChangeType ChangeType { get; init; }
    public string IconId { get; init; } = "";
}
