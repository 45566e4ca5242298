namespace Thornvale.Combat.Engine;

/// <summary>After the holder's skill casts another one or, without one, the same again.</summary>
sealed class RecastTrigger(CreatureBattleState invoker, TriggerRule rule, ISkill? skill, bool mainPhaseOnly) : RuledTrigger(rule), IEventTrigger
{
    public int Priority => 0;

    public bool Answers(BattleEventKind kind) => kind == BattleEventKind.RECAST;

    public void OnEvent(BattleEvent battleEvent)
    {
        if (mainPhaseOnly && !battleEvent.MainPhase)
            return;
        var subject = battleEvent.Targets.Count > 0 ? battleEvent.Targets[0] : invoker;
        if (!Rule.Applies(subject, battleEvent.Results) || (skill ?? invoker.Skill) is not { } recast)
            return;
        battleEvent.Requests.Add(new InvokeSkillRequest
        {
            Invoker = invoker,
            Skill = recast,
            DisplayAsActiveSkill = skill == null,
            Recast = skill == null,
        });
        Rule.Data.IncreaseCounter();
        invoker.RecastCounter++;
    }
}
