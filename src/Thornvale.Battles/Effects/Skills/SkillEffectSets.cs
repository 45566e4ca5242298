namespace Thornvale.Battles.Effects.Skills;

/// <summary>The looks of all skills, by name. They stand in the layout file beside this class.</summary>
public sealed class SkillEffectSets : Component
{
    [SceneField] List<SkillEffectPrefabsSet> _skills = [];
    [SceneField] List<TargetLook> _looks = [];

    public SkillEffectPrefabsSet? FindSkill(string? name) => _skills.Find(set => set.Name == name) ?? FindLook(name)?.Skill;

    /// <summary>What a part of a skill shows on whoever it hits.</summary>
    public CommonEffectPrefabsSet? FindCommon(string? name) => FindLook(name)?.Common;

    TargetLook? FindLook(string? name) => _looks.Find(look => look.Name == name);
}
