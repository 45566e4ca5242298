namespace Thornvale.Combat.Engine;

/// <summary>Gathers the hits from the board and strikes back at the last attacker at the end of a turn.</summary>
sealed class CounterattackEffectTrigger(CreatureBattleState invoker, TriggerRule rule, ISkill? skill, PassiveAbilityConfig config)
    : RuledTrigger(rule), IEventTrigger, ICounterPassiveEffectView
{
    readonly NamedCount _hits = new(rule.Data, config.Threshold);
    CreatureBattleState? _lastAttacker;

    public int Priority => config.Priority;
    public bool HideEffect => false;
    public string EffectIcon => config.EffectIcon;
    public string PassiveAbilityId => config.PassiveAbilityId;
    public DisplayMethodType DisplayMethod => DisplayMethodType.COUNTDOWN;
    public int Counter => _hits.Counter;
    public int Threshold => _hits.Threshold;
    public TileColor InvokerColor => invoker.CreatureColor;

    public bool Answers(BattleEventKind kind) => kind is BattleEventKind.END_TURN or BattleEventKind.ATTACKED_FROM_BOARD;

    public void OnEvent(BattleEvent battleEvent)
    {
        if (battleEvent.Kind == BattleEventKind.ATTACKED_FROM_BOARD)
        {
            _lastAttacker = battleEvent.Creature;
            _hits.Counter += battleEvent.Results.Hits;
        }
        else if (skill != null && invoker.Alive && _lastAttacker != null && Rule.Applies(_lastAttacker))
        {
            battleEvent.Requests.Add(new InvokeSkillRequest
            {
                Skill = skill,
                Invoker = invoker,
                OpponentTarget = _lastAttacker,
                AllowTaunts = false,
                DisplayAsActiveSkill = true,
            });
            _hits.Counter -= Threshold;
            _lastAttacker = null;
        }
    }
}

/// <summary>Shows a count that the ability's other triggers keep.</summary>
sealed class CounterDisplayEffectTrigger(
    CreatureBattleState invoker, TriggerRule rule, PassiveAbilityConfig config, DisplayMethodType displayMethod)
    : RuledTrigger(rule), ICounterPassiveEffectView
{
    public bool HideEffect => !Rule.Applies(invoker);
    public string EffectIcon => config.EffectIcon;
    public string PassiveAbilityId => config.PassiveAbilityId;
    public DisplayMethodType DisplayMethod => displayMethod;
    public int Counter => (int)Rule.GetStrength(invoker);
    public int Threshold => config.Threshold;
    public TileColor InvokerColor => invoker.CreatureColor;
}
