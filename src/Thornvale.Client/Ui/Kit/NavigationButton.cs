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
    public bool Chosen { get; set { field = value; Refresh(); } }
    public bool News { get; set { field = value; Refresh(); } }
    public bool Locked { get; set { field = value; Refresh(); } }

    protected override void Show()
    {
        _gold.SetActive(Chosen);
        _icon.SetSprite(Icon);
        _icon.Grey = Locked;
        _icon.Rect.SetSize(new(Chosen ? Large : Small));
        _label.SetText(Label, LabelIds);
        _label.FontSize = Chosen ? 28 : 26;
        _label.Color = Locked ? Palette.TextOff : Chosen ? Palette.Text : Palette.TextSoft;
        _dot.SetActive(News);
        _lock.SetActive(Locked);
    }
}
