using System.Numerics;

namespace Thornvale.Battles.Board;

/// <summary>The board with its counter of moves and its sounds, as the battle screen uses it.</summary>
public sealed class BattlefieldBoard(GameBoardPresenter3 gameBoardPresenter, MovesCountPresenter movesCountPresenter, ShakeEffect shake, SoundsManager soundsManager)
{
    /// <summary>So many gems burst with the least force, and so many with the most.</summary>
    const int SmallestMatch = 3, GreatMatch = 12;
    const float TimeToBurst = .2f;
    /// <summary>There are sounds up to this match of a turn.</summary>
    const int HighestMatch = 8;

    /// <summary>Where effects on the board are placed, from its lower left corner.</summary>
    public RectTransform EffectsRoot => gameBoardPresenter.CellParent;

    public void Setup(IBattlefield battlefield, InputHandler gameInput)
    {
        movesCountPresenter.IsHeroTurn = false;
        movesCountPresenter.MovesLeft = 0;
        gameBoardPresenter.Bind(battlefield.GameBoard, (ITurnRule2)battlefield, gameInput);
    }

    public void Cleanup() => gameBoardPresenter.Dispose();
    public void CreateBoard(bool inactiveAutoActions) => gameBoardPresenter.CreateBoard(inactiveAutoActions);

    public void StartTurn(CreatureBattleState attacker, int movesLimit)
    {
        movesCountPresenter.IsHeroTurn = attacker.Team == BattleTeam.HEROES;
        movesCountPresenter.MovesLeft = movesLimit;
        gameBoardPresenter.BeginTurn(attacker.Team == BattleTeam.ENEMIES);
    }

    public Sequence AnimateInvalidSwapAsync(BoardCell first, BoardCell second) => gameBoardPresenter.InvalidSwap(first, second);

    public Sequence AnimateBoardMove(TileGrid state, TileGridChanges changes, int movesLeft)
    {
        var sequence = new Sequence().Append(gameBoardPresenter.AnimateMoveAndSpawn(state, changes));
        if (changes.Reason == TileGridChanges.ChangeReason.SwapTiles) sequence.Append(() => ShowMoves(movesLeft));
        return sequence.Append(() => gameBoardPresenter.AnimateHighlight(state)).Append(gameBoardPresenter.ClearSelection);
    }

    void ShowMoves(int movesLeft)
    {
        movesCountPresenter.MovesLeft = movesLeft;
        if (movesLeft is >= 0 and < 3) soundsManager.PlayGameplaySound(GameplaySound.Move03 - movesLeft);
    }

    /// <param name="combo">Its level with this match, as the player reads it.</param>
    /// <param name="onBurst">Told the place in the world and the colour of each gem that bursts.</param>
    public Sequence AnimateCollectTiles(TileGrid state, int combo, Action<Vector2, TileColor>? onBurst)
    {
        var force = Math.Clamp((state.CountTilesReadyToDestroy() - SmallestMatch) / (float)(GreatMatch - SmallestMatch), 0, 1);
        return new Sequence()
            .Append(() => PlayBurst(force, combo))
            .Insert(TimeToBurst, () => { if (force > 0) shake.Shake(force * .6f); })
            .Insert(0, gameBoardPresenter.AnimateCollect(state, force, onBurst));
    }

    /// <summary>The higher the combo, the higher it sounds. An octave below joins when more gems burst than a match needs.</summary>
    void PlayBurst(float force, int combo)
    {
        soundsManager.PlayGameplaySound(GameplaySound.Collect);
        soundsManager.PlaySound($"Match{Math.Clamp(combo, 1, HighestMatch)}");
        if (force > 0) soundsManager.PlaySound(nameof(GameplaySound.Collect), pitch: .5f);
    }

    public void ShowSwapTileHint(BoardCell first, BoardCell second) => gameBoardPresenter.ShowSwapHint(first, second);
    public void ClearSwapTileHint() => gameBoardPresenter.ClearSwapHint();
    public void ShowTilePowerHint(CreatureBattleState attacker, CreatureBattleState target) => gameBoardPresenter.ShowTileHints(attacker, target);
    public void ClearTilePowerHint() => gameBoardPresenter.ShowTileHints(null, null);
    public void SetVisible(bool visible) => gameBoardPresenter.SetVisible(visible);

    public Sequence SpawnBoard(float value, float fadeDuration, Vector2 tileDelay, float tileScaleUp, float tileScaleDown) => new Sequence()
        .Append(gameBoardPresenter.Fade(value, fadeDuration))
        .Join(gameBoardPresenter.SpawnAllTiles(tileDelay, tileScaleUp, tileScaleDown));
}
