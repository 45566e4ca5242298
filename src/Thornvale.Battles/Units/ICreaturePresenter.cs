using System.Numerics;

namespace Thornvale.Battles.Units;

/// <summary>The view of one creature. It follows the changes that it is told, and does not look at the creature: the engine is ahead of the screen.</summary>
public interface ICreaturePresenter
{
    CreatureBattleState Creature { get; }
    SceneObject Root { get; }
    /// <summary>Where effects on the creature are placed.</summary>
    SceneObject EffectsRoot { get; }
    /// <summary>The place in its wave or row.</summary>
    int Slot { get; }
    /// <summary>It still falls, or still comes back to life.</summary>
    bool IsAnimating { get; }

    /// <summary>Where attacks aim at.</summary>
    Vector2 GetPosition();
    Vector2 GetStartAttackPosition();

    Sequence Spawn();
    void StartTurn(BattleTeam currentTeam);
    void EndTurn(BattleTeam currentTeam);
    /// <summary>It acts now.</summary>
    Sequence StartRound();
    Sequence EndRound();
    Sequence AttackedAnimation();
    /// <summary>Somebody beside it was hit.</summary>
    Sequence? NeighbourAttackedAnimation(Vector2 direction, bool isNeighbour);
    Sequence? LoadAttack();
    Sequence SkillActivated(string iconId);
    void SelectionModeChange(bool selectable);

    void UpdateHealth(IReadOnlyList<HealthChange> changes);
    void UpdateShield(ShieldChange change);
    void UpdateMana(IReadOnlyList<ManaChange> changes, bool instant);
    void UpdateTimedEffect(IReadOnlyList<TimedEffectChange> changes);
    void UpdateStatus(StatusChange change);
    void UpdateSkipped();
    void UpdateIcons();

    /// <summary>Fades the bars and labels.</summary>
    Sequence? UpdateUiVisibility(bool visible, float duration);
    void SetVisibility(bool visible);
}
