using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A tab. The active one is gold and touches its panel; its owner says which one that is.</summary>
public class TabBarButton : KitPiece, IClickable
{
    [SceneField] Button _button = null!;
    [SceneField] Image _icon = null!;
    [SceneField] Text _label = null!;
    [SceneField] SceneObject _image = null!, _overpaint = null!;
    [SceneField] DotNotificationComponent _notification = null!;

    public string Label { get; set { field = value; Refresh(); } } = "";
    /// <summary>The key of a text, in place of the words.</summary>
    [TextKey] public string LabelIds { get; set { field = value; Refresh(); } } = "";
    public Sprite? Icon { get; set { field = value; Refresh(); } }
    public bool Selected { get; set { field = value; Refresh(); } }
    public bool Notification { get; set { field = value; Refresh(); } }
    public bool Interactable { get => _button.Interactable; set => _button.Interactable = value; }

    public void Setup(bool active) => Selected = active;
    /// <param name="label">Words, not a key.</param>
    public void Setup(bool active, string label) => (Selected, Label) = (active, label);

    protected override void Show()
    {
        _image.SetActive(!Selected);
        _overpaint.SetActive(Selected);
        _label.SetText(Label, LabelIds);
        _label.Color = Selected ? Palette.TextOnGold : Palette.TextSoft;
        _label.Outline = !Selected;
        _icon.SetSprite(Icon);
        _notification.Setup(Notification);
    }
}
