namespace Thornvale.Battles.MultiBattle;

/// <summary>Gear with so many stars is sold, or is not. Small squares tell of which rarities.</summary>
public sealed class GearAutoSellButton : KitPiece, IClickable
{
    [SceneField] Image _ground = null!;
    [SceneField] Text _number = null!;
    [SceneField] SceneObject _squares = null!;
    /// <summary>One for each rarity, from common to legendary.</summary>
    [SceneField] List<Image> _rarities = null!;
    [SceneField] Sprite _plain = null!, _marked = null!;

    public int Stars { get; set { field = value; Refresh(); } }
    public bool Selected { get; set { field = value; Refresh(); } }
    public bool ShowRarities { get; set { field = value; Refresh(); } }
    public IReadOnlyCollection<CreatureRarity> Rarities { get; set { field = value; Refresh(); } } = [];

    protected override void Show()
    {
        _ground.Sprite = Selected ? _marked : _plain;
        _number.Value = $"{Stars}";
        _number.Color = Selected ? Palette.TextGold : Palette.Text;
        _squares.SetActive(ShowRarities);
        foreach (var (i, square) in _rarities.Index())
        {
            var rarity = (CreatureRarity)(i + 1);
            square.Color = RarityColorSet.GetColor(rarity).WithAlpha((byte)(Rarities.Contains(rarity) ? 255 : 40));
        }
    }
}
