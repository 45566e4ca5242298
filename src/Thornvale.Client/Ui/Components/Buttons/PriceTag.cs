using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Components;

/// <summary>The icon of what is counted, and the number at its right.</summary>
public sealed class PriceTag : KitPiece
{
    [SceneField] Text _iconValue = null!;
    [SceneField] Image _icon = null!;
    [SceneField] SceneObject _strikethrough = null!;

    public Sprite? Icon { get; set { field = value; Refresh(); } }
    public string IconValue { get; set { field = value; Refresh(); } } = "";
    /// <summary>The price does not count now.</summary>
    public bool Strikethrough { get; set { field = value; Refresh(); } }
    public bool Off { get; set { field = value; Refresh(); } }
    public float FontSize { get; set { field = value; Refresh(); } } = 38;

    protected override void Show()
    {
        _icon.SetSprite(Icon);
        _icon.Grey = Off;
        _icon.Rect.SetSize(new(FontSize * 1.4f));
        _icon.Object.Get<LayoutElement>()!.PreferredWidth = FontSize * 1.4f;
        _strikethrough.SetActive(Strikethrough);
        _iconValue.SetText(IconValue);
        _iconValue.FontSize = FontSize;
        _iconValue.Color = Off ? Palette.TextOff : Palette.Text;
    }
}
