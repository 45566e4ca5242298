using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Teams;

/// <summary>Lists only heroes of some colours.</summary>
public sealed class ColorToggle : KitPiece, IClickable
{
    [SceneField] Image _stone = null!;
    [SceneField] SceneObject _halo = null!;
    /// <summary>One for each tile colour.</summary>
    [SceneField] Sprite[] _stones = [];

    public TileColor TileColor { get; set { field = value; Refresh(); } }
    public bool Selected { get; set { field = value; Refresh(); } }

    protected override void Show()
    {
        _stone.Sprite = _stones.For(TileColor);
        _halo.SetActive(Selected);
    }
}
