namespace Thornvale.Client.Ui.Kit;

/// <summary>
/// The frame of every window: gold edge, thorns, title and close button. What stands in it goes into the slot, its buttons into the slot
/// "buttons", which centres them at the lower edge.
/// </summary>
public sealed class WindowFrame : KitPiece
{
    [SceneField] TitleRibbon _ribbon = null!;
    [SceneField] Button _close = null!;
    [SceneField] SceneObject _thorn = null!;

    public string Title { get; set { field = value; Refresh(); } } = "";
    /// <summary>The key of a text, in place of the words.</summary>
    [TextKey] public string TitleIds { get; set { field = value; Refresh(); } } = "";
    /// <summary>Without a close button a thorn takes its corner.</summary>
    public bool Closeable { get; set { field = value; Refresh(); } } = true;

    /// <summary>For lessons to point at.</summary>
    public RectTransform CloseButton => _close.Rect;
    public event Action? CloseClicked;

    protected override void Awake()
    {
        _close.Clicked += () => CloseClicked?.Invoke();
        base.Awake();
    }

    protected override void Show()
    {
        (_ribbon.Title, _ribbon.TitleIds) = (Title, TitleIds);
        _ribbon.Object.SetActive(Title.Length > 0 || TitleIds.Length > 0);
        _close.Object.SetActive(Closeable);
        _thorn.SetActive(!Closeable);
    }
}
