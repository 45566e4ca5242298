namespace Thornvale.Client.Ui.Kit;

/// <summary>So many stars out of so many places.</summary>
public sealed class StarRow : KitPiece
{
    [SceneField] Sprite _on = null!, _off = null!;
    [SceneField] Template _star = null!;
    readonly List<Image> _stars = [];

    public int Count { get; set { field = value; Refresh(); } }
    /// <summary>Places, also the empty ones.</summary>
    public int Of { get; set { field = value; Refresh(); } }
    public float StarSize { get; set { field = value; Refresh(); } } = 30;

    protected override void Show()
    {
        int places = Math.Max(Count, Of);
        while (_stars.Count < places) _stars.Add(_star.Instantiate<Image>(Object));
        for (int i = 0; i < _stars.Count; i++)
        {
            _stars[i].Object.SetActive(i < places);
            _stars[i].Sprite = i < Count ? _on : _off;
            _stars[i].Rect.SetSize(new(StarSize));
            _stars[i].Object.Get<LayoutElement>()!.PreferredWidth = StarSize; // less where room lacks
        }
    }
}
