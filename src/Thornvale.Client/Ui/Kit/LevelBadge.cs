namespace Thornvale.Client.Ui.Kit;

/// <summary>A level on the hexagon of its tile colour.</summary>
public sealed class LevelBadge : KitPiece
{
    [SceneField] Image _image = null!;
    [SceneField] Text _text = null!;
    /// <summary>One for each tile colour.</summary>
    [SceneField] Sprite[] _colors = [];

    public int Level { get; set { field = value; Refresh(); } }
    public TileColor TileColor { get; set { field = value; Refresh(); } } = TileColor.NEUTRAL;

    protected override void Show()
    {
        _image.Sprite = _colors.For(TileColor);
        _text.Value = $"{Level}";
    }
}
