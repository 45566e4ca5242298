namespace Thornvale.Combat.Tests.Rules;

/// <summary>Two teams without an engine, a random source that the test scripts, and the changes of the action in progress.</summary>
sealed class TestBattle : IBattleSituation
{
    const string SkillId = "skill";

    readonly MemoryLog _log = new();

    public BattlefieldConfig Config { get; } = new()
    {
        IgnoreDefCap = 0.3f,
        SkillColorStrongFactor = 0.5f,
        SkillColorWeakFactor = -0.5f,
        ColorAffinityCriticalChanceModification = 0.2f,
        ColorAffinityCriticalDamageModification = 0.2f,
        ColorAffinityResistanceModification = 10,
        MinimalResistanceRate = 15,
        TargetStrongerAffinityScoreModifier = 0.5f,
        TargetWeakerAffinityScoreModifier = 2,
    };

    public SkillsConfig Skills { get; } = new();
    public TimedEffectsConfig Effects { get; } = new();
    public BattleActionChanges Changes { get; private set; } = new();
    public ScriptedRandom Draws { get; } = new();
    public IReadOnlyList<string> Errors => _log.Errors;

    public int TurnIndex { get; set; } = 7;
    public CreatureBattleState? CurrentTurnCreature { get; set; }
    public CreatureTeam HeroTeam { get; } = new() { TeamType = BattleTeam.HEROES, Waves = [[]] };
    public CreatureTeam EnemyTeam { get; } = new() { TeamType = BattleTeam.ENEMIES, Waves = [[]] };
    public BattleType BattleType => BattleType.HEX_MAP;
    public BattleParameters Parameters { get; } = new();
    public IBattleRandom Random => Draws;
    public IBattleLog Log => _log;
    public CreatureBattleState? CarrierOfPassive { get; set; }

    public CreatureBattleState? GetFirstHeroInTeamWithThisPassive(string abilityId, BattleTeam team) => CarrierOfPassive;

    /// <summary>A living creature with 1000 health, 100 attack and no defence, unless told otherwise.</summary>
    public CreatureBattleState Hero(int health = 1000, TileColor color = TileColor.NEUTRAL, Action<Creature>? change = null) =>
        Add(HeroTeam, 1, health, color, change);

    public CreatureBattleState Enemy(int health = 1000, TileColor color = TileColor.NEUTRAL, Action<Creature>? change = null) =>
        Add(EnemyTeam, -1, health, color, change);

    static CreatureBattleState Add(CreatureTeam team, int sign, int health, TileColor color, Action<Creature>? change)
    {
        var wave = team.Waves[0];
        var record = new Creature
        {
            Id = sign * (wave.Count + 1), Health = 1000, StartHealth = health, Attack = 100, Color = color, ManaGainFactor = 1, OptimalTileTargetChance = 1,
        };
        change?.Invoke(record);
        var creature = new CreatureBattleState(record, null, team, wave.Count);
        wave.Add(creature);
        return creature;
    }

    public CreatureTeam TeamOf(SkillInvoker who) => who.Team == BattleTeam.HEROES ? HeroTeam : EnemyTeam;

    public CreatureTeam OpponentsOf(SkillInvoker who) => who.Team == BattleTeam.HEROES ? EnemyTeam : HeroTeam;

    public ISkill Skill(SkillInvoker owner, BaseSkillConfig config)
    {
        config.SkillId = SkillId;
        Skills.Skills.RemoveAll(skill => skill.SkillId == SkillId);
        Skills.Skills.Add(config);
        return new SkillFactory(Skills, Effects, Config, this).Create(owner, SkillId);
    }

    /// <summary>Uses a skill in a new action, aimed at the target's side if there is a target.</summary>
    public IReadOnlyList<SkillTarget> Use(SkillInvoker owner, BaseSkillConfig config, CreatureBattleState? target = null, bool ignoreTaunts = false)
    {
        Changes = new BattleActionChanges();
        var ally = target?.Team == owner.Team ? target : null;
        var aim = new SkillAim(TeamOf(owner), OpponentsOf(owner))
        {
            AllyTarget = ally,
            OpponentTarget = ally == null ? target : null,
            IgnoreTaunts = ignoreTaunts,
        };
        return Skill(owner, config).Activate(aim, Changes);
    }

    /// <summary>Configures an effect and puts it on a creature.</summary>
    public TimedEffect Affect(
        CreatureBattleState target, TimedEffectConfig config, int turns = 2, SkillInvoker? by = null, string? id = null)
    {
        config.TimedEffectId = id ?? config.Category.ToString().ToLowerInvariant();
        Effects.TimedEffects.Add(config);
        var effect = new TimedEffectsFactory(Effects, this).Create(by ?? target, config.TimedEffectId, turns)!;
        TimedEffectSystem.Apply(new Applied(target, effect), new BattleActionChanges(), 0);
        return effect;
    }

    public void Hit(CreatureBattleState attacker, CreatureBattleState target, int damage) => DamageSystem.DealDamage(
        target, damage, new HealthChangeCause(attacker.Id, HealthChangeType.SKILL_ATTACK) { ChangeId = "SKILL_ATTACK", Order = 1 }, Changes);

    sealed class MemoryLog : IBattleLog
    {
        public List<string> Errors { get; } = [];

        public void Error(string id, string message) => Errors.Add($"{id} | {message}");
    }
}

/// <summary>Gives the scripted draws, and after them always the smallest one.</summary>
sealed class ScriptedRandom : IBattleRandom
{
    readonly Queue<float> _draws = new();

    public int Count { get; private set; }

    public void Script(params float[] draws)
    {
        foreach (var draw in draws)
            _draws.Enqueue(draw);
    }

    public float NextFloat()
    {
        Count++;
        return _draws.TryDequeue(out var draw) ? draw : 0;
    }

    public int Next(int count) => (int)(NextFloat() * count);
}
