using System.Numerics;
using Thornvale.Battles.Board.Attacks;
using Thornvale.Battles.Effects.Toasts;
using Thornvale.Combat.Rules;

namespace Thornvale.Battles.Board;

/// <summary>Everything that plays over the figures: attacks, skills and words across the screen.</summary>
public sealed class BattlefieldOverlays(
    AttacksOverlay attacks, SkillsOverlayPresenter skills, SplashToastPresenter splash, RoundToastPresenter roundToast)
{
    bool _overkillShown;

    public void Cleanup()
    {
        _overkillShown = false;
        roundToast.Cleanup();
    }

    public Tween DisplayStartTurnSplash(CreatureBattleState attacker, int turnCounter) => roundToast.RoundStarted(attacker, turnCounter);

    public Tween DisplayOverkillSplash()
    {
        if (_overkillShown) return new Sequence();
        _overkillShown = true;
        return splash.Display("battlefield.overkill_activated_header", "battlefield.overkill_activated_description", "", 2.5f);
    }

    /// <summary>The strength of a collected gem flies to whoever will attack with it.</summary>
    public void GatherStrength(Vector2 from, TileColor color, CreatureBattleState attacker) => attacks.GatherStrength(from, color, attacker);

    public Tween AnimateAttack(BoardAttackBattlefieldAction action, Action<AttackAccumulator> onHit) =>
        attacks.AnimateBoardAttack(action.Attacker, action.Target, action.Strikes, onHit);

    public Tween AnimateActiveSkill(SkillInvoker invoker, IReadOnlyList<SkillTarget> targets, Action<SkillTarget, int> onHit)
    {
        if (!skills.CanPlayEnterSkillAnimation(invoker)) return attacks.PerformSpecialAttack(invoker, targets, onHit);
        var sequence = new Sequence().Id($"skill-overlay-{invoker.GetAppearanceId()}");
        skills.PerformEnterSkill(sequence, invoker);
        skills.PerformSkill(sequence, invoker, targets, onHit);
        return sequence;
    }

    public Tween AnimateReactiveSkill(SkillInvoker invoker, IReadOnlyList<SkillTarget> targets, Action<SkillTarget, int> onHit) =>
        targets.Any(target => string.IsNullOrEmpty(target.CommonEffectCategory))
            ? attacks.PerformSpecialAttack(invoker, targets, onHit)
            : new Sequence().Interval(.5f).Append(skills.PerformOnHitEffect(targets, onHit));

    public Tween? AnimatePassiveSkill(string effect, CreatureBattleState target) => skills.PerformOnHitEffect(effect, target);
}
