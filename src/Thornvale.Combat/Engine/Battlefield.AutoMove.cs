namespace Thornvale.Combat.Engine;

/// <summary>How creatures play by themselves: one skill or one swap in each step.</summary>
public sealed partial class Battlefield
{
    /// <summary>Skills that give each other mana could go on for ever; after so many a creature has to move.</summary>
    const int MostSkillsInTurn = 50;

    /// <summary>A board on which nothing is worth a swap stays so; after so many tries the turn goes on without one.</summary>
    const int MostReshuffles = 20;

    const int ShuffledPairs = 15;
    const int TriesForPair = 10;

    void AutoMove(TurnContext turn, List<IBattleFieldAction> actions)
    {
        if (turn.MoveCount == 0)
            TargetManager.ClearAutoTargets();
        if (turn.SkillCount < MostSkillsInTurn && FindReadyInvoker(turn) is { } invoker)
        {
            turn.SkillCount++;
            ProcessActiveSkill(invoker, null, null, (invoker as CreatureBattleState)?.OptimalSkllTargetChance ?? 1);
            return;
        }
        var attacker = turn.Creature;
        var isFirstMove = turn.MoveCount == 0;
        var optimalMoveChance = OptimalMoveChance(attacker);
        var target = isFirstMove ? TargetManager.FindAutoTarget(attacker, optimalMoveChance) : TargetManager.GetSelectedTarget(attacker);
        actions.Add(new TargetAction { Target = target });
        if (AutoSwapRules.EvaluateSwap(
            attacker, target, out var first, out var second, !isFirstMove, optimalMoveChance * attacker.OptimalTileMatchChance))
        {
            SwapTiles(first, second);
        }
        else if (turn.ReshuffleCount++ < MostReshuffles)
        {
            ReshuffleBoard(turn, actions);
        }
        else
        {
            turn.MoveCount = turn.MovesLimit;
        }
    }

    /// <summary>Anybody on the side may use a skill, not only the creature whose turn it is. The dragon comes last.</summary>
    static SkillInvoker? FindReadyInvoker(TurnContext turn)
    {
        foreach (var creature in turn.Allies.AllCreatures())
        {
            if (creature.SkillReady && SkillTargetingHandler.HasValidTargets(creature, turn.Allies, turn.Opponents))
                return creature;
        }
        return turn.Allies.Dragon is { SkillReady: true } dragon && SkillTargetingHandler.HasValidTargets(dragon, turn.Allies, turn.Opponents) ? dragon : null;
    }

    /// <summary>Mixes the board until it allows a match, if luck does not leave it for too long.</summary>
    void ReshuffleBoard(TurnContext turn, List<IBattleFieldAction> actions)
    {
        var original = GameBoard.TileGrid;
        TileGridChanges changes;
        var tries = 0;
        do
        {
            // The screen may still show the grid as it was.
            GameBoard.TileGrid = original.Clone();
            changes = Shuffle();
        }
        while (!AutoSwapRules.HasMatchingSwap() && ++tries < MostReshuffles);
        actions.Add(new BoardAction { Active = turn.CanAct, Grid = GameBoard.TileGrid, GridChanges = changes, MovesLeft = turn.MovesLeft });
        actions.Add(new ReshuffleAction());
    }

    /// <summary>Exchanges pairs of tiles that make no match in their new places.</summary>
    TileGridChanges Shuffle()
    {
        var grid = GameBoard.TileGrid;
        var changes = new TileGridChanges(grid.Width, grid.Height, TileGridChanges.ChangeReason.Reshuffle);
        var cells = new List<BoardCell>(grid.Width * grid.Height);
        for (var x = 0; x < grid.Width; x++)
        {
            for (var y = 0; y < grid.Height; y++)
                cells.Add(new BoardCell(x, y));
        }
        for (var pair = 0; pair < ShuffledPairs; pair++)
        {
            var first = cells[Random.Next(cells.Count)];
            cells.Remove(first);
            for (var attempt = 0; attempt < TriesForPair; attempt++)
            {
                var second = cells[Random.Next(cells.Count)];
                if (!GameBoard.PreviewShuffle(first, second))
                    continue;
                cells.Remove(second);
                grid.SwapTiles(first, second);
                changes.SetSwap(first, second);
                break;
            }
        }
        return changes;
    }
}
