namespace Thornvale.Client.Ui.Kit;

/// <summary>Names a part of a screen: gold words and a hairline to the edge.</summary>
public sealed class Heading : KitPiece
{
    [SceneField] Text _text = null!;

    public string Title { get; set { field = value; Refresh(); } } = "";
    /// <summary>The key of a text, in place of the words.</summary>
    [TextKey] public string TitleIds { get; set { field = value; Refresh(); } } = "";

    protected override void Show() => _text.SetText(Title, TitleIds);
}
