using System.Numerics;
using Thornvale.Combat.Engine;
using Thornvale.Stage;

namespace Thornvale.Battles.Units;

/// <summary>The view of one creature. It follows the changes that it is told, and never looks at the creature again: the engine is ahead of the screen.</summary>
public interface ICreaturePresenter
{
    CreatureBattleState Creature { get; }
    bool IsAnimating { get; }
    Vector2 GetPosition();
    Vector2 GetStartAttackPosition();

    void StartTurn(BattleTeam currentTeam);
    void EndTurn(BattleTeam currentTeam);
    Tween? StartRound();
    Tween? EndRound();
    Tween Spawn();
    Tween? LoadAttack();
    Tween? SkillActivated(string iconId);
    Tween AttackedAnimation();
    void SelectionModeChange(bool selectable);
    void UpdateSkipped();
    void UpdateIcons();

    void UpdateHealth(IReadOnlyList<HealthChange> changes);
    void UpdateMana(IReadOnlyList<ManaChange> changes, bool instant);
    void UpdateShield(ShieldChange change);
    void UpdateTimedEffect(IReadOnlyList<TimedEffectChange> changes);
    void UpdateStatus(StatusChange change);
}
