using System.Numerics;
using Thornvale.Battles.Effects;
using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Kit;
using Thornvale.Combat.Engine;
using Thornvale.Stage;

namespace Thornvale.Battles.Units;

/// <summary>What hero cards and enemies have in common: their bars, and the numbers that float away.</summary>
public abstract class CreatureView : LongPressButton, ICreaturePresenter
{
    [SceneField] ValueBar _health = null!;
    [SceneField] ThinBar _mana = null!;
    [SceneField] LevelBadge _badge = null!;
    [SceneField] Image _skillIcon = null!;
    [Inject] protected FloatingTexts Numbers = null!;
    [Inject] protected SoundsManager Sounds = null!;
    [Inject] protected IAssets Assets = null!;
    [Inject] LocalizationManager _texts = null!;
    CreatureInputEventHandler? _input;
    int _healthPoints, _manaPoints, _maxHealth;

    public CreatureBattleState Creature { get; private set; } = null!;
    public virtual bool IsAnimating => false;
    protected bool Dead { get; private set; }

    protected override void Awake()
    {
        Clicked += () => _input?.Invoke(Creature, CreatureInputEvent.SELECT);
        LongPressed += () => _input?.Invoke(Creature, CreatureInputEvent.DETAILS);
    }

    public virtual void Setup(CreatureBattleState creature, CreatureInputEventHandler? input)
    {
        (Creature, _input, Dead) = (creature, input, !creature.Alive);
        (_healthPoints, _manaPoints, _maxHealth) = (creature.Health, creature.Mana, creature.MaxHealth);
        (_badge.Level, _badge.TileColor) = (creature.Creature.Level, creature.Creature.GetAppearanceColor());
        _skillIcon.Object.SetActive(false);
        ShowBars();
    }

    void ShowBars()
    {
        _health.Value = _maxHealth == 0 ? 0 : (float)_healthPoints / _maxHealth;
        _health.Label = Dead ? "" : _texts.FormatAsNumber(_healthPoints);
        _mana.Value = (float)_manaPoints / ManaSkillInvoker.MAX_MANA;
    }

    public abstract Vector2 GetPosition();
    public virtual Vector2 GetStartAttackPosition() => GetPosition();
    public virtual void StartTurn(BattleTeam currentTeam) { }
    public virtual void EndTurn(BattleTeam currentTeam) { }
    public virtual Tween? StartRound() => null;
    public virtual Tween? EndRound() => null;
    public abstract Tween Spawn();
    public virtual Tween? LoadAttack() => null;
    public abstract Tween AttackedAnimation();
    public abstract void SelectionModeChange(bool selectable);
    public virtual void UpdateIcons() { }
    public void UpdateSkipped() => Numbers.Show(GetPosition(), "battlefield.text_overlay.skipped", Palette.TextSoft);

    public Tween? SkillActivated(string iconId)
    {
        if (iconId.Length == 0) return null;
        _skillIcon.Sprite = Assets.Get<Sprite>(iconId);
        var rect = _skillIcon.Rect;
        return new Sequence()
            .Append(() => (_skillIcon.Alpha, rect.Scale) = (0, new(.5f)))
            .Append(() => _skillIcon.Object.SetActive(true))
            .Append(_skillIcon.FadeTo(1, .2f))
            .Join(rect.ScaleTo(2, .3f).Ease(Eases.OutCubic))
            .Append(rect.ScaleTo(1.3f, .4f))
            .Insert(.5f, _skillIcon.FadeTo(0, .2f))
            .OnEnd(() => _skillIcon.Object.SetActive(false));
    }

    public void UpdateHealth(IReadOnlyList<HealthChange> changes)
    {
        foreach (var change in changes)
        {
            _healthPoints = Math.Clamp(_healthPoints + change.ChangeValue, 0, Math.Max(_maxHealth, _healthPoints));
            Numbers.ShowHealth(GetPosition(), change);
        }
        ShowBars();
    }

    public void UpdateMana(IReadOnlyList<ManaChange> changes, bool instant)
    {
        foreach (var change in changes) _manaPoints = Math.Clamp(_manaPoints + change.ChangeValue, 0, ManaSkillInvoker.MAX_MANA);
        if (changes.Count > 0) ShowReady(changes[^1].SkillReady && !Dead);
        ShowBars();
    }

    protected virtual void ShowReady(bool ready) { }

    public virtual void UpdateShield(ShieldChange change) { }
    public virtual void UpdateTimedEffect(IReadOnlyList<TimedEffectChange> changes) { }

    public void UpdateStatus(StatusChange change)
    {
        if (change.SkillReady is { } ready) ShowReady(ready && !Dead);
        if (!change.Died && !change.Resurrected) return;
        Dead = change.Died;
        if (Dead) Die(); else Rise();
        ShowBars();
    }

    protected abstract void Die();
    protected abstract void Rise();
}
