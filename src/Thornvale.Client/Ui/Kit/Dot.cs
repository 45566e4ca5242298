using Thornvale.Stage;

namespace Thornvale.Client.Ui.Kit;

/// <summary>Something waits here: an exclamation mark or a number on the upper right corner of its owner.</summary>
public sealed class Dot : KitPiece
{
    [SceneField] Text _text = null!;

    public string Value { get; set { field = value; Refresh(); } } = "!";

    protected override void Show() => _text.Value = Value;
}
