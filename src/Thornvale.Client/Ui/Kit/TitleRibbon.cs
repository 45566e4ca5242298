namespace Thornvale.Client.Ui.Kit;

/// <summary>The ribbon that names a window or a screen. It is as wide as its title needs.</summary>
public sealed class TitleRibbon : KitPiece
{
    [SceneField] Text _text = null!;

    public string Title { get; set { field = value; Refresh(); } } = "";
    /// <summary>The key of a text, in place of the words.</summary>
    [TextKey] public string TitleIds { get; set { field = value; Refresh(); } } = "";

    protected override void Show() => _text.SetText(Title, TitleIds);
}
