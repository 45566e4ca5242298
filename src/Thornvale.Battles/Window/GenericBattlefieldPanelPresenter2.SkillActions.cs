using Thornvale.Combat.Rules;

namespace Thornvale.Battles.Window;

/// <summary>How skills, effects and the end of a battle look.</summary>
public sealed partial class GenericBattlefieldPanelPresenter2
{
    /// <summary>Nobody waits for the numbers of heals, so later actions may come before them.</summary>
    int _healsUnderWay;

    async Task SkillActionAsync(SkillAction action, CancellationToken cancel)
    {
        var changes = action.Changes;
        if (action.Reaction) await Wait(.25f, cancel);
        _creaturePresenters.UpdateMana(Fresh(changes.ManaChanges, change => change.ChangeType == ManaChangeType.COST), false);
        UpdateDragons(changes.DragonManaChanges.Where(change => change.ChangeType == ManaChangeType.COST));
        foreach (var change in changes.BoosterStatsChanges) _boostersPanel.UpdateBoosters(change);
        if (action.Source is CreatureBattleState creature) _ = _creaturePresenters.SkillActivated(creature, action.Skill?.Config.IconId ?? "");

        await Play(action.ActiveSkill
            ? _battlefieldOverlays.AnimateActiveSkill(action.Source, action.Targets, UpdateStatsAction)
            : _battlefieldOverlays.AnimateReactiveSkill(action.Source, action.Targets, UpdateStatsAction), cancel);

        RefreshTargets();
        _creatureTurnsQueuePresenter.UpdateQueue(action.CreatureQueue);
        if (action.MovesLeft is { } movesLeft) _movesCountPresenter.MovesLeft = movesLeft;
        ApplyRest(changes);
        _teamDamageCounterPresenter.Refresh();
        UpdatePowerHints();
        await ShowOverkill(changes, cancel);

        void UpdateStatsAction(SkillTarget target, int order)
        {
            var hit = target.CreatureBattleState;
            foreach (var change in Fresh(changes.ShieldChanges, change => change.Creature == hit && change.Order == order))
                _creaturePresenters.UpdateShield(change);
            var health = Fresh(changes.HealthChanges, change => change.Creature == hit && change.Order == order);
            _creaturePresenters.UpdateHealth(health);
            if (health.Any(change => change.ChangeType == HealthChangeType.SKILL_ATTACK)) _creaturePresenters.AttackedAnimation(hit, false);
            _creaturePresenters.UpdateMana(Fresh(changes.ManaChanges, change => change.Order == order), false);
            _creaturePresenters.UpdateTimedEffect(Fresh(changes.TimedEffectChanges, change => change.Order == order));
        }
    }

    /// <summary>Changes without an animation of their own. At most turns only the turns of effects run down: nobody waits for that.</summary>
    async Task StatsChangeActionAsync(BattleActionChanges changes, bool reaction, CancellationToken cancel)
    {
        var isNews = changes.HealthChanges.Count + changes.ShieldChanges.Count + changes.ManaChanges.Count + changes.StatusChanges.Count > 0;
        if (reaction && isNews) await Wait(.5f, cancel);
        UpdateDragons(changes.DragonManaChanges);
        ApplyRest(changes);
        _teamDamageCounterPresenter.Refresh();
        if (isNews) await Wait(.1f, cancel);
        RefreshTargets();
    }

    async Task RestoreHealthAsync(RestoreHealthAction action, CancellationToken cancel)
    {
        if (action.Reaction) await Wait(.5f, cancel);
        foreach (var change in action.Changes.HealthChanges)
        {
            _healsUnderWay++;
            _ = Restore(change.Creature, action.IconId, () => _creaturePresenters.UpdateHealth(change), AutoCommonEffectsHelper.HEAL)
                .OnEnd(() => _healsUnderWay--);
        }
        _teamDamageCounterPresenter.Refresh();
        await Wait(.1f, cancel);
        RefreshTargets();
    }

    /// <summary>One creature after the other, so that the player sees who gets how much.</summary>
    async Task RestoreManaAsync(RestoreManaAction action, CancellationToken cancel)
    {
        if (action.Reaction) await Wait(.5f, cancel);
        foreach (var changes in action.Changes.ManaChanges.GroupBy(change => change.Creature))
            await Play(Restore(changes.Key, action.IconId, () => _creaturePresenters.UpdateMana(changes, false), AutoCommonEffectsHelper.MANA), cancel);
        _teamDamageCounterPresenter.Refresh();
        await Wait(.1f, cancel);
        RefreshTargets();
    }

    /// <summary>Ends when the change shows, under the sign of what caused it. Its sparkle goes on meanwhile.</summary>
    Sequence Restore(CreatureBattleState creature, string iconId, Action apply, string effect)
    {
        const float untilSignIsSeen = .3f;
        _ = _creaturePresenters.SkillActivated(creature, iconId);
        return new Sequence().Interval(untilSignIsSeen).Append(apply).Append(() => _ = _battlefieldOverlays.AnimatePassiveSkill(effect, creature));
    }

    async Task LifeChangedActionAsync(LifeChangedAction action, CancellationToken cancel)
    {
        if (_creaturePresenters.GetPresenter(action.Target) == null) return;
        ClearTargets();
        await _passiveEffectsPresenters.ShowLifeChanged(action.Target, () => ApplyRest(action.Changes), cancel);
        RefreshTargets();
        await Wait(.15f, cancel);
    }

    async Task EndGameActionAsync(EndGameAction action, CancellationToken cancel)
    {
        CloseInput();
        if (action.BattleResult == BattleStatus.WON) await Game.Loop.Until(() => !_creaturePresenters.IsAnimating(), cancel);
        _raidBossBreakWidget.Hide();
        if (Model.BattleType != BattleType.TITAN) _soundsManager.StopMusic(.5f);
        else if (_guilds.RaidBossNonPlayableBreakActive())
            await Play(_splashToastPresenter.Display("active_raid_boss.end_label", "", "", 5), cancel);
        Model.FinishBattle(action.BattleResult);
    }

    async Task ShowOverkill(BattleActionChanges changes, CancellationToken cancel)
    {
        if (changes.StatusChanges.Any(CanDisplayOverkillSplash)) await Play(_battlefieldOverlays.DisplayOverkillSplash(), cancel);
    }
}
