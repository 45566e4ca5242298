namespace Thornvale.Client.Ui.Kit;

/// <summary>A box to tick, with its label. Bind the Toggle on the same object.</summary>
public sealed class CheckBox : KitPiece, IClickable
{
    [SceneField] Text _text = null!;

    public string Label { get; set { field = value; Refresh(); } } = "";
    /// <summary>The key of a text, in place of the words.</summary>
    [TextKey] public string LabelIds { get; set { field = value; Refresh(); } } = "";

    protected override void Show() => _text.SetText(Label, LabelIds);
}
