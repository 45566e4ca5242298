namespace Thornvale.Combat.Engine;

/// <summary>Gives the holder an extra life, and casts a skill when it is used.</summary>
sealed class PhoenixResurrectionEffectTrigger(CreatureBattleState invoker, ISkill skill, PassiveAbilityConfig config)
    : IEventTrigger, IStatsModifier, IPassiveEffectView, IPassiveEffectModel
{
    readonly CreatureLife _additionalLife = new() { RestoreHealthFactor = config.ChangeFactor };

    public int Priority => 0;
    public string Category => config.Category;

    /// <summary>The life was used, and its skill cast.</summary>
    public bool HideEffect { get; private set; }
    public string EffectIcon => config.EffectIcon;
    public string PassiveAbilityId => config.PassiveAbilityId;

    public bool Answers(BattleEventKind kind) => kind == BattleEventKind.LIFE_CONSUMED;

    /// <summary>A creature may have several lives; only the one just used answers, and only once.</summary>
    public void OnEvent(BattleEvent battleEvent)
    {
        if (!_additionalLife.Consumed || HideEffect)
            return;
        HideEffect = true;
        battleEvent.Actions.Add(new PhoenixResurrectionPassiveEffectAction { Category = Category, Invoker = invoker });
        battleEvent.Requests.Add(new InvokeSkillRequest { Invoker = invoker, Skill = skill, DisplayAsActiveSkill = true });
    }

    public void ModifyStats(CreatureBattleState target) => target.AdditionalLifes.Add(_additionalLife);

    public void ResetCounter(bool wave, bool turn, bool round) { }

    public bool TryResolveValue(string name, out int value)
    {
        value = 0;
        return false;
    }
}
