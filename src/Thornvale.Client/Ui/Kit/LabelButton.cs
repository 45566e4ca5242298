using Thornvale.Stage;

namespace Thornvale.Client.Ui.Kit;

/// <summary>A button with a label, perhaps an icon before it and a small line below it. Bind the Button on the same object for its clicks.</summary>
public sealed class LabelButton : KitPiece
{
    [SceneField] Button _button = null!;
    [SceneField] ButtonFace _face = null!;
    [SceneField] Image _icon = null!;
    [SceneField] Text _label = null!, _note = null!;

    public ButtonLook Look { get; set { field = value; Refresh(); } }
    public string Label { get; set { field = value; Refresh(); } } = "";
    /// <summary>The key of a text, in place of the words.</summary>
    [TextKey] public string LabelIds { get; set { field = value; Refresh(); } } = "";
    /// <summary>The second line, such as a cost in words.</summary>
    public string Note { get; set { field = value; Refresh(); } } = "";
    /// <summary>The key of a text, in place of the words.</summary>
    [TextKey] public string NoteIds { get; set { field = value; Refresh(); } } = "";
    public Sprite? Icon { get; set { field = value; Refresh(); } }
    public bool Interactable { get; set { field = value; Refresh(); } } = true;

    protected override void Show()
    {
        _face.Look = Look;
        _button.Interactable = Interactable;
        _label.SetText(Label, LabelIds);
        _note.SetText(Note, NoteIds);
        _icon.SetSprite(Icon);
        _icon.Grey = !Interactable;
        _label.Color = Interactable ? Palette.Text : Palette.TextOff;
        _note.Color = Interactable ? Palette.TextGold : Palette.TextOff;
    }
}
