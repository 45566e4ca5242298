namespace Thornvale.Client.Ui.Kit;

/// <summary>A row of a list: icon at the left, name and one soft line, and in its slot at the right what can be done.</summary>
public sealed class ListRow : KitPiece
{
    [SceneField] Image _ground = null!, _icon = null!;
    [SceneField] Text _title = null!, _note = null!;
    [SceneField] SceneObject _halo = null!;
    [SceneField] Sprite _on = null!, _offGround = null!;

    public Sprite? Icon { get; set { field = value; Refresh(); } }
    public string Title { get; set { field = value; Refresh(); } } = "";
    /// <summary>The key of a text, in place of the words.</summary>
    [TextKey] public string TitleIds { get; set { field = value; Refresh(); } } = "";
    public string Note { get; set { field = value; Refresh(); } } = "";
    /// <summary>The key of a text, in place of the words.</summary>
    [TextKey] public string NoteIds { get; set { field = value; Refresh(); } } = "";
    public bool Selected { get; set { field = value; Refresh(); } }
    public bool Off { get; set { field = value; Refresh(); } }

    protected override void Show()
    {
        _ground.Sprite = Off ? _offGround : _on;
        _icon.SetSprite(Icon);
        _icon.Grey = Off;
        _title.SetText(Title, TitleIds);
        _title.Color = Off ? Palette.TextOff : Palette.Text;
        _note.SetText(Note, NoteIds);
        _halo.SetActive(Selected);
    }
}
