using System.Collections.Immutable;

namespace Thornvale.DevTools;

/// <summary>What a developer chooses of a skill.</summary>
/// <param name="SelectedTimeEffectId">Only for skills that put an effect on somebody, or change it there.</param>
public sealed record EditedSkill(SkillType SelectedType, SkillScope SelectedScope, string SelectedTimeEffectId, int RepeatCount)
{
    public bool HasTimeEffect => SelectedType is SkillType.TIME_EFFECT or SkillType.CHANGE_EFFECT;

    public static EditedSkill Of(BaseSkillConfig skill) => new(skill.Type, skill.Scope, skill switch
    {
        TimedEffectSkillConfig effect => effect.TimeEffectId,
        ChangeTimedEffectSkillConfig effect => effect.TimeEffectId,
        _ => "",
    }, skill.RepeatCount);
}

/// <summary>The developer chooses what a skill does, and to whom.</summary>
public sealed class DebugEditHeroSkillsWindow : IQuestion<EditedSkill>
{
    readonly WindowStack _windowStack;
    readonly EditedSkill _original;

    public DebugEditHeroSkillsWindow(WindowStack windowStack, BaseSkillConfig skill, TimedEffectsConfig effects)
    {
        _windowStack = windowStack;
        TimeEffects = [.. effects.TimedEffects.Select(effect => effect.TimedEffectId).Distinct()];
        _original = EditedSkill.Of(skill);
        if (_original.SelectedTimeEffectId == "") _original = _original with { SelectedTimeEffectId = TimeEffects[0] }; // as the list shows it
        Skill = _original;
    }

    public static ImmutableArray<SkillType> SkillTypes { get; } =
        [.. Enum.GetValues<SkillType>().Where(type => type is not (SkillType.UNDEFINED or SkillType.CHANGE_COUNTER or SkillType.SET_COUNTER))];
    public static ImmutableArray<SkillScope> SkillScopes { get; } = [.. Enum.GetValues<SkillScope>().Where(scope => scope != SkillScope.UNDEFINED)];
    public ImmutableArray<string> TimeEffects { get; }

    public EditedSkill Skill { get; private set; }
    public event Action? OnRefresh;

    public void Change(EditedSkill skill)
    {
        Skill = skill;
        OnRefresh?.Invoke();
    }

    public void ResetToDefault() => Change(_original);
    public Task Save() => _windowStack.Answer(this, Skill);
    public Task Close() => _windowStack.Close(this);
}
