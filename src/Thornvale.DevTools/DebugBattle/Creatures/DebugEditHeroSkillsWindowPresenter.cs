using System.Globalization;

namespace Thornvale.DevTools;

public sealed class DebugEditHeroSkillsWindowPresenter : WindowPresenter<DebugEditHeroSkillsWindow>
{
    [SceneField] ActionButton _resetButton = null!, _saveButton = null!;
    [SceneField] DropDown _skillType = null!, _scope = null!, _timeEffect = null!;
    [SceneField] TextField _repeatCount = null!;
    [SceneField] SceneObject _timeEffectPanel = null!;

    protected override void Close() => Model.Close().Forget();

    protected override void Awake()
    {
        _resetButton.Subscribe(() => Model.ResetToDefault());
        _saveButton.Subscribe(() => Model.Save());
        _skillType.Subscribe(type => Model.Change(Model.Skill with { SelectedType = DebugEditHeroSkillsWindow.SkillTypes[type] }));
        _scope.Subscribe(scope => Model.Change(Model.Skill with { SelectedScope = DebugEditHeroSkillsWindow.SkillScopes[scope] }));
        _timeEffect.Subscribe(effect => Model.Change(Model.Skill with { SelectedTimeEffectId = Model.TimeEffects[effect] }));
        _repeatCount.Ended += text =>
        {
            if (HasModel && int.TryParse(text, out var count)) Model.Change(Model.Skill with { RepeatCount = count });
        };
    }

    protected override void BindModel()
    {
        base.BindModel();
        _skillType.Options = [.. DebugEditHeroSkillsWindow.SkillTypes.Select(type => type.ToString())];
        _scope.Options = [.. DebugEditHeroSkillsWindow.SkillScopes.Select(scope => scope.ToString())];
        _timeEffect.Options = Model.TimeEffects;
        Model.OnRefresh += Refresh;
        Refresh();
    }

    protected override void UnbindModel() => Model.OnRefresh -= Refresh;

    void Refresh()
    {
        var skill = Model.Skill;
        _skillType.SetSilently(DebugEditHeroSkillsWindow.SkillTypes.IndexOf(skill.SelectedType));
        _scope.SetSilently(DebugEditHeroSkillsWindow.SkillScopes.IndexOf(skill.SelectedScope));
        _timeEffect.SetSilently(Model.TimeEffects.IndexOf(skill.SelectedTimeEffectId));
        _timeEffectPanel.SetActive(skill.HasTimeEffect);
        _repeatCount.Value = skill.RepeatCount.ToString(CultureInfo.InvariantCulture);
    }
}
