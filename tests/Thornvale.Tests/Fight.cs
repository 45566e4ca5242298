using Autofac;
using Thornvale.Battles.Board;
using Thornvale.Battles.Tutorial;
using Thornvale.Battles.Window;

namespace Thornvale.Tests;

/// <summary>A battle as a newcomer fights it: he swaps what he is shown, and once nobody tells him what to do he wins at a stroke.</summary>
static class Fight
{
    extension(RunningGame game)
    {
        /// <summary>Nothing outside a battle.</summary>
        public GenericBattlefieldPanel? Battle => game.Panels.ActivePanel as GenericBattlefieldPanel;

        /// <returns>Whether there was anything to swap.</returns>
        public bool SwapWhatIsShown()
        {
            if (game.Battle is not { GameInput.Active: true } battle || battle.Highlights.Items.FirstOrDefault(TutorialSwap.All.ContainsKey) is not { } key) return false;
            var (board, swap) = (game.Game.Scene("BattlefieldScene")!.Scope!.Container.Resolve<GameBoardPresenter3>(), TutorialSwap.All[key]);
            game.Drag(board.PositionOf(swap.From), board.PositionOf(swap.To));
            return true;
        }

        public void WinAtAStroke()
        {
            if (game.Battle is not { GameInput.Active: true, Battlefield: var battle }) return;
            foreach (var enemy in battle.EnemyTeam.AllCreatures()) enemy.SetHealth(0);
            battle.DebugReapCreatures(new());
        }
    }
}
