namespace Thornvale.Core.Model.Config;

/// <summary>Which skill records are the levels of one skill.</summary>
public class SkillsLevelsConfig : ConfigTables
{
    public List<SkillLevelsConfig> UpgradeSkills { get; set; } = [];

    public SkillLevelsConfig? GetLevelsSkillConfig(string skillConfigId) => UpgradeSkills.Find(levels => levels.Levels.Contains(skillConfigId));

    /// <summary>The id of the skill's first level; a skill without levels is its own first one.</summary>
    public string GetBaseLevelSkillId(string skillConfigId) => GetLevelsSkillConfig(skillConfigId)?.BaseLevelSkillId ?? skillConfigId;
}

public class SkillLevelsConfig
{
    /// <summary>The skill ids from level 1 up.</summary>
    public List<string> Levels { get; set; } = [];

    public int MaxLevel => Levels.Count;

    public string BaseLevelSkillId => Levels[0];

    public string GetSkillIdForLevel(int level) => Levels[level - 1];
}
