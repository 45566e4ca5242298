using System.Text.RegularExpressions;
using Thornvale.Client.Services.Skills;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Gathers the skills of somebody as a window tells them. Levels are stored from 0 and shown from 1, but those of relics as on their icons.</summary>
public sealed partial class CreatureSkills(GameConfig config, SkillsService skills, LocalizationManager texts)
{
    /// <param name="showLevels">Players see the levels of their own heroes, and in battle those of all.</param>
    public IReadOnlyList<CreatureSkill> Of(Creature creature, bool showLevels)
    {
        var known = config.CreaturesConfig.GetCreatureConfig(creature.CreatureConfigId);
        bool own = creature.SkillConfigId.Length > 0;
        return Gather(own ? creature.SkillConfigId : known?.SkillConfigId ?? "", own ? creature.SkillLevel : 0,
            creature.PassiveAbilities, creature.PassiveSkillLevel, known?.LeaderSkillConfigId ?? creature.LeaderSkillConfigId, creature.Relic, showLevels);
    }

    public IReadOnlyList<CreatureSkill> Of(CreatureConfig creature, CreatureRelic? relic = null) =>
        Gather(creature.SkillConfigId, 0, creature.PassiveAbilities, 0, creature.LeaderSkillConfigId, relic, showLevels: false);

    public IReadOnlyList<CreatureSkill> Of(GuildWarHero hero, CreatureConfig creature)
    {
        bool own = hero.LeveledActiveSkillId.Length > 0; // older squads don't tell
        return Gather(own ? hero.LeveledActiveSkillId : creature.SkillConfigId, hero.CreatureData?.SkillLevel ?? 0,
            own ? hero.LeveledPassiveSkills : creature.PassiveAbilities, hero.CreatureData?.PassiveSkillLevel ?? 0,
            creature.LeaderSkillConfigId, hero.Relic, showLevels: true);
    }

    public static IReadOnlyList<CreatureSkill> Of(DragonData dragon) =>
        [.. (dragon.SkillsData ?? []).Select(skill => new CreatureSkill(skill.IsPassive ? SkillUse.PASSIVE : SkillUse.ACTIVE, skill.Icon ?? "",
            skill.NameIds ?? "", skill.DescriptionIds ?? "") { Locked = !skill.Unlocked })];

    List<CreatureSkill> Gather(string activeId, int level, string[] passiveIds, int passiveLevel, string leaderId, CreatureRelic? relic, bool showLevels)
    {
        int Level(string id, int stored) => showLevels && skills.CanSkillBeLeveled(id) ? stored + 1 : 0;
        var found = new List<CreatureSkill>();
        if (skills.GetActiveSkillConfig(activeId) is { } active)
            found.Add(Skill(SkillUse.ACTIVE, active.IconId, activeId) with { Level = Level(activeId, level) });
        // Those without a picture only help the others.
        var shown = passiveIds.Select(skills.GetPassiveSkillConfig).FirstOrDefault(ability => ability is { PassiveIcon.Length: > 0 });
        if (shown is { PassiveAbilityId: var passiveId })
            found.Add(Passive(SkillUse.PASSIVE, shown.PassiveIcon, passiveId) with { Level = Level(passiveId, passiveLevel) });
        if (leaderId.Length > 0 && skills.GetLeaderSkillConfig(leaderId) is { } leader)
            found.Add(Skill(SkillUse.LEADER, leader.PassiveIcon, leaderId) with { Bonus = Bonus(leader) });
        if (relic != null && config.GetRelicData(relic.ConfigId, relic.Level) is { } worn)
            found.Add(Passive(SkillUse.RELIC, worn.Icon, worn.LeveledPassiveEffectId) with
            {
                Name = LocalizationHelper.RelicName(worn.Name),
                Level = showLevels ? worn.Level : 0,
            });
        return found;
    }

    static CreatureSkill Skill(SkillUse use, string icon, string id) =>
        new(use, icon, LocalizationHelper.SkillNameKey(BaseId(id)), LocalizationHelper.SkillDescriptionKey(id)) { Id = id };

    static CreatureSkill Passive(SkillUse use, string icon, string id) =>
        new(use, icon, LocalizationHelper.PassiveSkillNameKey(BaseId(id)), LocalizationHelper.PassiveSkillDescriptionKey(id)) { Id = id };

    string Bonus(PassiveAbilityConfig leader)
    {
        var stat = skills.GetLeaderStats(leader);
        return stat.IsPercent ? texts.FormatAsPercent(stat.Value, withSign: true) : texts.FormatAsRawNumber(stat.Value, withSign: true);
    }

    /// <summary>All levels of a skill have the name of the skill.</summary>
    public static string BaseId(string id) => LevelSuffix().Match(id) is { Success: true } level ? id[..level.Index] : id;

    [GeneratedRegex(@"_level_\d*", RegexOptions.RightToLeft)]
    private static partial Regex LevelSuffix();
}
