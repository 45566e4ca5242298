using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A hero's nine statistics and his skills, as his own page, the altar and the index show them.</summary>
public sealed class HeroDetailStats : Component
{
    [SceneField] SceneObject _rows = null!, _skills = null!;
    [SceneField] Template _row = null!, _skill = null!;
    [Inject] CreatureSkills _creatureSkills = null!;
    readonly List<HeroStatRow> _stats = [];
    Pool<SkillButton>? _buttons;

    /// <summary>What a tap on a skill does.</summary>
    public Func<CreatureSkill, Task>? SkillClicked { get; set; }

    /// <param name="showLevels">Players see the levels of their own heroes.</param>
    public void Setup(Creature hero, ShowHeroDetailsStatsType type, bool showLevels = true)
    {
        foreach (var (place, stat) in HeroStats.All.Index())
        {
            if (place == _stats.Count) _stats.Add(_row.Instantiate<HeroStatRow>(_rows));
            var (own, added) = HeroStats.Of(hero, stat, type);
            _stats[place].Setup(stat, own, added);
        }
        _buttons ??= new(_skill, Object);
        foreach (var old in _skills.GetAllInChildren<SkillButton>()) _buttons.Return(old);
        foreach (var skill in _creatureSkills.Of(hero, showLevels))
        {
            if (skill.Use == SkillUse.RELIC) continue; // it has its own place
            var button = _buttons.Take(_skills);
            button.Setup(skill);
            button.Clicked = () => SkillClicked?.Invoke(skill) ?? Task.CompletedTask;
        }
    }
}

/// <summary>A skill's sign, and its level or what a leader gives.</summary>
public sealed class SkillButton : Component
{
    [SceneField] Button _button = null!;
    [SceneField] Components.ImageFromBundle2 _picture = null!;
    [SceneField] Text _level = null!;
    [SceneField] SceneObject _leads = null!;
    [Inject] LocalizationManager _texts = null!;

    public Func<Task>? Clicked { get; set; }

    public void Setup(CreatureSkill skill)
    {
        _picture.Setup(skill.Icon);
        _leads.SetActive(skill.Use == SkillUse.LEADER);
        _level.Value = skill.Bonus.Length > 0 ? skill.Bonus : skill.Level > 0 ? _texts.GetText("heroes.skill.level", $"{skill.Level}") : "";
    }

    protected override void Awake() => _button.Subscribe(() => Clicked?.Invoke() ?? Task.CompletedTask);
}
