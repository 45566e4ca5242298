namespace Thornvale.Heroes.Growth.Skills;

/// <summary>A skill with its name and its level. A click tells what it does at each.</summary>
public sealed class SkillsInfo : Component
{
    [SceneField] Button _button = null!;
    [SceneField] ImageFromBundle2 _picture = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] Text _level = null!;
    [Inject] LocalizationManager _texts = null!;

    public Func<Task>? Clicked { get; set; }

    /// <param name="top">The highest level.</param>
    public void Setup(CreatureSkill skill, int top)
    {
        _picture.Setup(skill.Icon);
        _name.IDS = skill.Name;
        _level.Value = top == 0 ? ""
            : skill.Level >= top ? _texts.GetText("heroes.skills_level.label_max") : _texts.GetText("heroes.skills_level.label", $"{skill.Level}", $"{top}");
        _level.Color = skill.Level >= top ? Palette.TextGold : Palette.TextSoft;
    }

    protected override void Awake() => _button.Subscribe(() => Clicked?.Invoke() ?? Task.CompletedTask);
}
