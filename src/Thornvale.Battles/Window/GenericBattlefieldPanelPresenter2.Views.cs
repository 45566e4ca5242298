using Thornvale.Battles.Units;

namespace Thornvale.Battles.Window;

/// <summary>The player's gestures, the hints, the targets and the switches.</summary>
public sealed partial class GenericBattlefieldPanelPresenter2
{
    void CreatureInputEventHandler(CreatureBattleState creature, CreatureInputEventType eventType)
    {
        if (eventType == CreatureInputEventType.SELECT) Model.SelectCreature(creature);
        if (eventType == CreatureInputEventType.DETAILS) Model.DisplayCreatureDetails(creature);
        if (eventType == CreatureInputEventType.OVERKILL_INFO) Model.DisplayOverkillModeInfoAction();
    }

    void DragonInputEventHandler(TeamCommander? dragon, DragonInputEventType eventType)
    {
        if (dragon == null) return;
        if (eventType == DragonInputEventType.DETAILS) Model.DisplayDragonDetails(dragon);
        else Model.SelectDragon(dragon);
    }

    /// <summary>A refused change is not remembered.</summary>
    void AutoPlay(bool autoplay)
    {
        if (!Model.ToggleAutoPlay(autoplay)) return;
        if (!Model.PanelSettings.ForgetsAutoplay) _playerBattleSettingsService.SetAutoplaySettings(autoplay, Model.BattleType, Model.HexMapId);
        _analytics.Send(_analytics.SettingsEvents.SettingUseEvent("autoplay", autoplay));
        UpdatePowerHints();
    }

    void SpeedUp(bool speedUp)
    {
        Model.ToggleSpeedAction(speedUp);
        _playerBattleSettingsService.SetSpeedUpSetting(speedUp, Model.BattleType, Model.HexMapId);
        _analytics.Send(_analytics.GameEvents.SpeedUpLevel(GameEvents.GetSpeedUp(speedUp)));
        _analytics.Send(_analytics.SettingsEvents.SettingUseEvent("speedUp", speedUp));
    }

    void RefreshToggles()
    {
        _floatingTexts.DropLate = Model.AutoPlay;
        _hud.AutoPlay.Setup(Model.AutoPlay);
        _hud.SpeedUp.Setup(Model.SpeedUp);
        RefreshAutoTarget();
    }

    void SetUiVisibility(BattlefieldPanelSettings settings)
    {
        _hud.Apply(settings, Model.Rules.TimeLimit.IsActive);
        _boostersPanel.Object.SetActive(settings.BoosterPanelVisibility != BoosterPanelVisibility.HIDE_ALL);
        _creatureTurnsQueuePresenter.Object.SetActive(!settings.HideAttackQueue);
        _heroesDragonPresenter.Object.SetActive(!settings.HidePlayerDragon);
        _enemiesDragonPresenter.Object.SetActive(Model.Battlefield.EnemyTeam.Dragon != null);
    }

    void ServerClockOnTick(long timestamp)
    {
        if (Model.Rules.ShowRaidBossBreakWidget && Model.Battlefield.IsRunning && _raidBossBreakWidget.CanShow) _raidBossBreakWidget.Show();
        if (!Model.Rules.TimeLimit.IsActive) return;
        _hud.ShowTimeLeft(Model.Rules.TimeLimit.EndBattleTimestamp - timestamp);
        Model.CheckTimeLimit(timestamp);
    }

    void SkillModeChanged()
    {
        var selector = Model.PlayerSkillSelector;
        _creaturePresenters.SelectionModeChange(selector.SelectableTargets);
        _boostersPanel.Highlight(selector.Invoker as Booster);
        _skillTargetWindowPresenter.Refresh(selector);
    }

    void RefreshTargets()
    {
        var manualTarget = Model.Battlefield.TargetManager.ManualTarget;
        _targetComponent.RefreshManualTarget(manualTarget);
        _creatureTurnsQueuePresenter.TargetSelected(manualTarget);
        RefreshAutoTarget();
    }

    /// <summary>While the player plays, only a choice of his own is marked.</summary>
    void RefreshAutoTarget()
    {
        var attacker = Model.Battlefield.CurrentTurnCreature;
        var byHand = !Model.AutoPlay && attacker is { Team: BattleTeam.HEROES };
        _targetComponent.RefreshAutoTarget(byHand ? null : Model.Battlefield.TargetManager.GetSelectedTarget(attacker));
    }

    void ClearTargets()
    {
        _targetComponent.RefreshManualTarget(null);
        _targetComponent.RefreshAutoTarget(null);
    }

    void OnManualTargetChangedHandler(CreatureBattleState? manualTarget)
    {
        RefreshTargets();
        _soundsManager.PlayGameplaySound(GameplaySound.TargetSelector);
        UpdatePowerHints();
    }

    void EnableSwapTileHints(bool show)
    {
        if (show)
        {
            _swapTileHintTimer?.Restart();
            return;
        }
        _battlefieldBoard.ClearSwapTileHint();
        _swapTileHintTimer?.Cancel();
    }

    void ResetSwapTileHintTimer()
    {
        if (Model.SwapTileHintsEnabled) _swapTileHintTimer?.Restart();
    }

    void ShowSwapTileHint()
    {
        var (first, second) = Model.GetTilesToHint();
        _battlefieldBoard.ShowSwapTileHint(first, second);
    }

    void EnableTilePowerHints(bool show) => UpdatePowerHints();

    void UpdatePowerHints()
    {
        if (Model.TryGetTilePowerHint(out var attacker, out var target))
        {
            _battlefieldBoard.ShowTilePowerHint(attacker!, target!);
            Model.Battlefield.Stats.TargetSelectorUsesCount++;
        }
        else _battlefieldBoard.ClearTilePowerHint();
    }

    static bool CanDisplayOverkillSplash(CreatureBattleState creature) =>
        creature.Overkill && creature.Creature.Size is CreatureSize.BOSS or CreatureSize.TITAN;

    static bool CanDisplayOverkillSplash(StatusChange change) => change.Overkilled && change.Creature.Creature.Size is CreatureSize.BOSS or CreatureSize.TITAN;
}
