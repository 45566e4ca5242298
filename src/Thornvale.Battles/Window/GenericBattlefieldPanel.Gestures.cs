using Thornvale.Battles.Window.Windows;
using Thornvale.Combat.Rules;

namespace Thornvale.Battles.Window;

/// <summary>What the player does. Before the first step and after the last one nothing of it counts.</summary>
public sealed partial class GenericBattlefieldPanel
{
    public void SelectCreature(CreatureBattleState creature)
    {
        if (!Battlefield.IsRunning) return;
        var choosesTarget = PlayerSkillSelector.ConfirmSelectionMode;
        if (!choosesTarget && !creature.Alive) return;
        _battlefieldMediator.SubmitInputEvent(new CreatureClicked(creature, choosesTarget, GameInput.Active));
        if (choosesTarget) PlayerSkillSelector.TrySelectSkillTarget(creature);
        else if (creature.Team == BattleTeam.ENEMIES) TargetEnemy(creature);
        else TryInvokeSkill(creature);
    }

    void TargetEnemy(CreatureBattleState creature)
    {
        if (PanelSettings.BlockTargetingEnemies) return;
        var targets = Battlefield.TargetManager;
        switch (targets.IsValidTarget(creature))
        {
            case BattlefieldTargetManager.VALID_TARGET:
                targets.SetManualTarget(creature);
                _battlefieldMediator.SubmitInputEvent(new CreatureTargeted(creature));
                break;
            case BattlefieldTargetManager.INVALID_TARGET_BY_TAUNT:
                RefuseTarget("battlefield.toast.invalid_target.taunt");
                break;
            case BattlefieldTargetManager.INVALID_TARGET_BY_PROVOKE:
                RefuseTarget("battlefield.toast.invalid_target.provoke");
                break;
        }
    }

    void RefuseTarget(string reason)
    {
        Battlefield.TargetManager.SetManualTarget(null);
        _toastManager.Show(new Toast { Description = reason });
    }

    public void SelectDragon(TeamCommander? dragon)
    {
        if (dragon is { PlayerDragon: true }) TryInvokeSkill(dragon);
    }

    public void SelectBooster(Booster? booster)
    {
        if (booster is not { Team: BattleTeam.HEROES } || !TryInvokeSkill(booster)) return;
        _battlefieldMediator.SubmitInputEvent(new BoosterClicked());
    }

    bool TryInvokeSkill(SkillInvoker invoker)
    {
        if (!Battlefield.IsRunning || !GameInput.Active || AutoPlay) return false;
        PlayerSkillSelector.TryInvokeSkill(invoker);
        return true;
    }

    public void CancelPlayerAction()
    {
        if (PlayerSkillSelector.ConfirmSelectionMode) PlayerSkillSelector.CancelSelection();
    }

    /// <summary>In a run of battles this asks for the end of the run.</summary>
    /// <returns>False when autoplay may not change now.</returns>
    public bool ToggleAutoPlay(bool active)
    {
        if (!Battlefield.IsRunning || PanelSettings.BlockAutoplay) return false;
        if (MultiBattleIndicator.Visible)
        {
            MultiBattleIndicator.FinishMultiBattleActionAsync().Forget();
            return false;
        }
        Battlefield.AutoPlay = active;
        if (active) CancelPlayerAction();
        BlockInputOnAutoplay();
        _battlefieldMediator.SubmitInputEvent(new AutoplayClicked());
        ToggleChanged?.Invoke();
        return true;
    }

    /// <summary>A lesson had switched it off.</summary>
    void ResumeAutoPlay()
    {
        if (ToggleAutoPlay(true)) _toastManager.Show(new Toast { Description = "battlefield.auto.resumed" });
    }

    void BlockInputOnAutoplay()
    {
        if (AutoPlay) GameInput.Block(this);
        else GameInput.Unblock(this);
    }

    public void ToggleSpeedAction(bool active)
    {
        if (!Battlefield.IsRunning) return;
        SpeedUp = active;
        ApplySpeed();
        ToggleChanged?.Invoke();
    }

    void ApplySpeed()
    {
        _loop.TimeScale = PlayerBattleSettingsService.GetSpeed(SpeedUp);
        Battlefield.Stats.SpeedUp = SpeedUp;
    }

    public void EnableTilePowerHints(bool active)
    {
        TilePowerHintsEnabled = active;
        OnTilePowerHintsChanged?.Invoke(active);
    }

    public void EnableSwapTileHints(bool active)
    {
        _swapTileHintsEnabled = active;
        OnSwapTileHintsChanged?.Invoke(SwapTileHintsEnabled);
    }

    public void DisplayOverkillModeInfoAction() => Explain("Overkill", ConfirmWindow2.Create(
        _windowStack, "tooltip.overkill_mode.label", "tooltip.overkill_mode.description", ButtonConfigHelper.Ok("window.button.ok")));

    /// <summary>A window that is still closing cannot open again.</summary>
    bool CanOpenWindow => Battlefield.IsRunning && !_windowStack.TransitionInProgress;

    public void DisplayCreatureDetails(CreatureBattleState creature)
    {
        if (CanOpenWindow && !PanelSettings.BlockCreatureDetailsWindow) _creatureWindows.OpenBattleCreatureWindow(creature, BattleType).Forget();
    }

    public void DisplayDragonDetails(TeamCommander dragon)
    {
        if (CanOpenWindow && !PanelSettings.BlockDragonDetailsWindow && !dragon.DragonData.Invalid)
            _creatureWindows.OpenDragonDetailsWindow(dragon.DragonData).Forget();
    }

    public void OpenQueuePopupAction()
    {
        if (CanOpenWindow && !PanelSettings.BlockQueuePopupWindow) Explain("battlefield_queue_window", new QueueWindow2(_windowStack));
    }

    public void OpenColorAffinityAction()
    {
        if (CanOpenWindow && !PanelSettings.BlockColorAffinityWindow) Explain("battlefield_color_rules_window", new ColorAffinityWindow2(_windowStack));
    }

    void RequestChatPanel()
    {
        if (Battlefield.IsRunning) _battlefieldMediator.RequestChatPanelAction();
    }

    void Explain(string subject, object window)
    {
        _analytics.Send(_analytics.GameEvents.OpenTooltipEvent(subject));
        _windowStack.Push(window).Forget();
    }
}
