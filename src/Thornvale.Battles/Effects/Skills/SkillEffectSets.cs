namespace Thornvale.Battles.Effects.Skills;

/// <summary>The looks of all skills, by name. They stand in the layout file beside this class.</summary>
public sealed class SkillEffectSets : Component
{
    [SceneField] List<SkillEffectPrefabsSet> _skills = [];
    [SceneField] List<CommonEffectPrefabsSet> _common = [];

    public SkillEffectPrefabsSet? FindSkill(string? name) => _skills.Find(set => set.Name == name);
    public CommonEffectPrefabsSet? FindCommon(string? name) => _common.Find(set => set.Name == name);
}
