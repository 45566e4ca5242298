using Autofac;
using Thornvale.Battles.Board;
using Thornvale.Battles.Window;
using Thornvale.Combat.Engine;
using Thornvale.Server.World;

namespace Thornvale.Battles.Tests.Window;

/// <summary>What the tests of battles do with the running game.</summary>
static class BattleSteps
{
    static readonly Lazy<SampleWorld> World = new(() => SampleWorld.Load());

    extension(RunningGame game)
    {
        public GenericBattlefieldPanel Battle =>
            game.Panels.ActivePanel as GenericBattlefieldPanel ?? throw new InvalidOperationException($"{game.Panels.ActivePanel} is on the screen");

        /// <summary>The battle's own services.</summary>
        public T Get<T>() where T : class => game.Game.Scene("BattlefieldScene")!.Scope!.Container.Resolve<T>();

        public void OpenLobby()
        {
            game.Do(() => game.App.Get<ApplicationNavigation>().OpenLobby());
            game.Until(() => game.App.Get<NavigationManager>() is { InTransition: false, CurrentElementName: ApplicationFeatures.LOBBY });
        }

        /// <summary>A battle of the sample world, with a hero of each colour who is a match for it.</summary>
        public IBattlefield CreateBattlefield(string battleId, bool autoPlay = false)
        {
            var world = World.Value;
            var config = game.BattleConfig(battleId);
            var level = config.Waves.SelectMany(wave => wave.Enemies).Max(enemy => enemy.Level);
            var input = world.Battles.Build(battleId, [.. world.Heroes.DistinctBy(hero => hero.Color).Select(hero => hero.CreatureConfigId)], Math.Max(1, level - 10));
            return world.Battlefields.Create()
                .Configure(config.BattleType, game.App.Get<BattleParametersFactory>().CreateHexBattle(config, "", autoPlay, tutorial: false))
                .WithPlayerTeam(input.PlayerTeam, []).WithEnemyTeam(input.EnemyTeam, []).BuildAndSetup([], reviveAllowed: false);
        }

        BattleConfig BattleConfig(string battleId) => World.Value.Config.BattleActionsConfig.Configs.Find(battle => battle.BattleKey.Id == battleId)!;

        /// <summary>That battle for a mode of the test's own.</summary>
        public GenericBattlefieldPanel Start(TestMediator mode, string battleId = "battle01.1")
        {
            var panel = game.App.Get<Func<BattlefieldPanelParameters, GenericBattlefieldPanel>>()(new()
            {
                Battlefield = game.CreateBattlefield(battleId), BattleConfig = game.BattleConfig(battleId), BattlefieldMediator = mode, Rules = mode.Rules,
            });
            game.Do(() => game.App.Get<RootSceneHelper>().SetupFullScreen(panel).Forget());
            game.Until(() => panel.GameInput.Active);
            return panel;
        }

        /// <summary>Drags a tile by hand, as a player does.</summary>
        public void Drag(BoardCell from, BoardCell to)
        {
            var board = game.Get<GameBoardPresenter3>();
            game.Drag(board.PositionOf(from), board.PositionOf(to));
        }
    }
}
