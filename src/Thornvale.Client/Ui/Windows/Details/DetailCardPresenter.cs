using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Shows what a <see cref="DetailCard"/> has, one below the other.</summary>
public sealed class DetailCardPresenter : PanelBase<DetailCard>
{
    [SceneField] ItemIcon _icon = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] Text _note = null!, _description = null!;
    [SceneField] SceneObject _box = null!, _rows = null!;
    [SceneField] ItemRow _contents = null!;
    [SceneField] Template _value = null!, _level = null!;

    protected override void BindModel()
    {
        _icon.Object.SetActive(Model.Look != null);
        if (Model.Look != null) _icon.Setup(Model.Look);
        _name.IDS = Model.Name;
        _note.SetText(Model.Note);
        _description.SetText(HighlightedNumbers.In(Model.Description));
        foreach (var value in Model.Values) _value.Instantiate<DetailValueRow>(_rows).Setup(value);
        int gained = 0;
        foreach (var level in Model.Levels) _level.Instantiate<DetailLevelRow>(_rows).Setup(level, delay: level.IsNew ? ++gained * .6f : 0);
        _box.SetActive(_rows.Children.Count > 0);
        _contents.Setup(Model.Contents);
    }

    protected override void UnbindModel()
    {
        foreach (var row in _rows.Children.ToArray()) row.Destroy();
        _contents.Clear();
        _icon.Cleanup();
    }
}
