namespace Thornvale.Combat.Rules;

/// <summary>Adds to a named number that a creature, dead or alive, keeps for formulas.</summary>
sealed class ChangeCounterSkill(ChangeCounterSkillConfig config, SkillSetup setup) : SingleSkill(config, setup)
{
    public override bool ValidTarget(CreatureBattleState target) => true;

    protected override ulong TargetScore(CreatureBattleState target) => 0;

    protected override void Execute(SkillTarget selection, int order, BattleActionChanges changes)
    {
        selection.CreatureBattleState.TryGetCustomCounter(config.CounterId, out var value);
        selection.CreatureBattleState.SetCustomCounter(config.CounterId, value + config.CounterValue);
    }
}

/// <summary>Sets such a number.</summary>
sealed class SetCounterSkill(SetCounterSkillConfig config, SkillSetup setup) : SingleSkill(config, setup)
{
    public override bool ValidTarget(CreatureBattleState target) => true;

    protected override ulong TargetScore(CreatureBattleState target) => 0;

    protected override void Execute(SkillTarget selection, int order, BattleActionChanges changes) =>
        selection.CreatureBattleState.SetCustomCounter(config.CounterId, config.CounterValue);
}
