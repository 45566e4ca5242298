namespace Thornvale.Combat.Rules;

/// <summary>The creature must attack whoever provoked it, as long as that one lives.</summary>
sealed class ProvokeTimedEffect(TimedEffectConfig config, int turnsLeft, CreatureBattleState provoker) : TimedEffect(config, turnsLeft, provoker)
{
    CreatureBattleState? _target;

    public override void ModifyStats(CreatureBattleState target)
    {
        target.ProvokedBy = Attacker;
        _target = target;
    }

    public override void ValidateState()
    {
        if (Attacker is { Alive: true } || _target == null || _target.ProvokedBy != Attacker)
            return;
        _target.ProvokedBy = null;
        _target = null;
        TurnsLeft = 0;
    }
}
