namespace Thornvale.Client.Ui.Kit;

/// <summary>A way into a feature at the side of a screen: its picture over a plaque with its name. In a group it is as wide as its words.</summary>
public sealed class SideIcon : KitPiece, IClickable, IContentSize
{
    [SceneField] Image _frame = null!, _icon = null!;
    [SceneField] Plaque _plaque = null!;
    [SceneField] HorizontalGroup _words = null!;
    [SceneField] SceneObject _dot = null!;
    [SceneField] Sprite _on = null!, _offFrame = null!;

    public Sprite? Icon { get; set { field = value; Refresh(); } }
    public string Label { get; set { field = value; Refresh(); } } = "";
    /// <summary>The key of a text, in place of the words.</summary>
    [TextKey] public string LabelIds { get; set { field = value; Refresh(); } } = "";
    /// <summary>The time that is left, below the name.</summary>
    public string Note { get; set { field = value; Refresh(); } } = "";
    public bool Notification { get; set { field = value; Refresh(); } }
    public bool Off { get; set { field = value; Refresh(); } }

    public float ContentSize(int axis) => _words.ContentSize(axis);

    protected override void Show()
    {
        _frame.Sprite = Off ? _offFrame : _on;
        _icon.SetSprite(Icon);
        _icon.Grey = Off;
        (_plaque.Label, _plaque.LabelIds, _plaque.Note, _plaque.Off) = (Label, LabelIds, Note, Off);
        _plaque.Object.SetActive(Label.Length > 0 || LabelIds.Length > 0);
        _dot.SetActive(Notification);
    }
}
