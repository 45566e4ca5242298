namespace Thornvale.Client.Ui.Kit;

/// <summary>A place in the bar below the main screens. The chosen one rises on gold.</summary>
public sealed class NavigationButton : KitPiece, IClickable
{
    const float Small = 84, Large = 104;
    [SceneField] Image _icon = null!;
    [SceneField] Text _label = null!;
    [SceneField] SceneObject _gold = null!, _dot = null!, _lock = null!;

    public Sprite? Icon { get; set { field = value; Refresh(); } }
    public string Label { get; set { field = value; Refresh(); } } = "";
    /// <summary>The key of a text, in place of the words.</summary>
    [TextKey] public string LabelIds { get; set { field = value; Refresh(); } } = "";
    public bool Selected { get; set { field = value; Refresh(); } }
    public bool Notification { get; set { field = value; Refresh(); } }
    public bool Locked { get; set { field = value; Refresh(); } }

    protected override void Show()
    {
        _gold.SetActive(Selected);
        _icon.SetSprite(Icon);
        _icon.Grey = Locked;
        _icon.Rect.SetSize(new(Selected ? Large : Small));
        _label.SetText(Label, LabelIds);
        _label.FontSize = Selected ? 28 : 26;
        _label.Color = Locked ? Palette.TextOff : Selected ? Palette.Text : Palette.TextSoft;
        _dot.SetActive(Notification);
        _lock.SetActive(Locked);
    }
}
