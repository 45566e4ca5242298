namespace Thornvale.Combat.Engine;

/// <summary>Announces a trap of a guild war. What the trap does is the business of the triggers built beside this one.</summary>
sealed class GuildWarTrapEffectTrigger(TriggerRule rule, PassiveAbilityConfig config)
    : RuledTrigger(rule), IEventTrigger, IStatsModifier, IPassiveEffectView, IPassiveEffectModel
{
    public int Priority => config.Priority;
    public string Category => config.Category;
    public bool HideEffect { get; private set; }
    public string EffectIcon => config.PassiveIcon;
    public string PassiveAbilityId => config.PassiveAbilityId;

    public bool Answers(BattleEventKind kind) => kind == BattleEventKind.WAVE_START;

    public void OnEvent(BattleEvent battleEvent) =>
        battleEvent.Actions.Add(new GuildWarTrapEffectAction { Category = Category, EffectId = PassiveAbilityId, IconId = EffectIcon });

    /// <summary>Changes no statistic; the card shows the trap while its condition holds.</summary>
    public void ModifyStats(CreatureBattleState target) => HideEffect = !Rule.Applies(target);

    public bool TryResolveValue(string name, out int value) => Rule.Data.TryResolveValue(name, out value);
}
