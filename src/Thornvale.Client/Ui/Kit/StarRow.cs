namespace Thornvale.Client.Ui.Kit;

/// <summary>So many stars out of so many places. Awakened ones lie over the first of them, blood stars over those.</summary>
public sealed class StarRow : KitPiece
{
    [SceneField] Sprite _on = null!, _awakened = null!, _blood = null!, _off = null!;
    [SceneField] Template _star = null!;
    readonly List<Image> _stars = [];

    public int Count { get; set { field = value; Refresh(); } }
    public int Awakened { get; set { field = value; Refresh(); } }
    public int Blood { get; set { field = value; Refresh(); } }
    /// <summary>Places, also the empty ones.</summary>
    public int Of { get; set { field = value; Refresh(); } }
    public bool Off { get; set { field = value; Refresh(); } }
    public float StarSize { get; set { field = value; Refresh(); } } = 30;

    int Places => Math.Max(Math.Max(Count, Awakened), Of);

    protected override void Show()
    {
        while (_stars.Count < Places) _stars.Add(_star.Instantiate<Image>(Object));
        for (int i = 0; i < _stars.Count; i++)
        {
            _stars[i].Object.SetActive(i < Places);
            (_stars[i].Sprite, _stars[i].Grey) = (Look(i), Off);
            _stars[i].Rect.SetSize(new(StarSize));
            _stars[i].Object.Get<LayoutElement>()!.PreferredWidth = StarSize; // less where room lacks
        }
    }

    Sprite Look(int place) => place < Blood ? _blood : place < Awakened ? _awakened : place < Count ? _on : _off;

    /// <summary>Stars that are won or lost swell, change, and settle.</summary>
    public Tween ChangeTo(int count, int awakened, int blood = 0)
    {
        Sprite[] before = [.. _stars.Select(star => star.Sprite!)];
        (Count, Awakened, Blood) = (count, awakened, blood);
        var change = new Sequence().For(this);
        for (int i = 0; i < before.Length && i < Places; i++)
        {
            var (star, now) = (_stars[i], Look(i));
            if (before[i] == now) continue;
            star.Sprite = before[i];
            change.Join(new Sequence().Append(star.Rect.ScaleTo(1.2f, .3f)).Append(() => star.Sprite = now).Append(star.Rect.ScaleTo(1, .3f)));
        }
        return change;
    }
}
