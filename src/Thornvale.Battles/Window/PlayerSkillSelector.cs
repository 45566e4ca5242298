using Thornvale.Combat.Rules;

namespace Thornvale.Battles.Window;

/// <summary>Lets the player use skills. Some go off at once; others wait until the player has tapped a target or given up.</summary>
public sealed class PlayerSkillSelector(IBattlefield battlefield)
{
    /// <summary>What the player leaves open is chosen as well as can be.</summary>
    const float OPTIMAL_TARGET_CHANCE = 1;

    public event Action? OnModeChanged;

    /// <summary>Who waits for a target.</summary>
    public SkillInvoker? Invoker { get; private set; }
    public IReadOnlyList<CreatureBattleState> SelectableTargets { get; private set; } = [];
    public bool ConfirmSelectionMode => Invoker != null;
    public bool NoValidTargets => SelectableTargets.Count == 0;

    public void TryInvokeSkill(SkillInvoker invoker)
    {
        if (invoker == Invoker || !CanAct(invoker)) return;
        if (ConfirmSelectionMode) CancelSelection();
        var (allies, opponents) = TeamsOf(invoker);
        if (invoker is not Booster && SkillTargetingHandler.CastsAtOnce(invoker, allies, opponents))
        {
            battlefield.InvokeActiveSkill(invoker, null, null, OPTIMAL_TARGET_CHANCE);
            return;
        }
        SetMode(invoker, SkillTargetingHandler.GetSelectableTargets(invoker, invoker.Skill!, allies, opponents));
    }

    /// <summary>A tap on anybody ends the choice; only a selectable target is hit. Meanwhile the turn may have passed or the mana gone.</summary>
    public void TrySelectSkillTarget(CreatureBattleState selectedTarget)
    {
        if (Invoker is not { } invoker) return;
        var selectable = SelectableTargets.Contains(selectedTarget);
        CancelSelection();
        if (!selectable || !CanAct(invoker)) return;
        if (selectedTarget.Team == BattleTeam.ENEMIES)
            battlefield.InvokeActiveSkill(invoker, null, selectedTarget, OPTIMAL_TARGET_CHANCE);
        else
            battlefield.InvokeActiveSkill(invoker, selectedTarget, battlefield.TargetManager.GetSelectedTarget(invoker), OPTIMAL_TARGET_CHANCE);
    }

    public void CancelSelection() => SetMode(null, []);

    public bool HasValidTargets(SkillInvoker invoker)
    {
        var (allies, opponents) = TeamsOf(invoker);
        return SkillTargetingHandler.HasValidTargets(invoker, allies, opponents);
    }

    bool CanAct(SkillInvoker invoker) => invoker.SkillReady && battlefield.IsTeamActive(invoker.Team);

    (CreatureTeam Allies, CreatureTeam Opponents) TeamsOf(SkillInvoker invoker) =>
        invoker.Team == BattleTeam.ENEMIES ? (battlefield.EnemyTeam, battlefield.HeroTeam) : (battlefield.HeroTeam, battlefield.EnemyTeam);

    void SetMode(SkillInvoker? invoker, IReadOnlyList<CreatureBattleState> targets)
    {
        (Invoker, SelectableTargets) = (invoker, targets);
        OnModeChanged?.Invoke();
    }
}
