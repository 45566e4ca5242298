namespace Thornvale.Shop.Shop.Purchase;

/// <summary>One of the colours that an offer has.</summary>
public sealed class SelectColorButton : KitPiece, IClickable
{
    [SceneField] Image _image = null!;
    [SceneField] SceneObject _selectionMark = null!;
    /// <summary>One for each tile colour.</summary>
    [SceneField] Sprite[] _stones = [];

    public TileColor Color { get; set { field = value; Refresh(); } }
    public bool Selected { get; set { field = value; Refresh(); } }
    /// <summary>There is nothing in this colour.</summary>
    public bool Off { get; set { field = value; Refresh(); } }

    protected override void Show()
    {
        _image.Sprite = _stones.For(Color);
        _image.Grey = Off;
        _selectionMark.SetActive(Selected);
    }
}
