namespace Thornvale.DevTools;

/// <summary>A part of a composite skill.</summary>
public sealed class EditSkillComponent : Component
{
    [SceneField] Text _skillTypeText = null!;
    [SceneField] DebugCell _openEditSkillWindowButton = null!, _removeSkillButton = null!;

    public void Setup(DebugCreatureEditPanel panel, int index, BaseSkillConfig? skill)
    {
        _skillTypeText.Value = skill == null ? "" : $"{skill.Type} to {skill.Scope}";
        _openEditSkillWindowButton.Subscribe(() => panel.EditElement(index));
        _removeSkillButton.Subscribe(() => panel.RemoveElement(index));
    }
}
