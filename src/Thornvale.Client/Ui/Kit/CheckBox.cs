using Thornvale.Stage;

namespace Thornvale.Client.Ui.Kit;

/// <summary>A box to tick, with its label. Bind the Toggle on the same object.</summary>
public sealed class CheckBox : KitPiece
{
    [SceneField] Text _text = null!;

    public string Label { get; set { field = value; Refresh(); } } = "";

    protected override void Show() => _text.SetText(Label);
}
