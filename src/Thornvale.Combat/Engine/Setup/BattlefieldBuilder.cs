namespace Thornvale.Combat.Engine;

/// <summary>
/// Builds one battle. It needs the kind of battle and one step for each side; a later step for the same side replaces the earlier one. The special rules that
/// a side gets here change its creatures; those of the battle itself come at the end.
/// </summary>
public sealed class BattlefieldBuilder(BattlefieldFactory factory, GameConfig gameConfig, IPlayerRoster roster)
{
    Action<string?, string>? _onBoosterUsed;
    string? _battleId;
    BattleType _battleType;
    BattleParameters _parameters = new();
    CreatureTeamOrder _heroTeam = new();
    CreatureTeamOrder _enemyTeam = new();
    ICustomBoardStrategy? _boardStrategy;
    ICreatureSpeedGainResolver? _speedGainResolver;
    IBattleRandom _random = new BattleRandom();

    /// <summary>The callback gets the ids of the battle and of the booster.</summary>
    public BattlefieldBuilder WithBoosterUsedAction(Action<string?, string> callback)
    {
        _onBoosterUsed = callback;
        return this;
    }

    public BattlefieldBuilder WithBattleId(string battleId)
    {
        _battleId = battleId;
        return this;
    }

    /// <summary>One seed makes one battle.</summary>
    public BattlefieldBuilder WithRandom(IBattleRandom random)
    {
        _random = random;
        return this;
    }

    public BattlefieldBuilder Configure(BattleType battleType, BattleParameters battleParameters)
    {
        _battleType = battleType;
        _parameters = battleParameters;
        return this;
    }

    /// <summary>A lesson may deal the tiles, and say who is how fast.</summary>
    public BattlefieldBuilder WithTutorialStrategy(ICustomBoardStrategy? boardStrategy, ICreatureSpeedGainResolver? speedGainResolver)
    {
        _boardStrategy = boardStrategy;
        _speedGainResolver = speedGainResolver;
        return this;
    }

    public BattlefieldBuilder WithPlayerTeam(BattlefieldTeamData team, BattleSpecialRule[] specialRules)
    {
        _heroTeam = GetOrder(team, specialRules);
        return this;
    }

    /// <summary>The player's saved team: what is still there of its heroes, its dragon and its boosters.</summary>
    public BattlefieldBuilder WithHeroes(Team team, BattleSpecialRule[] specialRules)
    {
        _heroTeam = new CreatureTeamOrder
        {
            Waves = [Array.ConvertAll(team.Heroes, roster.GetHero)],
            LeaderId = team.GetLeaderHero(),
            Dragon = roster.GetOwnedDragon(team.DragonId),
            Boosters =
            [
                .. team.Boosters
                    .SelectMany(id => GetBoosterOrder(id, roster.GetItemAmount(id)))
                    .Select(booster => (booster.Config, Amount: Math.Min(booster.Amount, booster.Config.MaxAmount)))
                    .Where(booster => booster.Amount > 0),
            ],
            SpecialRules = specialRules,
        };
        return this;
    }

    /// <summary>The heroes fight as one wave. The leader's slot may be empty or negative.</summary>
    public BattlefieldBuilder WithHeroes(IReadOnlyList<Creature?> heroes, int leaderSlot, BattleSpecialRule[] specialRules)
    {
        _heroTeam = new CreatureTeamOrder
        {
            Waves = [heroes],
            LeaderId = leaderSlot >= 0 && leaderSlot < heroes.Count ? heroes[leaderSlot]?.Id : null,
            SpecialRules = specialRules,
        };
        return this;
    }

    public BattlefieldBuilder WithEnemyTeam(BattlefieldTeamData team, BattleSpecialRule[] specialRules)
    {
        _enemyTeam = GetOrder(team, specialRules);
        return this;
    }

    public BattlefieldBuilder WithEnemyTeam(SimplePlayerTeam team, BattleSpecialRule[] specialRules)
    {
        _enemyTeam = new CreatureTeamOrder
        {
            Waves = [team.Heroes.ConvertAll(hero => hero?.ToCreature(gameConfig.CreaturesConfig))],
            LeaderId = team.GetLeaderId(),
            Dragon = GetDragon(team.Dragon),
            SpecialRules = specialRules,
        };
        return this;
    }

    public BattlefieldBuilder WithEnemies(IReadOnlyList<IReadOnlyList<Creature?>> waves, BattleSpecialRule[] specialRules)
    {
        _enemyTeam = new CreatureTeamOrder { Waves = waves, SpecialRules = specialRules };
        return this;
    }

    CreatureTeamOrder GetOrder(BattlefieldTeamData team, BattleSpecialRule[] specialRules) => new()
    {
        Waves = Array.ConvertAll(team.Waves, wave => wave.Heroes),
        LeaderId = team.GetFirstLeaderId(),
        Dragon = GetDragon(team.Dragon),
        Boosters = [.. team.Boosters.SelectMany(booster => GetBoosterOrder(booster.Name, booster.Amount))],
        SpecialRules = specialRules,
    };

    DragonData GetDragon(SimpleDragon? dragon) => dragon == null ? default : roster.BuildDragon(dragon.DragonConfigId, dragon.Level);

    /// <summary>Nothing for a booster that is not configured.</summary>
    IEnumerable<(BoosterConfig Config, int Amount)> GetBoosterOrder(string boosterId, int amount) =>
        gameConfig.BoostersConfig.GetBoosterConfig(boosterId) is { } config ? [(config, amount)] : [];

    /// <summary>The battle waits for its first step.</summary>
    public IBattlefield BuildAndSetup(BattleSpecialRule[] specialRules, bool reviveAllowed)
    {
        var config = gameConfig.BattlefieldConfig;
        var battlefield = new Battlefield(config, _battleType, _random, new BattleLog(), _parameters, _onBoosterUsed, _battleId);
        var teams = new CreatureTeamFactory(
            gameConfig.CreaturesConfig, factory.DebugCreateSkillFactory(battlefield), factory.DebugCreatePassiveFactory(battlefield));
        var (heroes, enemies) = teams.CreateTeams(_battleType, _heroTeam, _enemyTeam, _speedGainResolver ?? new StandardCreatureSpeedGainResolver());
        var turnLimit = new TurnLimitRule(Array.FindLast(specialRules, rule => rule.Type == BattleRuleType.TURN_LIMIT)?.Value ?? 0);
        battlefield.Setup(new BattlefieldContext(heroes, enemies, reviveAllowed, turnLimit, config), _boardStrategy);
        return battlefield;
    }
}
