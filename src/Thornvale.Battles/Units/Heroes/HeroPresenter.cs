using System.Numerics;
using Thornvale.Battles.Effects.Visual;

namespace Thornvale.Battles.Units.Heroes;

/// <summary>A hero of the player: its card in the row below the board, with its bars.</summary>
public sealed class HeroPresenter : CreatureView
{
    [SceneField] HeroBattlefieldCardComponent _heroCard = null!;
    [SceneField] HeroVitalBarComponent _vitalBar = null!;
    [SceneField] SceneObject _spawnEffectRoot = null!;
    [SceneField] RectTransform _startAttackPosition = null!;
    [Inject] Spawner<HeroStartAttackEffect, TileColor> _attackLoadEffectSpawner = null!;
    bool _ownTurn, _allyTurn, _tutorialHighlighted;

    public override SceneObject EffectsRoot => _spawnEffectRoot;
    protected override VitalBarComponent VitalBar => _vitalBar;

    public override void Setup(CreatureBattleState creature, int slot, CreatureInputEventHandler? inputEventDispatcher)
    {
        _ownTurn = _allyTurn = _tutorialHighlighted = false;
        _heroCard.Setup(creature.Creature);
        base.Setup(creature, slot, inputEventDispatcher);
        _heroCard.OnUpdateMana(SkillReady);
        UpdatePresenterState();
    }

    /// <summary>A tutorial speaks of this hero.</summary>
    public void SetTutorialHighlight(bool value)
    {
        _tutorialHighlighted = value;
        UpdatePresenterState();
    }

    void UpdatePresenterState() => _heroCard.UpdateState(
        !Alive ? HeroPresenterState.DEAD
        : _ownTurn || _allyTurn && SkillReady || _tutorialHighlighted ? HeroPresenterState.ACTIVE
        : HeroPresenterState.INACTIVE);

    public override Vector2 GetStartAttackPosition() => _startAttackPosition.Position;

    public override Sequence Spawn() => new Sequence().Id("HeroPresenter - Spawn").Append(() => Object.SetActive(true));

    public override void StartTurn(BattleTeam currentTeam)
    {
        _allyTurn = currentTeam == Creature.Team;
        UpdatePresenterState();
    }

    public override Sequence StartRound()
    {
        _ownTurn = true;
        UpdatePresenterState();
        return _heroCard.OnSelectAttacker();
    }

    public override Sequence EndRound()
    {
        _ownTurn = false;
        UpdatePresenterState();
        return _heroCard.OnDeselectAttacker();
    }

    public override Sequence AttackedAnimation() => base.AttackedAnimation().Append(_heroCard.AttackedAnimation());
    public override Sequence NeighbourAttackedAnimation(Vector2 direction, bool isNeighbour) => _heroCard.NeighbourAttackedAnimation(direction, isNeighbour);

    public override Sequence LoadAttack()
    {
        var effect = _attackLoadEffectSpawner.Spawn(Creature.Creature.GetAppearanceColor(), _startAttackPosition.Object);
        return new Sequence().Interval(.5f).OnEnd(() => effect.DisposeAsync().Forget());
    }

    protected override void SetSkillReady(bool ready)
    {
        base.SetSkillReady(ready);
        _heroCard.OnUpdateMana(ready && Alive);
        UpdatePresenterState();
    }

    public override void UpdateStatus(StatusChange change)
    {
        base.UpdateStatus(change);
        if (!change.Died) return;
        SoundsManager.PlayGameplaySound(GameplaySound.HeroDeath);
        CleanupIcons();
    }
}
