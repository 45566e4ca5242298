namespace Thornvale.Heroes.Sections;

/// <summary>Hundreds of things under titles that fold them up. Only what is in sight is built.</summary>
public sealed class ItemSectionList : Component
{
    internal const float TitleHeight = 75;
    const float Below = 32;

    [SceneField] RecycledRows _rows = null!;
    [SceneField] Template _section = null!;
    [SceneField] int _columns = 8;
    IReadOnlyList<ItemSection> _sections = [];

    /// <summary>They get the thing's id. Without a long press that is a click, too.</summary>
    public Action<int>? Clicked { get; set; }
    public Action<int>? LongPressed { get; set; }
    /// <summary>Gets the section's key.</summary>
    public Action<string>? TitleClicked { get; set; }
    public int Columns => _columns;

    /// <summary>A page gives its content before it is on the screen.</summary>
    void Prepare()
    {
        if (_rows.LengthOf != null) return;
        _rows.SetViews<ItemSectionView, ItemSection>(_section, (view, section) => view.Show(section, this));
        _rows.LengthOf = item => item is ItemSection section
            ? (section.TitleIds.Length > 0 ? TitleHeight : 0) + (section.IsExpanded ? ItemSectionView.LengthOf(section.Items.Count, _columns) + Below : 0) : 0;
    }

    public void Show(IReadOnlyList<ItemSection> sections)
    {
        Prepare();
        _sections = sections;
        _rows.SetContent(sections, section => section.Key);
    }

    /// <summary>A lesson is about it: the list shows it, and stands still.</summary>
    public int? LessonItem
    {
        set
        {
            _rows.ScrollView!.Enabled = value == null;
            if (value is { } id && _sections.FirstOrDefault(section => section.Items.Any(item => item.Id == id)) is { } section) _rows.ScrollTo(section.Key);
        }
    }

    /// <summary>For lessons to point at; nothing while it is out of sight.</summary>
    public SceneObject? GetCell(int itemId)
    {
        SceneObject? found = null;
        _rows.ForEachView((_, view) => found ??= view.Object.Get<ItemSectionView>()?.GetCell(itemId));
        return found;
    }
}

/// <summary>A title over a grid.</summary>
public sealed class ItemSectionView : Component
{
    const float Cell = 112, Gap = 12;

    [SceneField] SceneObject _title = null!, _set = null!;
    [SceneField] ColoredIcon _setIcon = null!;
    [SceneField] LocalizableText _name = null!, _note = null!;
    [SceneField] RectTransform _arrow = null!;
    [SceneField] Button _button = null!;
    [SceneField] RecycledGrid _grid = null!;
    [SceneField] Template _cell = null!;
    ItemSectionList? _list;
    ItemSection? _section;

    public static float LengthOf(int count, int columns) => (count + columns - 1) / columns * (Cell + Gap) - Gap;

    public SceneObject? GetCell(int itemId) => _grid.GetView(itemId)?.Object;

    protected override void Awake()
    {
        _grid.SetViews<ItemCell, SectionItem>(_cell, (cell, item) => cell.Show(item, _list!));
        _button.Clicked += () => _list!.TitleClicked?.Invoke(_section!.Key);
    }

    public void Show(ItemSection section, ItemSectionList list)
    {
        (_section, _list) = (section, list);
        bool hasTitle = section.TitleIds.Length > 0;
        _title.SetActive(hasTitle);
        if (hasTitle) _name.IDS = section.TitleIds;
        _note.Object.SetActive(section.NoteIds.Length > 0);
        if (section.NoteIds.Length > 0) _note.IDS = section.NoteIds;
        _set.SetActive(section.GearSet.Length > 0);
        if (section.GearSet.Length > 0) _setIcon.Setup(section.GearSet);
        _arrow.Rotation = section.IsExpanded ? 0 : 180;
        _grid.Rect.AnchoredPosition = new(_grid.Rect.AnchoredPosition.X, hasTitle ? -ItemSectionList.TitleHeight - Gap : 0);
        _grid.Columns = list.Columns;
        _grid.Object.SetActive(section.IsExpanded);
        _grid.SetContent(section.IsExpanded ? section.Items : [], item => item.Id);
    }
}

/// <summary>One thing in the grid: to tap, or to hold for more about it.</summary>
public sealed class ItemCell : Component
{
    [SceneField] ItemIcon _icon = null!;
    [SceneField] SceneObject _tick = null!;
    [SceneField] LongPressButton _button = null!;
    ItemSectionList? _list;
    SectionItem? _item;

    protected override void Awake()
    {
        _button.Clicked += () => _list!.Clicked?.Invoke(_item!.Id);
        _button.LongPressed += () => (_list!.LongPressed ?? _list.Clicked)?.Invoke(_item!.Id);
    }

    public void Show(SectionItem item, ItemSectionList list)
    {
        _list = list;
        if (item == _item) return;
        _item = item;
        _icon.Setup(item.Look);
        (_icon.Selected, _icon.Notification, _icon.Equipped) = (item.IsSelected, item.IsNew, item.IsWorn);
        _tick.SetActive(item.IsTicked);
    }
}
