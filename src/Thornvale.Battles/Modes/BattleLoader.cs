using Thornvale.Battles.Modes.Arena;
using Thornvale.Battles.Tutorial;
using Thornvale.Battles.Window;
using Thornvale.Client.Services.Battles;

namespace Thornvale.Battles.Modes;

/// <summary>Makes a battle of what the server has answered to its start, and has everything ready that it shows.</summary>
public sealed class BattleLoader(GameConfig config, PlayerRoster roster, BoosterUsedMessage boosterUsedMessage, IAssets assets, MainLoop loop,
    ActiveFeaturesService features)
{
    readonly BattlefieldFactory _factory = new(config, roster);

    public Task<BattleInProgress> Load(BattleRun run, StartBattleMessage.Response start, BattleParameters parameters, BattlefieldRules rules,
        BaseInBattleOnboarding? lesson = null) =>
        Load(run, start.BattleId, [.. start.BattleSpecialRules], parameters, rules,
            (battlefield, special) => Follow(battlefield.WithEnemies(start.Creatures, special), lesson));

    /// <summary>The battle with which the game begins: the server has chosen the heroes, too.</summary>
    public async Task<BattleInProgress> Load(BattleRun run, StartTutorialBattleMessage.Response start, BattleParameters parameters, BattlefieldRules rules,
        BaseInBattleOnboarding lesson)
    {
        var builder = _factory.Create().Configure(run.Config.BattleType, parameters).WithHeroes(start.Heroes, leaderSlot: -1, []).WithEnemies(start.Creatures, []);
        return await Prepare(run, new("", Follow(builder, lesson).BuildAndSetup([], reviveAllowed: false), rules));
    }

    BattlefieldBuilder Follow(BattlefieldBuilder battlefield, BaseInBattleOnboarding? lesson) => lesson?.Board == null ? battlefield
        : battlefield.WithTutorialStrategy(lesson.Board, features.IsFeatureActive(Features.FREEZE_TUTORIAL_SPEED_GAIN) ? new TutorialAttackOrder() : null);

    /// <summary>Another player's team waits.</summary>
    public Task<BattleInProgress> Load(BattleRun run, SimplePlayerTeam enemies, DuelStart start, BattleParameters parameters) =>
        Load(run, start.BattleId, [.. start.Rules], parameters, new(), (battlefield, special) => battlefield.WithEnemyTeam(enemies, special));

    /// <summary>The server has put both teams together. What they take along is spent already.</summary>
    public async Task<BattleInProgress> Load(BattleRun run, BattleFieldInput input, BattleParameters parameters)
    {
        var special = input.BattleSpecialRules;
        var end = Array.Find(special, rule => rule.Type == BattleRuleType.TIME_LIMIT)?.Value ?? 0;
        var battlefield = _factory.Create().WithBattleId(input.BattleId).Configure(run.Config.BattleType, parameters)
            .WithPlayerTeam(input.PlayerTeam, special).WithEnemyTeam(input.EnemyTeam, special).BuildAndSetup(special, reviveAllowed: false);
        return await Prepare(run, new(input.BattleId, battlefield, new() { TimeLimit = new(end) }));
    }

    /// <summary>The server knows nothing of the battle.</summary>
    public Task<BattleInProgress> Load(BattleRun run, string battleId, IReadOnlyList<IReadOnlyList<Creature?>> enemies,
        BattleParameters parameters, BattlefieldRules rules)
    {
        var builder = _factory.Create().Configure(run.Config.BattleType, parameters).WithHeroes(run.Team, []).WithEnemies(enemies, []);
        return Prepare(run, new(battleId, builder.BuildAndSetup([], rules.Revive.IsActive), rules));
    }

    async Task<BattleInProgress> Load(BattleRun run, string battleId, BattleSpecialRule[] specialRules, BattleParameters parameters, BattlefieldRules rules,
        Func<BattlefieldBuilder, BattleSpecialRule[], BattlefieldBuilder> addEnemies)
    {
        var builder = _factory.Create()
            .WithBoosterUsedAction((battleId, boosterId) => boosterUsedMessage.SendAsync(new() { BattleId = battleId!, Booster = boosterId }).Forget())
            .WithBattleId(battleId)
            .Configure(run.Config.BattleType, parameters)
            .WithHeroes(run.Team, specialRules);
        var battlefield = addEnemies(builder, specialRules).BuildAndSetup(specialRules, rules.Revive.IsActive);
        return await Prepare(run, new(battleId, battlefield, rules));
    }

    async Task<BattleInProgress> Prepare(BattleRun run, BattleInProgress battle)
    {
        await loop.Background(() => Prepare(run.Config, battle.Battlefield));
        return battle;
    }

    /// <summary>Pictures and figures are read now, and not when somebody appears.</summary>
    void Prepare(BattleConfig battle, IBattlefield battlefield)
    {
        Read<Sprite>(AssetPaths.BackgroundImage(battle.BattlefieldName));
        foreach (var hero in battlefield.HeroTeam.AllCreatures())
        {
            Read<Sprite>(AssetPaths.Card(hero.Creature.AppearanceId));
            Read<FigureData>(hero.Creature.AppearanceId);
        }
        foreach (var enemy in battlefield.EnemyTeam.Waves.SelectMany(wave => wave).OfType<CreatureBattleState>()) Read<FigureData>(enemy.Creature.AppearanceId);
    }

    void Read<T>(string name)
    {
        if (assets.Has(typeof(T), name)) assets.Get(typeof(T), name);
    }
}
