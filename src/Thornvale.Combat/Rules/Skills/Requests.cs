using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Battle;

namespace Thornvale.Combat.Rules;

/// <summary>Something that passive effects ask of the battlefield, which serves the requests in order.</summary>
public interface IBattleFieldRequest;

/// <summary>Casts a skill.</summary>
public class InvokeSkillRequest : IBattleFieldRequest
{
    public required ISkill Skill { get; init; }
    public required CreatureBattleState Invoker { get; init; }
    public CreatureBattleState? AllyTarget { get; set; }
    public CreatureBattleState? OpponentTarget { get; set; }
    public float OptimalTargetChance { get; set; } = 1;
    public bool DisplayAsActiveSkill { get; set; }
    public bool AllowTaunts { get; set; } = true;
    public bool Reaction { get; set; }
    public bool ClearTarget { get; set; }
    public bool Recast { get; set; }
}

/// <summary>Kills every living creature of a side.</summary>
public class KillWaveRequest : IBattleFieldRequest
{
    public BattleTeam Team { get; set; }
}

public class RestoreHealthRequest : IBattleFieldRequest
{
    public int HealthValue { get; set; }
    public required CreatureBattleState Target { get; init; }
    public int SourceId { get; set; }
    public HealthChangeType ChangeType { get; set; }
    public string IconId { get; set; } = "";
}

public class RestoreManaRequest : IBattleFieldRequest
{
    public int ManaValue { get; set; }
    public required CreatureBattleState Target { get; init; }
    public int SourceId { get; set; }
    public ManaChangeType ChangeType { get; set; }
    public string IconId { get; set; } = "";
}
