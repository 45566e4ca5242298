namespace Thornvale.Client.Ui.Kit;

/// <summary>A small dark label with a gold line, under map tiles and side icons.</summary>
public sealed class Plaque : KitPiece
{
    [SceneField] Image _image = null!;
    [SceneField] Text _text = null!, _note = null!;
    [SceneField] Sprite _on = null!, _offGround = null!;

    public string Label { get; set { field = value; Refresh(); } } = "";
    /// <summary>The key of a text, in place of the words.</summary>
    [TextKey] public string LabelIds { get; set { field = value; Refresh(); } } = "";
    /// <summary>A second line, such as the time that is left.</summary>
    public string Note { get; set { field = value; Refresh(); } } = "";
    public bool Off { get; set { field = value; Refresh(); } }

    protected override void Show()
    {
        _image.Sprite = Off ? _offGround : _on;
        _text.SetText(Label, LabelIds);
        _note.SetText(Note);
        _text.Color = Off ? Palette.TextSoft : Palette.Text;
    }
}
