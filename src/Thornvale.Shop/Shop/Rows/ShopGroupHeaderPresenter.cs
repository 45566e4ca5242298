using Thornvale.Shop.Shop.Items;

namespace Thornvale.Shop.Shop.Rows;

public sealed class ShopGroupHeaderPresenter : PanelBase<ShopGroupHeader>
{
    [SceneField] Heading _heading = null!;
    [SceneField] Image _icon = null!;
    /// <summary>Groups without one have the first.</summary>
    [SceneField] List<ShopGroupIcon> _icons = null!;

    protected override void BindModel()
    {
        _heading.TitleIds = LocalizationHelper.ShopHeaderLabel(Model.Group);
        _icon.Sprite = (_icons.Find(icon => icon.Group == Model.Group) ?? _icons[0]).Sprite;
    }
}

public sealed class ShopGroupIcon
{
    public string Group { get; set; } = "";
    public Sprite Sprite { get; set; } = null!;
}
