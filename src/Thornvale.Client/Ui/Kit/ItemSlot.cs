namespace Thornvale.Client.Ui.Kit;

/// <summary>A place for one thing: empty it is dark and sunk, filled it takes the colour of the rarity.</summary>
public sealed class ItemSlot : KitPiece
{
    [SceneField] Image _ground = null!, _icon = null!;
    [SceneField] Text _amount = null!;
    [SceneField] SceneObject _halo = null!, _pictures = null!;
    /// <summary>One for each rarity.</summary>
    [SceneField] Sprite[] _rarities = [];
    [SceneField] Sprite _empty = null!, _offGround = null!;

    public Sprite? Icon { get; set { field = value; Refresh(); } }
    public string Amount { get; set { field = value; Refresh(); } } = "";
    public CreatureRarity Rarity { get; set { field = value; Refresh(); } }
    public bool Selected { get; set { field = value; Refresh(); } }
    public bool Off { get; set { field = value; Refresh(); } }

    protected override void Show()
    {
        _ground.Sprite = Off ? _offGround : _rarities.For(Rarity) ?? _empty;
        _icon.SetSprite(Icon);
        _icon.Grey = Off;
        foreach (var image in _pictures.GetAllInChildren<Image>(includeInactive: true)) image.Grey = Off;
        _amount.SetText(Amount);
        _amount.Color = Off ? Palette.TextOff : Palette.Text;
        _halo.SetActive(Selected);
    }
}
