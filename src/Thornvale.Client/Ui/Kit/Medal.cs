namespace Thornvale.Client.Ui.Kit;

/// <summary>A round portrait in the ring of its tile colour.</summary>
public sealed class Medal : KitPiece
{
    [SceneField] Image _ground = null!, _portrait = null!, _ring = null!;
    /// <summary>One for each tile colour.</summary>
    [SceneField] Sprite[] _grounds = [], _rings = [];

    public Sprite? Portrait { get; set { field = value; Refresh(); } }
    public TileColor TileColor { get; set { field = value; Refresh(); } } = TileColor.NEUTRAL;

    protected override void Show()
    {
        _ground.Sprite = _grounds.For(TileColor);
        _ring.Sprite = _rings.For(TileColor);
        _portrait.SetSprite(Portrait);
    }
}
