using Autofac;
using Thornvale.Battles.Choice;
using Thornvale.Battles.Window;
using Thornvale.Client.App;
using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Services.Localization;
using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Server.World;
using Thornvale.Stage;

namespace Thornvale;

/// <summary>The battles of the world that the local server comes with, for a team that is a match for each.</summary>
public sealed class SampleBattles : IReadyBattles, IBattleRevives, IBattleSettings
{
    readonly SampleWorld _world;
    readonly PlayerBattleSettingsService _settings;
    readonly BattleParametersFactory _parameters;

    public SampleBattles(SampleWorld world, LocalizationManager texts, PlayerBattleSettingsService settings, ClientOptions options)
    {
        _world = world;
        _settings = settings;
        _parameters = new(world.Config, this);
        if (options.Offline) texts.ChangeLanguage(texts.CurrentLanguage, world.Translations.GetValueOrDefault(texts.CurrentLanguage) ?? world.Translations["en"]);
        All = [.. world.Config.BattleActionsConfig.Configs.Where(battle => battle.BattleKey.Difficulty == Difficulty.NORMAL)
            .GroupBy(battle => battle.BattlefieldName).SelectMany(FewOf).Select(Describe)];
    }

    public IReadOnlyList<ReadyBattle> All { get; }

    /// <summary>A hero of each colour.</summary>
    string[] Team => [.. _world.Heroes.DistinctBy(hero => hero.Color).Select(hero => hero.CreatureConfigId)];

    /// <summary>A region's first battle, one on the way, and its boss; all titans.</summary>
    static IEnumerable<BattleConfig> FewOf(IEnumerable<BattleConfig> place) =>
        place.ToArray() is var battles && battles[0].BattleType == BattleType.TITAN ? battles : [battles[0], battles[battles.Length / 2], battles[^1]];

    ReadyBattle Describe(BattleConfig battle)
    {
        var strongest = battle.Waves.SelectMany(wave => wave.Enemies).MaxBy(enemy => (enemy.Size, enemy.Level))!;
        return battle.BattleType == BattleType.TITAN
            ? new("battle.choice.titans", LocalizationHelper.CreatureName(battle.BattleKey.Id), strongest.AppearanceId, battle)
            : new(LocalizationHelper.RegionName(battle.BattlefieldName), LocalizationHelper.HexMapTileName(TileOf(battle)), strongest.AppearanceId, battle);
    }

    string TileOf(BattleConfig battle) =>
        _world.Config.HexMapsConfig.HexMaps.SelectMany(map => map.Tiles).First(tile => tile.ActionId == battle.BattleKey.Id).Name;

    /// <summary>Heroes are stronger than enemies of their level, and titans far stronger than heroes of theirs. This makes a fight of both.</summary>
    static int TeamLevel(ReadyBattle battle) => Math.Max(1, battle.Level + (battle.IsTitan ? 20 : -10));

    public IBattlefield Create(ReadyBattle battle)
    {
        var input = _world.Battles.Build(battle.Config.BattleKey.Id, Team, TeamLevel(battle));
        return _world.Battlefields.Create()
            .Configure(battle.Config.BattleType, battle.IsTitan
                ? _parameters.CreateTitanBattle(battle.Config)
                : _parameters.CreateHexBattle(battle.Config, battle.Config.BattleKey.Id, autoPlay: false, tutorial: false))
            .WithPlayerTeam(input.PlayerTeam, input.BattleSpecialRules)
            .WithEnemyTeam(input.EnemyTeam, input.BattleSpecialRules)
            .BuildAndSetup(input.BattleSpecialRules, reviveAllowed: !battle.IsTitan);
    }

    public bool GetAutoplay(BattleType battleType, string? id) => _settings.GetAutoplay(battleType, id);
    public bool IsFeatureActive(string featureName) => false;

    /// <summary>Sample heroes get up for nothing.</summary>
    public bool CanAfford(Price price) => true;
    public Task<bool> Revive(string battleId, CancellationToken cancel) => Task.FromResult(true);
}

public sealed class SampleBattlesModule : IFeatureModule
{
    /// <summary>It takes half a second, in which the window opens.</summary>
    readonly Task<SampleWorld> _world = Task.Run(() => SampleWorld.Load());

    public Task Ready => _world;

    public void Install(ContainerBuilder services)
    {
        services.Register(_ => _world.GetAwaiter().GetResult()).ExternallyOwned();
        // Without a server nobody else has a configuration.
        services.Register(context => context.Resolve<ClientOptions>().Offline ? _world.GetAwaiter().GetResult().Config : new GameConfig()).SingleInstance();
        services.Single<SampleBattles>();
        services.Single<BattleChoice>();
    }
}
