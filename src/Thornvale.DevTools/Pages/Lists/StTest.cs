namespace Thornvale.DevTools;

/// <summary>A page that tries lists in the rows of a list by keys.</summary>
public sealed class StTest : Component
{
    [SceneField] RecycledRows _poolableView = null!;
    [SceneField] RectTransform _viewport = null!;
    [SceneField] Template _section = null!;
    /// <summary>Measures the rows.</summary>
    [SceneField] StSectionPresenter _template = null!;
    [SceneField] DebugKeys _keys = null!;
    readonly List<StSection> _testItems = [];

    protected override void Awake()
    {
        _poolableView.SetViews<StSectionPresenter, StSection>(_section, (view, section) => view.Refresh(section));
        _poolableView.LengthOf = section => _template.QueryHeight((StSection)section, _poolableView.Content.Size.X);
        _keys.Add(Key.S, "Add a section", () => Change(AddSection));
        _keys.Add(Key.D, "Take a section", () => Change(() => TakeOne(_testItems)));
        _keys.Add(Key.W, "Add to the first", () => Change(() => AddItem(_testItems.FirstOrDefault()?.Items)));
        _keys.Add(Key.R, "Take from it", () => Change(() => TakeOne(_testItems.FirstOrDefault()?.Items)));
        _keys.AddSizes(_viewport);
    }

    void Change(Action change)
    {
        change();
        _poolableView.SetContent(_testItems, section => section.Name);
    }

    void AddSection()
    {
        var section = new StSection(Name(FreeIds.Next(id => _testItems.Exists(other => other.Name == Name(id)))), []);
        for (var left = Random.Shared.Next(1, 10); left > 0; left--) AddItem(section.Items);
        _testItems.Add(section);

        static string Name(int id) => $"Rnd text {id}";
    }

    static void AddItem(List<StItem>? items)
    {
        if (items == null) return;
        var id = FreeIds.Next(id => items.Exists(item => item.Id == id));
        items.Add(new(id, $"Item{id}", Random.Shared.Next(1, 10)));
    }

    static void TakeOne<T>(List<T>? items)
    {
        if (items is { Count: > 0 }) items.RemoveAt(Random.Shared.Next(items.Count));
    }
}
