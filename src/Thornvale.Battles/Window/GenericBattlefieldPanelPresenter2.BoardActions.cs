namespace Thornvale.Battles.Window;

/// <summary>How the start, the waves, the turns and the moves of a battle look.</summary>
public sealed partial class GenericBattlefieldPanelPresenter2
{
    async Task BattleStartedAsync(BattleStarted battleStarted, CancellationToken cancel)
    {
        _hud.Turn = battleStarted.CreatureQueue.TurnIndex + 1;
        _hud.SetWave(battleStarted.CurrentWave + 1, battleStarted.TotalWavesCount);
        _battlefieldBoard.CreateBoard(false);
        _creaturePresenters.CreateWave(battleStarted.Heroes);
        _creaturePresenters.CreateWave(battleStarted.Enemies);
        var start = _battleSequenceContainer.Get(Model.StartSequenceId);
        await Play(start.StartBattle(_battlefieldBoard, _creaturePresenters, () => _creatureTurnsQueuePresenter.UpdateQueue(battleStarted.CreatureQueue)),
            cancel);
        await AnnounceBoss(cancel);
        if (battleStarted.Enemies.AllCreatures().Any(CanDisplayOverkillSplash)) await Play(_battlefieldOverlays.DisplayOverkillSplash(), cancel);
    }

    /// <summary>Whoever leads a wave is introduced by name.</summary>
    async Task AnnounceBoss(CancellationToken cancel)
    {
        if (Model.Battlefield.EnemyTeam.AllCreatures().FirstOrDefault(enemy => enemy.Creature.Size >= CreatureSize.BOSS) is not { Creature: var boss }) return;
        var name = LocalizationHelper.CreatureName(boss.CreatureConfigId);
        await Play(_splashToastPresenter.Display("battle.boss", name, AssetPaths.Avatar(boss.AppearanceId), "", .9f), cancel);
    }

    Task WaveStartedAsync(WaveStarted waveStarted, CancellationToken cancel)
    {
        _creatureTurnsQueuePresenter.UpdateQueue(waveStarted.CreatureQueue);
        return Wait(.1f, cancel);
    }

    async Task StartTurnActionAsync(StartTurnAction action, CancellationToken cancel)
    {
        ResetSwapTileHintTimer();
        _hud.Turn = action.CreatureQueue.TurnIndex;
        _battlefieldBoard.StartTurn(action.Attacker, action.MovesLimit);
        if (!Model.AutoPlay) AnnounceTurn(action, cancel).Forget(); // in autoplay names would come faster than anybody reads, and the queue shows whose turn it is
        _creaturePresenters.StartTurn(action.Attacker.Team);
        _ = _creaturePresenters.StartRound(action.Attacker);
        _creatureTurnsQueuePresenter.UpdateQueue(action.CreatureQueue);
        await Wait(.35f, cancel);
        DebugRefresh(action.Changes);
        UpdatePowerHints();
        RefreshTargets();
    }

    /// <summary>Whoever is falling has the stage; the next name waits, and comes only if its turn still lasts.</summary>
    async Task AnnounceTurn(StartTurnAction action, CancellationToken cancel)
    {
        await Game.Loop.Until(() => !_creaturePresenters.IsAnimating(), cancel);
        if (HasModel && Model.Battlefield.CurrentTurnCreature == action.Attacker)
            _ = _battlefieldOverlays.DisplayStartTurnSplash(action.Attacker, action.CreatureQueue.TurnIndex);
    }

    async Task NextMoveActionAsync(NextMoveAction action, CancellationToken cancel)
    {
        _battlefieldBoard.ClearSwapTileHint();
        foreach (var (state, changes) in action.States.Zip(action.Changes))
            await Play(_battlefieldBoard.AnimateBoardMove(state, changes, action.MovesLeft), cancel);
    }

    Task SkipActionTurn(SkipTurnAction action, CancellationToken cancel)
    {
        _creaturePresenters.UpdateSkipped(action.Attacker);
        return Wait(.5f, cancel);
    }

    async Task NewWaveActionAsync(NewWaveAction action, CancellationToken cancel)
    {
        RefreshTargets();
        _passiveEffectsPresenters.EndWave();
        await Game.Loop.Until(() => !_creaturePresenters.IsAnimating(), cancel);
        _creaturePresenters.ClearWave(BattleTeam.ENEMIES);
        _creaturePresenters.CreateWave(BattleTeam.ENEMIES);
        _ = _creaturePresenters.SpawnCreatures(BattleTeam.ENEMIES, "");
        _hud.SetWave(Model.Battlefield.EnemyTeam.CurrentWave + 1, Model.Battlefield.EnemyTeam.Waves.Count);
        _creatureTurnsQueuePresenter.UpdateQueue(action.CreatureQueue);
        await Wait(.5f, cancel);
        await AnnounceBoss(cancel);
        _passiveEffectsPresenters.Setup(Model.Battlefield.EnemyTeam.AllCreatures());
        await StatsChangeActionAsync(action.Changes, false, cancel);
    }

    async Task BoardActionAsync(BoardAction action, CancellationToken cancel)
    {
        await Play(_battlefieldBoard.AnimateBoardMove(action.Grid, action.GridChanges, action.MovesLeft), cancel);
        if (action.Active) _prepareAttackEffectSystem.SetAttackLoadEffect(action.Grid, action.GridChanges);
        else _prepareAttackEffectSystem.Dispose(true);
        if (action.GridChanges.Reason != TileGridChanges.ChangeReason.CollectTiles) return;
        if (action.ComboLevel > 1)
        {
            _battlefieldComboPanelPresenter.Show();
            _battlefieldComboPanelPresenter.SetValues(action.ComboLevel, (int)MathF.Round(action.AttackBonus * 100));
        }
        if (action.Grid.CountTilesReadyToDestroy() > 0)
        {
            var attacker = _prepareAttackEffectSystem.CurrentAttacker;
            _ = _battlefieldBoard.AnimateCollectTiles(action.Grid, action.ComboLevel, attacker == null
                ? null
                : (place, color) => _battlefieldOverlays.GatherStrength(place, color, attacker));
            await Wait(.5f, cancel);
        }
        _creaturePresenters.UpdateMana(action.Changes.ManaChanges, false);
        UpdateDragons(action.Changes.DragonManaChanges);
    }

    async Task BoardAttackActionAsync(BoardAttackBattlefieldAction action, CancellationToken cancel)
    {
        _prepareAttackEffectSystem.Dispose(true);
        if (action.Attacker.Team != action.Target.Team) _ = _creaturePresenters.LoadAttack(action.Attacker);
        _battlefieldComboPanelPresenter.Hide();
        await Play(_battlefieldOverlays.AnimateAttack(action, strike => OnBoardAttackHit(action, strike)), cancel);
        _teamDamageCounterPresenter.Refresh();
        ApplyRest(action.Changes);
        await Wait(.15f, cancel);
        await ShowOverkill(action.Changes, cancel);
    }

    void OnBoardAttackHit(BoardAttackBattlefieldAction action, AttackAccumulator strike)
    {
        foreach (var change in Fresh(action.Changes.ShieldChanges, IsOfStrike)) _creaturePresenters.UpdateShield(change);
        foreach (var change in Fresh(action.Changes.HealthChanges, IsOfStrike))
        {
            if (change.ChangeType is HealthChangeType.REFLECT or HealthChangeType.BLOCK_ATTACK)
                _creaturePresenters.AttackedAnimation(change.Creature, change.ChangeType == HealthChangeType.BLOCK_ATTACK);
            _creaturePresenters.UpdateHealth(change);
        }
        if (strike == action.Strikes[^1])
            _creaturePresenters.UpdateMana(Fresh(action.Changes.ManaChanges, change => change.ChangeType == ManaChangeType.REAP), false);
        if (strike.PowerAttack) _shakeEffect.Shake(1);
        RefreshTargets();

        bool IsOfStrike(CreatureChange change) => change.Order == strike.Index;
    }
}
