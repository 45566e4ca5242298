using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A skill of a dragon in the frame of its rarity. One that comes later is grey.</summary>
public sealed class DragonSkillIcon : Component
{
    [SceneField] ItemSlot _slot = null!;
    [SceneField] ImageFromBundle2 _picture = null!;
    [SceneField] SceneObject _lock = null!;

    public void Setup(DragonData.SkillData skill)
    {
        Object.SetActive(!string.IsNullOrEmpty(skill.Icon));
        _slot.Rarity = skill.Rarity == CreatureRarity.UNDEFINED ? CreatureRarity.COMMON : skill.Rarity;
        _slot.Off = !skill.Unlocked;
        _picture.Setup(skill.Icon);
        _lock.SetActive(!skill.Unlocked);
    }
}
