using System.Numerics;
using Thornvale.Battles.Effects.FloatingTexts;
using Thornvale.Battles.Units.Icons;

namespace Thornvale.Battles.Units;

/// <summary>
/// What hero cards and enemies have in common: bars, icons and floating texts. They follow the changes that they are told, and do not look at the creature: the
/// engine is ahead of the screen.
/// </summary>
public abstract class CreatureView : Component
{
    [SceneField] BattleCreatureInputEventsHandler _inputEventsHandler = null!;
    [SceneField] FullManaEffectComponent _fullManaEffectComponent = null!;
    [SceneField] SkillSelector _skillSelector = null!;
    [SceneField] SkillIconAnimator _skillIconAnimator = null!;
    [SceneField] TimedEffectListPresenter _timedEffectList = null!;
    [SceneField] PassiveEffectsListPresenter _passiveEffectsList = null!;
    [SceneField] FloatingTextComponent _floatingTextComponent = null!;
    [Inject] protected SoundsManager SoundsManager = null!;

    public CreatureBattleState Creature { get; private set; } = null!;
    /// <summary>Where effects on the creature are placed.</summary>
    public abstract SceneObject EffectsRoot { get; }
    /// <summary>The place in its wave or row.</summary>
    public int Slot { get; private set; }
    /// <summary>It still falls, or still comes back to life.</summary>
    public virtual bool IsAnimating => false;
    protected abstract VitalBarComponent VitalBar { get; }
    protected bool Alive { get; private set; }
    protected bool SkillReady { get; private set; }

    /// <summary>Fallen heroes still tell about themselves.</summary>
    bool ReactsToInput => Alive || Creature.Team == BattleTeam.HEROES;

    public virtual void Setup(CreatureBattleState creature, int slot, CreatureInputEventHandler? inputEventDispatcher)
    {
        Object.Name = $"{GetType().Name}-{creature.Creature.CreatureConfigId} ({creature.Id})";
        (Creature, Slot, Alive, SkillReady) = (creature, slot, creature.Alive, creature.SkillReady);
        _inputEventsHandler.Setup(creature, inputEventDispatcher, ReactsToInput);
        VitalBar.Setup(creature);
        _passiveEffectsList.Setup(creature.GetPassiveEffectViews());
        _timedEffectList.Setup(creature.TimedEffects);
        _fullManaEffectComponent.Setup(creature.Creature.GetAppearanceColor(), creature.Team);
        _fullManaEffectComponent.OnUpdateMana(SkillReady && Alive);
        _skillSelector.SetActive(false);
    }

    public virtual void Cleanup()
    {
        Object.Name = $"{GetType().Name}-clear";
        _inputEventsHandler.Cleanup();
        _fullManaEffectComponent.Cleanup();
        _floatingTextComponent.Cleanup();
        CleanupIcons();
    }

    protected void CleanupIcons()
    {
        _timedEffectList.Cleanup();
        _passiveEffectsList.Cleanup();
    }

    /// <summary>Where attacks aim at.</summary>
    public virtual Vector2 GetPosition() => _skillSelector.Rect.Position;
    public virtual Vector2 GetStartAttackPosition() => GetPosition();

    public abstract Sequence Spawn();
    public virtual void StartTurn(BattleTeam currentTeam) { }

    /// <summary>Everything has been shown by now, so nothing that slipped through stays on the bars.</summary>
    public virtual void EndTurn(BattleTeam currentTeam) => VitalBar.Level(Creature);

    /// <summary>It acts now.</summary>
    public abstract Sequence StartRound();
    public abstract Sequence EndRound();

    public virtual Sequence AttackedAnimation()
    {
        UpdateIcons();
        return new();
    }

    /// <summary>Somebody beside it was hit.</summary>
    public virtual Sequence? NeighbourAttackedAnimation(Vector2 direction, bool isNeighbour) => null;
    public virtual Sequence? LoadAttack() => null;
    public virtual Sequence SkillActivated(string iconId) => _skillIconAnimator.OnSkillActivated(iconId);
    public virtual void SelectionModeChange(bool selectable) => _skillSelector.Animate(selectable);

    /// <summary>Strong and critical blows sound heavier.</summary>
    static bool IsHeavy(HealthChange change) => change.ChangeType is HealthChangeType.BLOCK_ATTACK or HealthChangeType.SKILL_ATTACK
        && (change.Critical || change.Power >= HealthChangePower.STRONG);

    /// <summary>What one timed effect does in several steps shows as one number, after everything else.</summary>
    public void UpdateHealth(IReadOnlyList<HealthChange> changes)
    {
        if (changes.Any(IsHeavy)) SoundsManager.PlaySound("HeavyHit", singleSound: true);
        foreach (var change in changes)
        {
            VitalBar.OnUpdateHealth(change.ChangeValue, Creature.MaxHealth);
            if (change.ChangeType != HealthChangeType.TIMED_EFFECT) _floatingTextComponent.OnUpdateHealth(change);
        }
        foreach (var effect in changes.Where(change => change.ChangeType == HealthChangeType.TIMED_EFFECT).GroupBy(change => change.ChangeId))
        {
            var first = effect.First();
            _floatingTextComponent.OnUpdateHealth(new()
            {
                Creature = Creature,
                ChangeId = effect.Key,
                RawChangeValue = effect.Sum(change => change.RawChangeValue),
                ChangeType = HealthChangeType.TIMED_EFFECT,
                Critical = first.Critical,
                IsTargetIndestructible = first.IsTargetIndestructible,
            });
        }
    }

    public void UpdateShield(ShieldChange change) => VitalBar.OnUpdateShield(change.ChangeValue, Creature.MaxHealth);

    /// <summary>Mana from the board shows on the bar only.</summary>
    public void UpdateMana(IReadOnlyList<ManaChange> changes, bool instant)
    {
        foreach (var change in changes)
        {
            if (!SkillReady && change.SkillReady) SoundsManager.PlayGameplaySound(GameplaySound.HeroManaLoaded);
            SetSkillReady(change.SkillReady);
            VitalBar.OnUpdateMana(change.ChangeValue);
        }
        var gained = changes.Where(change => change.ChangeType is ManaChangeType.SKILL or ManaChangeType.TIMED_EFFECT).Sum(change => change.ChangeValue);
        if (gained > 0) _floatingTextComponent.OnUpdateMana(gained);
    }

    public void UpdateTimedEffect(IReadOnlyList<TimedEffectChange> changes)
    {
        _timedEffectList.OnUpdateTimedEffect(changes);
        UpdateIcons();
    }

    public virtual void UpdateStatus(StatusChange change)
    {
        if (change.Died || change.Resurrected) Alive = change.Resurrected;
        if (change.Resurrected) // death took the icons of his abilities
        {
            _passiveEffectsList.Cleanup();
            _passiveEffectsList.Setup(Creature.GetPassiveEffectViews());
        }
        _inputEventsHandler.Interactable = ReactsToInput;
        SetSkillReady(change.SkillReady ?? SkillReady);
        UpdateIcons();
    }

    protected virtual void SetSkillReady(bool ready)
    {
        SkillReady = ready;
        _fullManaEffectComponent.OnUpdateMana(ready && Alive);
    }

    public void UpdateSkipped() => _floatingTextComponent.OnUpdateSkipped();
    public void UpdateIcons() => _passiveEffectsList.UpdateEffects();
    /// <summary>Fades the bars and labels.</summary>
    public virtual Sequence? UpdateUiVisibility(bool visible, float duration) => null;
    public virtual void SetVisibility(bool visible) { }
}
