using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Shows the sections of any <see cref="FilterWindow"/>, and is as high as they need.</summary>
public sealed class FilterWindowPresenter : WindowPresenter<FilterWindow>
{
    [SceneField] ScrollView _scroll = null!;
    [SceneField] RectTransform _sections = null!;
    [SceneField] Template _section = null!;
    [SceneField] GenericActionButton _clearButton = null!, _filterButton = null!;
    [SceneField] float _maxHeight = 1640;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        foreach (var section in Model.Sections) _section.Instantiate<FilterSectionPresenter>(_sections.Object).Setup(section);
        _clearButton.Setup(Model.ClearButtonConfig);
        _filterButton.Setup(Model.FilterButtonConfig);
        DisposeOnUnbind(_clearButton.Subscribe(Model.Clear));
        DisposeOnUnbind(_filterButton.Subscribe(Model.SaveAction));
        _sections.Object.LayoutNow();
        var around = Frame.Rect.Size.Y - _scroll.Rect.Size.Y;
        Frame.Rect.SetSize(new(Frame.Rect.Size.X, Math.Min(_maxHeight, around + _sections.Size.Y)));
        _sections.AnchoredPosition = new(_sections.AnchoredPosition.X, Model.GetContentPosition());
    }

    protected override void UnbindModel()
    {
        Model.SaveContentPosition(_sections.AnchoredPosition.Y);
        foreach (var section in _sections.Object.Children.ToArray()) section.Destroy();
        base.UnbindModel();
    }
}
