namespace Thornvale.Client.Ui.Widgets;

/// <summary>Heroes by their rarity, the greatest first. It scrolls.</summary>
public sealed class HeroGrid : Component
{
    const float HeaderHeight = 60, RowHeight = 140;

    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [SceneField] int _columns = 5;
    IReadOnlyList<HeroGridRow.Item> _rows = [];

    public event Action<CreatureConfig>? Clicked, LongPressed;

    /// <summary>How long it would be without scrolling.</summary>
    public float ContentHeight => _rows.Sum(Length) + _list.Gap * Math.Max(0, _rows.Count - 1);

    /// <summary>The hero who wears a halo.</summary>
    public string Selected
    {
        get;
        set
        {
            field = value;
            Fill();
        }
    } = "";

    /// <param name="heroes">In the order in which they stand within their rarity.</param>
    public void Show(IEnumerable<CreatureConfig> heroes)
    {
        _rows = [.. heroes.GroupBy(hero => hero.Rarity).OrderByDescending(group => group.Key).SelectMany(group =>
            group.Chunk(_columns).Select((some, number) => new HeroGridRow.Item(group.Key, number + 1, some)).Prepend(new(group.Key, 0, [])))];
        Fill();
    }

    static float Length(HeroGridRow.Item row) => row.IsHeader ? HeaderHeight : RowHeight;

    internal void Click(CreatureConfig hero) => Clicked?.Invoke(hero);
    internal void LongPress(CreatureConfig hero) => (LongPressed ?? Clicked)?.Invoke(hero);

    void Fill()
    {
        if (_list.LengthOf == null) // a panel is filled before it is shown
        {
            _list.LengthOf = row => Length((HeroGridRow.Item)row);
            _list.SetViews<HeroGridRow, HeroGridRow.Item>(_row, (view, row) => view.Show(row, this));
        }
        _list.SetContent(_rows, row => row.Key);
    }
}
