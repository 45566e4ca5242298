using Autofac;
using Thornvale.Battles.Board;
using Thornvale.Battles.Choice;
using Thornvale.Battles.Window;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Combat.Engine;

namespace Thornvale.Battles.Tests.Window;

/// <summary>What the tests of battles do with the running game.</summary>
static class BattleSteps
{
    extension(RunningGame game)
    {
        public BattleChoice Choice => game.App.Get<BattleChoice>();
        public GenericBattlefieldPanel Battle =>
            game.Panels.ActivePanel as GenericBattlefieldPanel ?? throw new InvalidOperationException($"{game.Panels.ActivePanel} is on the screen");

        /// <summary>The battle's own services.</summary>
        public T Get<T>() where T : class => game.Game.Scene("BattlefieldScene")!.Scope!.Container.Resolve<T>();

        public void OpenChoice()
        {
            game.Do(() => game.App.Get<ApplicationNavigation>().GoToFeature(BattleChoice.FEATURE).Forget());
            game.Until(() => game.Panels.ActivePanel == game.Choice && !game.App.Get<NavigationManager>().InTransition);
        }

        public void Start(int battle)
        {
            game.Do(() => game.Choice.Start(game.Choice.Battles[battle]));
            game.Until(() => game.Panels.ActivePanel is GenericBattlefieldPanel { Battlefield.IsRunning: true });
        }

        /// <summary>A battle for a mode of the test's own.</summary>
        public GenericBattlefieldPanel Start(int battle, TestMediator mode)
        {
            var ready = game.Choice.Battles[battle];
            var panel = game.App.Get<Func<BattlefieldPanelParameters, GenericBattlefieldPanel>>()(new()
            {
                Battlefield = game.App.Get<IReadyBattles>().Create(ready), BattleConfig = ready.Config, BattlefieldMediator = mode, Rules = mode.Rules,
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
