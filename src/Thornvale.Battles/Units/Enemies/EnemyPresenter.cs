using System.Numerics;
using Thornvale.Battles.Effects.Visual;

namespace Thornvale.Battles.Units.Enemies;

/// <summary>An enemy on its ledge: its figure, and its bars and icons above the head.</summary>
public sealed class EnemyPresenter : CreatureView
{
    const float SpawnFadeDuration = .3f, DieFadeDuration = .3f, BarsAboveHead = 14;
    /// <summary>How wide the bars of each size are.</summary>
    static readonly float[] VitalBarWidth = [196, 240, 300, 440], NewVitalBarWidth = [216, 280, 360, 520];
    /// <summary>Stands in for an enemy whose figure is missing.</summary>
    const string StandIn = "thornling";

    [SceneField] BattlefieldAtlasOverride _battlefieldSkeleton = null!;
    [SceneField] EnemyVitalsBarComponent _vitalBar = null!;
    [SceneField] EnemyLabelComponent _labelComponent = null!;
    [SceneField] EnemyIconsComponent _iconsComponent = null!;
    [SceneField] RectTransform _frameTransform = null!, _textsPosition = null!;
    [SceneField] GridGroup _effectIcons = null!;
    [SceneField] CanvasGroup _canvasGroup = null!;
    [Inject] IAssets _assets = null!;
    [Inject] ILog _log = null!;
    [Inject] ActiveFeaturesService _activeFeaturesService = null!;
    Sequence? _statusAnimation;

    public override SceneObject EffectsRoot => _battlefieldSkeleton.Object;
    public override bool IsAnimating => _statusAnimation is { Running: true };
    protected override VitalBarComponent VitalBar => _vitalBar;
    CreatureSize Size => Creature.Creature.Size;

    public override void Setup(CreatureBattleState creature, int slot, CreatureInputEventHandler? inputEventDispatcher)
    {
        base.Setup(creature, slot, inputEventDispatcher);
        _battlefieldSkeleton.Setup(FindFigure(creature.Creature.AppearanceId), Size, creature.Creature.ScaleMultiplier);
        PlaceFrame();
        _labelComponent.Setup(creature.Creature.Level, creature.Creature.GetAppearanceColor(),
            Size == CreatureSize.TITAN || creature.Creature.IsTutorialDragon() || _activeFeaturesService.IsFeatureActive(Features.REMOVE_ENEMY_LEVEL_BADGE));
        _iconsComponent.Setup(creature.Overkill, () => inputEventDispatcher?.Invoke(creature, CreatureInputEventType.OVERKILL_INFO));
        (_vitalBar.IsCounted, _vitalBar.Overkilled) = (Size == CreatureSize.TITAN, creature.Overkill);
    }

    /// <summary>Over the large ones is no room, so their icons stand beside the bars. Numbers stay off the faces.</summary>
    void PlaceFrame()
    {
        var large = Size != CreatureSize.NORMAL;
        var widths = _activeFeaturesService.IsFeatureActive(Features.NEW_VITAL_BAR_WIDTH) ? NewVitalBarWidth : VitalBarWidth;
        var width = widths[(int)Size] * Math.Clamp(1 + Creature.Creature.VitalBarWidthScaleMultiplier, .8f, 1.25f);
        _frameTransform.AnchoredPosition = new(0, _battlefieldSkeleton.Height + BarsAboveHead);
        _frameTransform.SizeDelta = _frameTransform.SizeDelta with { X = width };
        _effectIcons.Columns = large ? 3 : 4;
        var icons = _effectIcons.Rect;
        icons.AnchorMin = icons.AnchorMax = large ? new(1, 1) : new(.5f, 1);
        icons.Pivot = large ? new(0, 1) : new(.5f, 0);
        icons.AnchoredPosition = large ? new(12, -2) : new(10, 10);
        _textsPosition.AnchoredPosition = large ? new(-width / 2 - 10, -245) : new(0, 36);
    }

    FigureData FindFigure(string appearanceId)
    {
        if (_assets.Has(typeof(FigureData), appearanceId)) return _assets.Get<FigureData>(appearanceId);
        _log.Warn($"Skeleton animation not found for: {appearanceId}");
        return _assets.Get<FigureData>(StandIn);
    }

    public override void Cleanup()
    {
        base.Cleanup();
        _statusAnimation?.Kill();
        _battlefieldSkeleton.Cleanup();
    }

    public override Vector2 GetPosition() => _battlefieldSkeleton.AttackAnchor;

    public override Sequence Spawn()
    {
        var sequence = new Sequence().Id($"Spawn {Creature.Creature.CreatureConfigId}");
        return Alive ? sequence.Append(Appear).Interval(EnemySpawnEffect.Duration) : sequence;
    }

    void Appear()
    {
        _canvasGroup.Alpha = 0;
        _canvasGroup.BlocksRaycasts = true;
        Object.SetActive(true);
        SoundsManager.PlayGameplaySound(GameplaySound.EnemySpawn);
        _battlefieldSkeleton.Spawn(Size, () => _canvasGroup.FadeTo(1, SpawnFadeDuration));
    }

    public override Sequence StartRound() => _labelComponent.OnSelectAttacker().Join(_iconsComponent.OnSelectAttacker());
    public override Sequence EndRound() => _labelComponent.OnDeselectAttacker().Join(_iconsComponent.OnDeselectAttacker());

    /// <summary>Ends with the moment of the strike.</summary>
    public override Sequence? LoadAttack()
    {
        const float untilStrike = .3f;
        _battlefieldSkeleton.PlayAnimation("attack");
        return new Sequence().Interval(untilStrike);
    }

    public override Sequence AttackedAnimation()
    {
        SoundsManager.PlayGameplaySound(GameplaySound.EnemyHit);
        return base.AttackedAnimation().Append(_battlefieldSkeleton.Hit());
    }

    public override Sequence SkillActivated(string iconId)
    {
        if (Alive) _battlefieldSkeleton.PlayAnimation("skill");
        return base.SkillActivated(iconId).Insert(0, _labelComponent.AnimateGlow());
    }

    public override void UpdateStatus(StatusChange change)
    {
        base.UpdateStatus(change);
        if (change.Died) Die();
        if (change.Resurrected) Rise();
        if (!change.Overkilled) return;
        _vitalBar.Overkilled = true;
        _iconsComponent.OnStatusChange(true);
    }

    void Die()
    {
        _canvasGroup.BlocksRaycasts = false;
        if (!_battlefieldSkeleton.IsAlive) return;
        _statusAnimation?.Kill();
        SoundsManager.PlayGameplaySound(Size == CreatureSize.NORMAL ? GameplaySound.EnemyDeath : GameplaySound.BossDeath);
        _statusAnimation = new Sequence().Id($"Die {Creature.Creature.CreatureConfigId}")
            .Insert(0, _battlefieldSkeleton.Die(Size))
            .Insert(.4f, _canvasGroup.FadeTo(0, DieFadeDuration))
            .Insert(.8f, CleanupIcons);
    }

    void Rise()
    {
        _statusAnimation?.Kill();
        _statusAnimation = Spawn();
    }

    public override Sequence? UpdateUiVisibility(bool visible, float duration) => new Sequence().Append(_canvasGroup.FadeTo(visible ? 1 : 0, duration));
    public override void SetVisibility(bool visible) => _battlefieldSkeleton.SetVisibility(visible);
}
