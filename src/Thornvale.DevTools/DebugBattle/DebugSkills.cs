using Newtonsoft.Json.Linq;
using Thornvale.Core.Model.Json;

namespace Thornvale.DevTools;

/// <summary>The skills that a developer has made. A new configuration from the server knows nothing of them, so they are added whenever they are needed.</summary>
public sealed class DebugSkills(GameConfig config, LocalizationManager texts)
{
    /// <summary>Part of the id of each.</summary>
    public const string Mark = "debug";

    readonly List<BaseSkillConfig> _made = [];

    public void Add(BaseSkillConfig skill)
    {
        if (_made.Exists(known => known.SkillId == skill.SkillId)) return;
        _made.Add(skill);
        Restore();
        var words = $"{skill.Type} to {skill.Scope}";
        texts.ChangeLanguage(texts.CurrentLanguage, new Dictionary<string, string>
        {
            [LocalizationHelper.SkillNameKey(skill.SkillId)] = words, [LocalizationHelper.SkillDescriptionKey(skill.SkillId)] = words,
        });
    }

    /// <summary>Makes a skill of what a developer has chosen. It keeps all else that the one before it has and that such a skill knows; what is new works in full.</summary>
    public BaseSkillConfig Make(Creature creature, EditedSkill edited, BaseSkillConfig? before = null)
    {
        var json = JObject.FromObject(new { BaseDamageMultiplier = 1, HealFactor = 1, ManaFactor = 1, HealthRestoredFactor = 1, SuccessChance = 1, Beneficial = true });
        if (before != null) json.Merge(JObject.Parse(ModelJson.Write(before)));
        json["Type"] = edited.SelectedType.ToString();
        json["SkillId"] = FreeId(creature, edited.SelectedType);
        json["Scope"] = edited.SelectedScope.ToString();
        json["RepeatCount"] = edited.RepeatCount;
        json["TimeEffectId"] = edited.SelectedTimeEffectId;
        var made = ModelJson.Read<BaseSkillConfig>(json.ToString())!;
        if (edited.HasTimeEffect) made.TurnsLeft = Math.Max(1, made.TurnsLeft);
        Add(made);
        return made;
    }

    string FreeId(Creature creature, SkillType type) => Enumerable.Range(0, int.MaxValue)
        .Select(counter => $"{Mark}_config_{creature.AppearanceId}_{creature.Id}_{type}_{counter}").First(id => Find(id) == null);

    public void Restore()
    {
        var skills = config.SkillsConfig;
        skills.Skills.AddRange(_made.Where(skill => skills.GetSkillConfig(skill.SkillId) == null).ToArray());
    }

    public BaseSkillConfig? Find(string skillId)
    {
        Restore();
        return config.SkillsConfig.GetSkillConfig(skillId);
    }

    /// <summary>Those that a skill needs which a developer has made, itself included.</summary>
    public IEnumerable<BaseSkillConfig> MadeFor(string skillId)
    {
        if (!skillId.Contains(Mark) || Find(skillId) is not { } skill) return [];
        return [skill, .. skill is CompositeSkillConfig composite ? composite.ElementIds.SelectMany(MadeFor) : []];
    }
}
