namespace Thornvale.Arena.Dragons;

/// <summary>One of a dragon's skills with its name. A click tells more.</summary>
public sealed class DragonSkillComponent : Component
{
    [SceneField] DragonSkillIcon _dragonSkillIcon = null!;
    [SceneField] LocalizableText _dragonSkillIds = null!;
    [SceneField] Text _text = null!;
    [SceneField] Button _button = null!;
    DragonData.SkillData _skill;

    public IDisposable Subscribe(Action<DragonData.SkillData> clicked) => _button.Subscribe(() => clicked(_skill));

    public void Setup(DragonData.SkillData skill)
    {
        _skill = skill;
        Object.SetActive(!string.IsNullOrEmpty(skill.Id));
        if (!Object.ActiveSelf) return;
        _dragonSkillIcon.Setup(skill);
        _dragonSkillIds.IDS = skill.NameIds ?? "";
        _text.Color = skill.Unlocked ? Palette.Text : Palette.TextOff;
    }
}
