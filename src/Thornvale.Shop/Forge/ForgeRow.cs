namespace Thornvale.Shop;

/// <summary>What can be made, and how many of its pieces are there. Held, it tells more.</summary>
public sealed class ForgeRow : Component
{
    [SceneField] LongPressButton _row = null!;
    [SceneField] JigsawIcon _icon = null!;
    [SceneField] Text _name = null!, _note = null!, _amount = null!;
    [SceneField] ActionButton _open = null!;
    [SceneField] SceneObject _ready = null!;
    [SceneField] DotNotificationComponent _news = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] ForgeMainPanel _forge = null!;
    ForgeItem? _item;

    protected override void Awake()
    {
        _row.Subscribe(() => _forge.Open(_item!));
        _row.SubscribeLongPress(() => _forge.ShowDetails(_item!));
        _open.Subscribe(() => _forge.Open(_item!));
    }

    public void Show(ForgeItem item)
    {
        _item = item;
        _icon.Show(item);
        (_name.Value, _note.Value) = (item.Name, item.Note);
        _amount.ShowPieces(item, _texts);
        _ready.SetActive(item.IsReady);
        (_open.LabelIds, _open.Appearance) = item.IsReady
            ? ("forge.row.forge", ButtonConfig.AppearanceType.PURCHASE) : ("forge.row.look", ButtonConfig.AppearanceType.UNIMPORTANT);
        _news.Setup(item.IsNew);
    }
}
