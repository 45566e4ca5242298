using Thornvale.Client.Services.Skills;
using Thornvale.Heroes.Growth.Feeding;

namespace Thornvale.Heroes.Growth.Skills;

public sealed class HeroesSkillsLevelUpTabPresenter : PanelBase<HeroesSkillsLevelUpTab>
{
    [SceneField] FeedingPage _page = null!;
    [SceneField] SkillsInfo _active = null!, _passive = null!;
    [Inject] CreatureSkills _creatureSkills = null!;
    [Inject] SkillsService _skills = null!;

    protected override void BindModel()
    {
        DisposeOnUnbind(_page.Bind(Model, "heroes.skills.farewell", _ => ""));
        Follow(Model, Refresh);
    }

    protected override void UnbindModel() => _page.CleanUp();

    void Refresh()
    {
        if (Model.Hero is not { } hero) return;
        _page.Refresh(Model, hero, "heroes.skills.complete");
        var known = _creatureSkills.Of(hero, showLevels: true);
        Show(_active, known.FirstOrDefault(skill => skill.Use == SkillUse.ACTIVE));
        Show(_passive, known.FirstOrDefault(skill => skill.Use == SkillUse.PASSIVE));
    }

    void Show(SkillsInfo view, CreatureSkill? skill)
    {
        view.Object.SetActive(skill != null);
        if (skill == null) return;
        view.Setup(skill, _skills.GetSkillMaxLevel(skill.Id));
        var model = Model;
        view.Clicked = () => model.ShowSkill(skill);
    }
}
