namespace Thornvale.Combat.Tests.Engine;

/// <summary>Small battles whose every creature and ability a test writes down itself. All critical hits and colours are left out.</summary>
sealed class Arena : IPlayerRoster
{
    int _heroes;
    int _enemies;

    public Arena()
    {
        Config.BattlefieldConfig.MovesCount = 1;
        Config.BattlefieldConfig.MinCellCountToMatch = 3;
        Config.BattlefieldConfig.ScoreNeutralColor = 1;
        Config.BattlefieldConfig.TileAttackFactor = 1;
        Config.BattlefieldConfig.TileAttackHeroFactor = 1;
    }

    public GameConfig Config { get; } = new();
    public BattleParameters Parameters { get; } = new() { AutoPlay = true, AutoPlayHeroesOptimalMoveChance = 1, AutoPlayEnemiesOptimalMoveChance = 1 };
    public bool ReviveAllowed { get; init; }
    public int TurnLimit { get; init; }
    public Dictionary<int, Creature> OwnedHeroes { get; } = [];

    /// <summary>A neutral hero with 1000 health, 10 attack and speed 100. Heroes are 1, 2, 3; the first is the leader.</summary>
    public Creature Hero(int speed = 100, int health = 1000, int attack = 10, string skill = "", params string[] passives) =>
        Create(++_heroes, speed, health, attack, skill, passives);

    /// <summary>Enemies are -1, -2, -3, and slower than heroes.</summary>
    public Creature Enemy(int speed = 10, int health = 1000, int attack = 10, string skill = "", params string[] passives) =>
        Create(-++_enemies, speed, health, attack, skill, passives);

    static Creature Create(int id, int speed, int health, int attack, string skill, string[] passives) => new()
    {
        Id = id,
        CreatureConfigId = $"creature_{id}",
        Color = TileColor.NEUTRAL,
        Health = health,
        StartHealth = health,
        Attack = attack,
        SpeedGainFactor = speed,
        ManaGainFactor = 1,
        SkillConfigId = skill,
        PassiveAbilities = passives,
        OptimalTileTargetChance = 1,
        OptimalTileMatchChance = 1,
        OptimalSkllTargetChance = 1,
    };

    public void Skill(BaseSkillConfig skill) => Config.SkillsConfig.Skills.Add(skill);

    public string Passive(PassiveAbilityConfig passive)
    {
        passive.PassiveAbilityId = passive.PassiveAbilityId == "" ? passive.Category : passive.PassiveAbilityId;
        Config.PassiveAbilitiesConfig.PassiveAbilities.Add(passive);
        return passive.PassiveAbilityId;
    }

    public void Mod(string id, CreatureModCategory category, float changeValue = 0, float changeFactor = 0) => Config.CreatureMods.Mods.Add(
        new CreatureModConfig { ModId = id, Category = category, ChangeValue = changeValue, ChangeFactor = changeFactor });

    public Battlefield Start(Creature?[] heroes, params Creature?[][] enemies) => (Battlefield)new BattlefieldFactory(Config, this).Create()
        .WithRandom(new BattleRandom(1))
        .Configure(BattleType.HEX_MAP, Parameters)
        .WithHeroes(heroes, 0, [])
        .WithEnemies(enemies, [])
        .BuildAndSetup([new BattleSpecialRule { Type = BattleRuleType.TURN_LIMIT, Value = TurnLimit }], ReviveAllowed);

    public Creature? GetHero(int heroId) => OwnedHeroes.GetValueOrDefault(heroId);
    public int GetItemAmount(string itemId) => itemId == "rare_potion" ? 0 : 7;
    public DragonData GetOwnedDragon(int dragonId) => default;
    public DragonData BuildDragon(string dragonConfigId, int level) => default;
}

static class BattlefieldExtensions
{
    /// <summary>The actions of one step, those published on the way included.</summary>
    public static List<IBattleFieldAction> Step(this IBattlefield battle)
    {
        var actions = new List<IBattleFieldAction>();
        battle.OnAdvanceBattle += actions.AddRange;
        battle.Process();
        battle.OnAdvanceBattle -= actions.AddRange;
        return actions;
    }

    /// <summary>Steps until an action of the kind comes up, and returns it.</summary>
    public static T StepTo<T>(this IBattlefield battle, Predicate<T>? condition = null) where T : IBattleFieldAction
    {
        for (var step = 0; step < 1000; step++)
        {
            if (battle.Step().OfType<T>().FirstOrDefault(action => condition?.Invoke(action) != false) is { } found)
                return found;
        }
        throw new InvalidOperationException($"No {typeof(T).Name} came up.");
    }

    public static CreatureBattleState Creature(this IBattlefield battle, int id) =>
        battle.HeroTeam.AllCreatures().Concat(battle.EnemyTeam.AllCreatures()).Single(creature => creature.Id == id);
}
