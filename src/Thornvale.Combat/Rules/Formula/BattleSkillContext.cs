namespace Thornvale.Combat.Rules;

/// <summary>
/// What the formulas of one skill or passive effect read: the battle, the invoking creature, the owner (that creature or its side's dragon),
/// and the targets and results that each evaluation is about. The teams are looked up late, since skills are built before teams stand.
/// </summary>
public sealed class BattleSkillContext(IBattleSituation battlefield, CreatureBattleState? invoker = null, SkillInvoker? owner = null)
    : IInterpreterContext
{
    readonly List<CreatureBattleState> _enumeration = [];
    int _index;
    IReadOnlyList<CreatureBattleState> _targets = [];
    string? _error;

    internal IBattleSituation Battlefield { get; } = battlefield;
    internal CreatureBattleState? Invoker { get; } = invoker;
    internal SkillInvoker? Owner { get; } = owner;

    /// <summary>What the running evaluation is about.</summary>
    internal CreatureBattleState? Target { get; private set; }
    internal IBattleSkillData? Skill { get; private set; }
    internal ActionResults ActionResults { get; private set; }

    /// <summary>The element that a call is looking at; none outside a call.</summary>
    internal CreatureBattleState? Element => _index < _enumeration.Count ? _enumeration[_index] : null;

    /// <summary>Evaluates a formula about one creature. A failure is reported, once for each id in a battle, and counts as 0.</summary>
    internal float Evaluate(string id, Func<float> formula, CreatureBattleState? target, IBattleSkillData? skill, ActionResults actionResults)
    {
        Target = target;
        return Evaluate(id, formula, skill, actionResults);
    }

    /// <summary>Evaluates a formula about several creatures, of which the first is the target.</summary>
    internal float Evaluate(
        string id, Func<float> formula, IReadOnlyList<CreatureBattleState> targets, IBattleSkillData? skill, ActionResults actionResults)
    {
        Target = targets.Count > 0 ? targets[0] : null;
        _targets = targets;
        return Evaluate(id, formula, skill, actionResults);
    }

    float Evaluate(string id, Func<float> formula, IBattleSkillData? skill, ActionResults actionResults)
    {
        Skill = skill;
        ActionResults = actionResults;
        var value = formula();
        if (_error != null)
        {
            Battlefield.Log.Error($"[BATTLE][DSL] Id: {id}", _error);
            value = 0;
        }
        Clear();
        return value;
    }

    void Clear()
    {
        Target = null;
        Skill = null;
        _targets = [];
        _enumeration.Clear();
        _error = null;
    }

    public Func<float>? ResolveVariable(string variableName) => new VariableResolver(this, variableName).Resolve();

    public float Fail(string error)
    {
        _error ??= error;
        return 0;
    }

    public Action ResolveEnumerator(string? enumerator)
    {
        var onlyAlive = enumerator?.EndsWith("alive", StringComparison.Ordinal) == true;
        switch (enumerator)
        {
            case "all" or "all_alive":
                return () =>
                {
                    Start(BattleTeam.HEROES, onlyAlive);
                    Enumerate(BattleTeam.ENEMIES, onlyAlive);
                };
            case "heroes_all" or "heroes_alive":
                return () => Start(BattleTeam.HEROES, onlyAlive);
            case "enemies_all" or "enemies_alive":
                return () => Start(BattleTeam.ENEMIES, onlyAlive);
            case "allies_all" or "allies_alive" when Invoker != null:
                return () => Start(Invoker.Team, onlyAlive);
            case "opponents_all" or "opponents_alive" when Invoker != null:
                return () => Start(Opposite(Invoker.Team), onlyAlive);
            case "allies_all" or "allies_alive" or "opponents_all" or "opponents_alive":
                return () =>
                {
                    Restart();
                    Fail($"No invoker for the enumeration: {enumerator}");
                };
            default:
                return StartWithTargets;
        }
    }

    void Restart()
    {
        _index = 0;
        _enumeration.Clear();
    }

    void Start(BattleTeam team, bool onlyAlive)
    {
        Restart();
        Enumerate(team, onlyAlive);
    }

    void Enumerate(BattleTeam team, bool onlyAlive)
    {
        foreach (var creature in Team(team).AllCreatures())
        {
            if (creature.Alive || !onlyAlive)
                _enumeration.Add(creature);
        }
    }

    void StartWithTargets()
    {
        Restart();
        if (_targets.Count > 0)
            _enumeration.AddRange(_targets);
        else if (Target != null)
            _enumeration.Add(Target);
    }

    public bool MoveNext()
    {
        if (_index >= _enumeration.Count - 1)
            return false;
        _index++;
        return true;
    }

    internal CreatureTeam Team(BattleTeam team) => team == BattleTeam.ENEMIES ? Battlefield.EnemyTeam : Battlefield.HeroTeam;

    internal static BattleTeam Opposite(BattleTeam team) => team == BattleTeam.ENEMIES ? BattleTeam.HEROES : BattleTeam.ENEMIES;
}
