using SkiaSharp;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Windows;

/// <summary>A skill: what it does, and when.</summary>
public sealed class CreatureSkillRow : Component
{
    [SceneField] ItemSlot _slot = null!;
    [SceneField] ImageFromBundle2 _picture = null!;
    [SceneField] ImageFromUrl _webPicture = null!;
    [SceneField] LocalizableText _use = null!;
    [SceneField] Text _name = null!, _description = null!, _useText = null!;
    [SceneField] Image _useIcon = null!;
    /// <summary>One for each use.</summary>
    [SceneField] Sprite[] _signs = [];
    [Inject] LocalizationManager _localizationManager = null!;

    public void Setup(CreatureSkill skill) => SetupWords(skill with
    {
        Name = _localizationManager.GetText(skill.Name),
        Description = HighlightedNumbers.In(_localizationManager.GetText(skill.Description)),
    });

    /// <summary>The same with words in place of keys.</summary>
    public void SetupWords(CreatureSkill skill)
    {
        var isFromWeb = skill.Icon.StartsWith("http", StringComparison.Ordinal);
        _picture.Setup(isFromWeb ? "" : skill.Icon);
        _webPicture.SetupOrDisable(isFromWeb ? skill.Icon : "");
        _slot.Off = skill.Locked;
        _slot.Amount = skill.Level > 0 ? _localizationManager.GetText("creature.skill.level", $"{skill.Level}") : "";
        (_name.Value, _description.Value) = (skill.Name, skill.Description);
        _use.SetIdsWithParams(skill.When, [skill.Bonus]);
        _useText.Color = ColorOf(skill.Use);
        _useIcon.Sprite = _signs[(int)skill.Use];
    }

    static SKColor ColorOf(SkillUse use) => use switch
    {
        SkillUse.ACTIVE => Palette.Link,
        SkillUse.LEADER => Palette.TextGold,
        _ => Palette.TextSoft,
    };
}
