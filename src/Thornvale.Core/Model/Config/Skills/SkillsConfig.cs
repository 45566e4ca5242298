/*
 * Holds the skill records and finds one by SkillId through an index over the list.
 */
namespace Thornvale.Core.Model.Config;

public class SkillsConfig : ConfigTables
{
    readonly TableIndex<string, BaseSkillConfig> _byId = new(skill => skill.SkillId);

    public List<BaseSkillConfig> Skills { get; set; } = [];

    public BaseSkillConfig? GetSkillConfig(string? skillConfigId) => _byId.Find(Skills, skillConfigId);
}
