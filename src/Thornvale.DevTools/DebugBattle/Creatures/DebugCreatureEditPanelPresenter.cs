namespace Thornvale.DevTools;

public sealed class DebugCreatureEditPanelPresenter : PanelBase<DebugCreatureEditPanel>
{
    [SceneField] NewHeroCardPresenter _avatar = null!;
    [SceneField] DropDown _appearance = null!;
    [SceneField] SceneObject _stats = null!, _elements = null!;
    [SceneField] Template _stat = null!, _element = null!;
    [SceneField] ImageFromBundle2 _skillIcon = null!, _passiveIcon = null!;
    [SceneField] Text _skill = null!, _passive = null!;
    [SceneField] DebugCell _editSkillButton = null!, _addElementButton = null!;
    [SceneField] SignButton _back = null!;
    [SceneField] ActionButton _backToDefault = null!, _save = null!;
    [Inject] CreatureSkills _creatureSkills = null!;
    [Inject] LocalizationManager _texts = null!;
    readonly List<EditCreatureStatFieldPresenter> _fields = [];

    protected override void BindModel()
    {
        DisposeOnUnbind(_back.Subscribe(Model.Back));
        DisposeOnUnbind(_backToDefault.Subscribe(Model.BackToDefault));
        DisposeOnUnbind(_save.Subscribe(Model.Save));
        DisposeOnUnbind(_editSkillButton.Subscribe(Model.EditSkill));
        DisposeOnUnbind(_addElementButton.Subscribe(Model.AddElement));
        _appearance.Options = Model.Appearances;
        DisposeOnUnbind(_appearance.Subscribe(Model.ChangeAppearance));
        foreach (var stat in Model.Stats)
        {
            var field = _stat.Instantiate<EditCreatureStatFieldPresenter>(_stats);
            field.Setup(Model, stat);
            _fields.Add(field);
        }
        Follow(Model, Refresh);
    }

    protected override void UnbindModel()
    {
        foreach (var field in _fields) field.Object.Destroy();
        _fields.Clear();
    }

    void Refresh()
    {
        var (creature, skill) = (Model.Creature, Model.ActiveSkill);
        _avatar.Setup(creature);
        _appearance.SetSilently(Model.Appearances.Index().First(known => known.Item == creature.AppearanceId).Index);
        foreach (var (stat, field) in Model.Stats.Zip(_fields)) field.Refresh(stat.Get(creature));
        _skillIcon.Setup(skill?.IconId ?? "");
        _skill.Value = skill == null ? "" : $"{Text.Escape(skill.SkillId)}<br>{skill.Type} to {skill.Scope}";
        var passive = _creatureSkills.Of(creature, showLevels: false).FirstOrDefault(known => known.Use == SkillUse.PASSIVE);
        _passiveIcon.Setup(passive?.Icon ?? "");
        _passive.Value = passive == null ? "" : $"{_texts.GetText(passive.Name)}<br>Level {creature.PassiveSkillLevel + 1}";
        _editSkillButton.Interactable = skill != null;
        _addElementButton.Object.SetActive(skill is CompositeSkillConfig);
        foreach (var old in _elements.Children.ToArray()) old.Destroy();
        foreach (var (index, element) in Model.Elements.Index()) _element.Instantiate<EditSkillComponent>(_elements).Setup(Model, index, element);
    }
}
