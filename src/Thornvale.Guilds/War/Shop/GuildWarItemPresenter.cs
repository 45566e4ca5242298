namespace Thornvale.Guilds.War;

/// <summary>A machine or a trap in the castle's shop.</summary>
public sealed class GuildWarItemPresenter : Component
{
    [SceneField] ImageFromBundle2 _icon = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] Text _amount = null!;
    [SceneField] SceneObject _lock = null!;
    [SceneField] Button _tile = null!;
    [SceneField] ActionButton _buy = null!, _info = null!, _unlock = null!;
    [Inject] LocalizationManager _texts = null!;
    WarGood _item = null!;
    GuildWarBattleItemsTab _shop = null!;

    protected override void Awake()
    {
        _tile.Subscribe(() => _shop.Open(_item));
        _buy.Subscribe(() => _shop.Open(_item));
        _info.Subscribe(() => _shop.Open(_item));
        _unlock.Subscribe(() => _shop.Unlock(_item));
    }

    public void Show(WarGood item, GuildWarBattleItemsTab shop)
    {
        (_item, _shop) = (item, shop);
        var isFull = item.Shown >= shop.LimitPerKind;
        _icon.Setup(AssetPaths.ItemIcon(item.Icon));
        _name.IDS = shop.NameOf(item);
        _amount.Value = _texts.FormatAsScope(item.Shown, shop.LimitPerKind);
        _amount.Color = isFull ? Palette.Gold : Palette.Text;
        _lock.SetActive(item.IsLocked);
        _unlock.Object.SetActive(item.IsLocked && shop.CanBuy);
        _unlock.SetIconWithValue(item.CostToUnlock);
        _buy.Object.SetActive(!item.IsLocked && shop.CanBuy && !isFull);
        _buy.SetIconWithValue(item.Cost with { Cost = item.Cost.Cost * shop.Step });
        _info.Object.SetActive(!_buy.Object.ActiveSelf && !_unlock.Object.ActiveSelf);
    }
}
