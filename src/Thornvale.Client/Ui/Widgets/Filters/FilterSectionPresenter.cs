using System.Numerics;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A section of filters with a button for each value. Long ones build their buttons when the player opens them.</summary>
public sealed class FilterSectionPresenter : Component
{
    [SceneField] Heading _heading = null!;
    [SceneField] Button _expandButton = null!;
    [SceneField] RectTransform _arrow = null!;
    [SceneField] GridGroup _buttons = null!;
    [SceneField] Template _button = null!;
    /// <summary>For values with words, and for those that are only a picture.</summary>
    [SceneField] Vector2 _wide = default, _small = default;
    FilterSection? _section;

    public void Setup(FilterSection section)
    {
        CleanUp();
        _section = section;
        _heading.TitleIds = section.TitleIds;
        _heading.Object.SetActive(section.TitleIds.Length > 0);
        _expandButton.Object.SetActive(section.Expandable);
        _buttons.Cell = section.Looks.All(look => look.IsSmall) ? _small : _wide;
        section.OnRefresh += Refresh;
        Refresh();
    }

    public void CleanUp()
    {
        if (_section != null) _section.OnRefresh -= Refresh;
        _section = null;
        foreach (var button in _buttons.Object.Children.ToArray()) button.Destroy();
    }

    protected override void Awake() => _expandButton.Clicked += () => _section?.ExpandButtons();
    protected override void OnDestroy() => CleanUp();

    void Refresh()
    {
        if (_section is not { } section) return;
        bool isOpen = !section.Expandable || section.IsExpanded;
        _arrow.Rotation = isOpen ? 180 : 0;
        _buttons.Object.SetActive(isOpen);
        if (isOpen && _buttons.Object.Children.Count == 0) Fill(section);
        foreach (var (index, button) in _buttons.Object.Children.Index()) button.Get<FilterButton>()!.Selected = section.IsMarked(index);
    }

    void Fill(FilterSection section)
    {
        foreach (var (index, look) in section.Looks.Index())
        {
            var button = _button.Instantiate<FilterButton>(_buttons.Object);
            button.Look = look;
            button.Subscribe(() => section.ButtonClicked(index));
        }
    }
}
