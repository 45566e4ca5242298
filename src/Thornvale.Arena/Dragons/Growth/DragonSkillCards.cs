using Thornvale.Client.Services.Dragons;

namespace Thornvale.Arena.Dragons;

/// <summary>Makes the windows that tell what a dragon can do, what he learns later, and what he has just learnt.</summary>
public sealed class DragonSkillCards(WindowStack windows, DragonsService dragons, LocalizationManager texts)
{
    public GenericContentWindow Explain(DragonData.SkillData skill, DragonData dragon) =>
        Window(skill, [.. dragons.GetSkillWithUpgradesData(skill.Id!, dragon.DragonConfigId!, dragon.Level).Select(later => Level(later, dragon, later.Unlocked))]);

    /// <summary>One window for each skill that came or grew with the last level.</summary>
    public IEnumerable<GenericContentWindow> News(DragonData before, DragonData after)
    {
        foreach (var (old, now) in before.SkillsData!.Zip(after.SkillsData!))
        {
            if (old.Unlocked == now.Unlocked && old.Id == now.Id) continue;
            DetailLevel gained = Level(now, after, reached: true) with { IsNew = true };
            yield return Window(now, old.Unlocked ? [Level(old, after, reached: true), gained] : [gained],
                texts.GetText(old.Unlocked ? "dragons.skill_upgraded" : "dragons.skill_unlocked"));
        }
    }

    GenericContentWindow Window(DragonData.SkillData skill, IReadOnlyList<DetailLevel> levels, string note = "") => new(windows)
    {
        Title = skill.IsPassive ? "dragons.skill_passive_window.header" : "dragons.skill_window.header",
        Content = new DetailCard(skill.NameIds!) { Look = new(skill.Icon!, skill.Rarity), Note = note, Levels = levels },
        Option1 = ButtonConfigHelper.Ok("window.button.ok"),
    };

    /// <summary>A skill grows with the stars.</summary>
    DetailLevel Level(DragonData.SkillData skill, DragonData dragon, bool reached)
    {
        var stars = dragons.GetDragonConfig(dragon.DragonConfigId!)!.GetStatsForAllLevels()
            .Find(stats => skill.Id == stats.SkillConfigId || skill.Id == stats.PassiveConfigId1 || skill.Id == stats.PassiveConfigId2).Stars;
        var description = texts.GetText(skill.DescriptionIds!);
        return new(stars, reached ? description : $"{description} {texts.GetText(skill.UnlockIds!)}", reached);
    }
}
