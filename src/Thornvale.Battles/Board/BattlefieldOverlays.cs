using System.Numerics;
using Thornvale.Battles.Effects.Toasts;
using Thornvale.Battles.Units;
using Thornvale.Combat.Engine;
using Thornvale.Combat.Rules;
using Thornvale.Core.Model.Battle;
using Thornvale.Stage;

namespace Thornvale.Battles.Board;

/// <summary>Everything that plays over the figures: attacks, skills and words across the screen.</summary>
public sealed class BattlefieldOverlays(
    AttacksOverlay attacks,
    CreaturePresentersManager creatures,
    BoostersPanelPresenter boosters,
    SplashToastPresenter splash,
    RoundToastPresenter roundToast,
    [Inject("HeroDragon")] DragonPresenter heroDragon,
    [Inject("EnemyDragon")] DragonPresenter enemyDragon)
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

    public Tween AnimateAttack(BoardAttackBattlefieldAction action, Action<AttackAccumulator> onHit) =>
        attacks.AnimateBoardAttack(action.Attacker, action.Target, action.Strikes, onHit);

    public Tween AnimateActiveSkill(SkillInvoker invoker, IReadOnlyList<SkillTarget> targets, Action<SkillTarget, int> onHit) =>
        attacks.AnimateSpecialAttack(PositionOf(invoker), ColorOf(invoker), targets, onHit);

    public Tween AnimateReactiveSkill(SkillInvoker invoker, IReadOnlyList<SkillTarget> targets, Action<SkillTarget, int> onHit) => AnimateActiveSkill(invoker, targets, onHit);

    public Tween? AnimatePassiveSkill(string effect, CreatureBattleState target) => null;

    Vector2 PositionOf(SkillInvoker invoker) => invoker switch
    {
        CreatureBattleState creature => creatures.GetStartAttackPosition(creature),
        Booster booster => boosters.GetAttackPosition(booster),
        TeamCommander dragon => (dragon.PlayerDragon ? heroDragon : enemyDragon).GetAttackPosition(),
        _ => default,
    };

    static TileColor ColorOf(SkillInvoker invoker) => invoker switch
    {
        CreatureBattleState creature => creature.Creature.GetAppearanceColor(),
        TeamCommander dragon => dragon.DragonData.Color,
        _ => TileColor.YELLOW,
    };
}
