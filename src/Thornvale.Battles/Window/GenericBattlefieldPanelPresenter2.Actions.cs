namespace Thornvale.Battles.Window;

/// <summary>
/// The heartbeat of the screen: it plays what the engine did, one action after the other, and asks the engine for the next step when all is shown.
/// </summary>
public sealed partial class GenericBattlefieldPanelPresenter2 : IUpdate
{
    /// <summary>Most steps show nothing, so several fit into a frame.</summary>
    const int MostStepsInFrame = 8;

    /// <summary>No action takes so many seconds of game time, unless something that it waits for never ends.</summary>
    const float WatchdogSeconds = 20;

    /// <summary>Opens the input during a hero's turn.</summary>
    const string _playerTurnInputActivator = "PlayerTurnInputActivator";

    bool _isDuringAnimation;

    public void Update(float dt)
    {
        if (!IsActive || !HasModel) return;
        if (Model is { Paused: false, GameInput.Active: true }) _swapTileHintTimer?.Update(dt);
        for (var step = 0; step < MostStepsInFrame && HasModel && !_isDuringAnimation && !Model.Paused; step++)
        {
            if (Model.Actions.TryDequeue(out var action)) AnimateBattleAsync(action, CancelOnUnbind()).Forget();
            else Model.ContinueBattle();
            if (!HasModel || Model.GameInput.Active) break; // the engine waits for the player
        }
    }

    async Task AnimateBattleAsync(IBattleFieldAction action, CancellationToken cancel)
    {
        _isDuringAnimation = true;
        try
        {
            await Model.PreBattleActionHandler(action, cancel);
            cancel.ThrowIfCancellationRequested();
            await Animate(action, cancel);
            cancel.ThrowIfCancellationRequested();
            _creaturePresenters.UpdateIcons();
            await Model.PostBattleActionHandler(action, cancel);
        }
        catch (OperationCanceledException) when (cancel.IsCancellationRequested)
        {
            // The screen has gone, and with it everything that was to be shown.
        }
        catch (Exception e)
        {
            _log.Error($"{action.GetType().Name} could not be shown", e);
            Recover(action);
        }
        finally
        {
            if (!cancel.IsCancellationRequested)
            {
                Model.ActionEnded(action);
                _isDuringAnimation = false;
            }
        }
    }

    async Task Animate(IBattleFieldAction action, CancellationToken cancel)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        var shown = Dispatch(action, limit.Token);
        if (shown.IsCompleted || WaitsForPlayer(action)) await shown;
        else await Watch(action, shown, limit);
    }

    static bool WaitsForPlayer(IBattleFieldAction action) => action is AskForReviveAction;

    /// <summary>An animation that never ends must not hold up the battle.</summary>
    async Task Watch(IBattleFieldAction action, Task shown, CancellationTokenSource limit)
    {
        using var watch = CancellationTokenSource.CreateLinkedTokenSource(limit.Token);
        var barks = Game.Loop.Delay(WatchdogSeconds, watch.Token);
        if (await Task.WhenAny(shown, barks) == shown || limit.IsCancellationRequested)
        {
            watch.Cancel();
            await shown;
            return;
        }
        limit.Cancel();
        throw new TimeoutException($"{action.GetType().Name} has not ended after {WatchdogSeconds} s");
    }

    async Task Dispatch(IBattleFieldAction action, CancellationToken cancel)
    {
        switch (action)
        {
            case BattleStarted battleStarted: await BattleStartedAsync(battleStarted, cancel); break;
            case WaveStarted waveStarted: await WaveStartedAsync(waveStarted, cancel); break;
            case StartTurnAction startTurn: await StartTurn(startTurn, cancel); break;
            case InvalidMoveAction invalid: await Play(_battlefieldBoard.AnimateInvalidSwapAsync(invalid.First, invalid.Second), cancel); break;
            case NextMoveAction nextMove: await NextMove(nextMove, cancel); break;
            case LastMoveAction: CloseInput(); break;
            case EndTurnAction endTurn: EndTurn(endTurn); break;
            case SkipTurnAction skipTurn: await SkipActionTurn(skipTurn, cancel); break;
            case NewWaveAction newWave: await NewWaveActionAsync(newWave, cancel); break;
            case BoardAction board: await BoardActionAsync(board, cancel); break;
            case ReshuffleAction: Reshuffled(); break;
            case BoardAttackBattlefieldAction attack: await BoardAttackActionAsync(attack, cancel); break;
            case SkillAction skill: await SkillActionAsync(skill, cancel); break;
            case TargetAction: RefreshTargets(); break;
            case CreatureStatsChangeAction stats: await StatsChangeActionAsync(stats.Changes, stats.Reaction, cancel); break;
            case RestoreHealthAction health: await RestoreHealthAsync(health, cancel); break;
            case RestoreManaAction mana: await RestoreManaAsync(mana, cancel); break;
            case PassiveEffectAction passive: await _passiveEffectsPresenters.Show(passive, cancel); break;
            case LifeChangedAction life: await LifeChangedActionAsync(life, cancel); break;
            case AskForReviveAction: await Model.AskForReviveAsync(cancel); break;
            case ReviveAction: Revived(); break;
            case EndGameAction endGame: await EndGameActionAsync(endGame, cancel); break;
            case DebugRefreshAction refresh: DebugRefresh(refresh.Changes); break;
        }
    }

    async Task StartTurn(StartTurnAction action, CancellationToken cancel)
    {
        await StartTurnActionAsync(action, cancel);
        _prepareAttackEffectSystem.SetAttacker(action.Attacker);
        if (action.Attacker.Team == BattleTeam.HEROES) Model.GameInput.Enable(_playerTurnInputActivator);
    }

    Task NextMove(NextMoveAction action, CancellationToken cancel)
    {
        _prepareAttackEffectSystem.SetAttackLoadEffect(action.States[0]);
        return NextMoveActionAsync(action, cancel);
    }

    /// <summary>The player has had the last move of a turn, or the battle ends.</summary>
    void CloseInput()
    {
        Model.GameInput.Disable(_playerTurnInputActivator);
        Model.CancelPlayerAction();
        _battlefieldBoard.ClearSwapTileHint();
    }

    void EndTurn(EndTurnAction action)
    {
        _creatureTurnsQueuePresenter.UpdateQueue(action.CreatureQueue);
        _creaturePresenters.EndRound(action.Attacker);
        if (_healsUnderWay == 0) _creaturePresenters.EndTurn(action.Attacker.Team); // bars that are levelled now would count them twice
        _battlefieldComboPanelPresenter.Hide();
        RefreshTargets();
        _battlefieldBoard.ClearSwapTileHint();
        _battlefieldBoard.ClearTilePowerHint();
    }

    void Reshuffled()
    {
        _battlefieldBoard.ClearSwapTileHint();
        ResetSwapTileHintTimer();
    }

    void Revived()
    {
        var endsAutoplay = Model.AutoPlay && Model.ToggleAutoPlay(false);
        _creaturePresenters.ClearWave(BattleTeam.HEROES);
        _creaturePresenters.CreateWave(BattleTeam.HEROES);
        _creaturePresenters.SpawnCreatures(BattleTeam.HEROES, "");
        _toastManager.Show(new Toast
        {
            Type = ToastType.GLOW,
            Description = endsAutoplay ? "battlefield.pre_defeat_window.toast.resurrected_auto" : "battlefield.pre_defeat_window.toast.resurrected",
        });
    }

    /// <summary>What a failed animation left out: its numbers, and the end of the battle.</summary>
    void Recover(IBattleFieldAction action)
    {
        if (!HasModel) return;
        if (ChangesOf(action) is { } changes)
        {
            UpdateDragons(changes.DragonManaChanges);
            ApplyRest(changes);
        }
        if (action is EndGameAction end) Model.FinishBattle(end.BattleResult);
        if (action is AskForReviveAction) Model.Battlefield.ResumeAfterDefeat(false);
    }

    static BattleActionChanges? ChangesOf(IBattleFieldAction action) => action switch
    {
        StartTurnAction start => start.Changes,
        NewWaveAction wave => wave.Changes,
        BoardAction board => board.Changes,
        BoardAttackBattlefieldAction attack => attack.Changes,
        SkillAction skill => skill.Changes,
        CreatureStatsChangeAction stats => stats.Changes,
        RestoreHealthAction health => health.Changes,
        RestoreManaAction mana => mana.Changes,
        LifeChangedAction life => life.Changes,
        DebugRefreshAction refresh => refresh.Changes,
        _ => null,
    };

    /// <summary>Shows each change that no hit has shown yet.</summary>
    void ApplyRest(BattleActionChanges changes)
    {
        foreach (var change in Fresh(changes.ShieldChanges)) _creaturePresenters.UpdateShield(change);
        _creaturePresenters.UpdateHealth(Fresh(changes.HealthChanges));
        _creaturePresenters.UpdateMana(Fresh(changes.ManaChanges), false);
        _creaturePresenters.UpdateTimedEffect(Fresh(changes.TimedEffectChanges));
        UpdateStatusChange(changes);
    }

    void UpdateStatusChange(BattleActionChanges changes)
    {
        foreach (var change in Fresh(changes.StatusChanges))
        {
            change.Consumed = true;
            _creaturePresenters.UpdateStatus(change);
            if (change.Died && change.Creature == _prepareAttackEffectSystem.CurrentAttacker) _prepareAttackEffectSystem.Dispose(true);
        }
    }

    void DebugRefresh(BattleActionChanges changes)
    {
        ApplyRest(changes);
        UpdateDragons(changes.DragonManaChanges);
        foreach (var change in changes.BoosterStatsChanges) _boostersPanel.UpdateBoosters(change);
    }

    void UpdateDragons(IEnumerable<DragonManaChange> changes)
    {
        foreach (var change in changes) (change.Dragon.PlayerDragon ? _heroesDragonPresenter : _enemiesDragonPresenter).UpdateMana(change);
    }

    /// <summary>A list of its own: showing a change marks it.</summary>
    static T[] Fresh<T>(IEnumerable<T> changes, Func<T, bool>? condition = null) where T : CreatureChange =>
        [.. changes.Where(change => !change.Consumed && condition?.Invoke(change) != false)];

    static async Task Play(Tween? tween, CancellationToken cancel)
    {
        if (tween != null) await tween.Wait(cancel);
        cancel.ThrowIfCancellationRequested();
    }

    Task Wait(float seconds, CancellationToken cancel) => Game.Loop.Delay(seconds, cancel);
}
