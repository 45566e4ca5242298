using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>
/// Where nothing is yet: a shelf that keeps a place for the thing, one sentence, and perhaps a button that leads to where it comes from.
/// </summary>
public sealed class EmptyPlace : KitPiece, IClickable
{
    [SceneField] Image _ground = null!, _icon = null!;
    [SceneField] SceneObject _cat = null!;
    [SceneField] Text _note = null!;
    [SceneField] ActionButton _button = null!;

    /// <summary>What will stand here.</summary>
    public Sprite? Icon { get; set { field = value; Refresh(); } }
    public string Note { get; set { field = value; Refresh(); } } = "";
    /// <summary>The key of a text, in place of the words.</summary>
    [TextKey] public string NoteIds { get; set { field = value; Refresh(); } } = "";
    /// <summary>Of the button; without one there is none.</summary>
    [TextKey] public string LabelIds { get; set { field = value; Refresh(); } } = "";
    /// <summary>A panel of its own, for places that don't lie in one.</summary>
    public bool Framed { get; set { field = value; Refresh(); } }
    /// <summary>Whether the cat has the shelf until then. She can't be at two places of one screen.</summary>
    public bool Cat { get; set { field = value; Refresh(); } } = true;

    Button IClickable.Button => ((IClickable)_button).Button;

    protected override void Show()
    {
        _ground.Enabled = Framed;
        _icon.Sprite = Icon;
        _cat.SetActive(Cat);
        _note.SetText(Note, NoteIds);
        _button.LabelIds = LabelIds;
        _button.Object.SetActive(LabelIds.Length > 0);
    }
}
