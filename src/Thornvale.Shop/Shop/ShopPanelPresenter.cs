using System.Numerics;
using Thornvale.Client.Services.Promotions;
using Thornvale.Shop.Offers;
using Thornvale.Shop.Offers.Bonuses;
using Thornvale.Shop.Shop.Gallery;
using Thornvale.Shop.Shop.Items;
using Thornvale.Shop.Shop.Rows;
using Thornvale.Shop.Shop.Terms;

namespace Thornvale.Shop.Shop;

public sealed class ShopPanelPresenter : PanelBase<ShopPanel>
{
    const string Art = "local_shop";

    [SceneField] GenericTabBarPresenter _tabs = null!;
    [SceneField] ShopItemList _list = null!;
    [SceneField] Attendant _keeper = null!;
    [SceneField] LocalizableText _purse = null!;
    [SceneField] PresenterMap _presenterMap = null!;
    [SceneField] LayoutAdjuster _layout = null!;
    [SceneField] Template _header = null!, _item = null!, _loneItem = null!, _wideItem = null!, _gallery = null!, _firstPurchase = null!, _battlePass = null!;
    [SceneField] Template _prime = null!, _subscription = null!, _primeItem = null!, _terms = null!;
    [Inject] AssetBundleManager _bundles = null!;
    [Inject] ShopWindowHelper _offers = null!;
    [Inject] Templates _templates = null!;
    [Inject] MainLoop _loop = null!;
    [Inject] ILog _log = null!;
    /// <summary>How far down the player was in each tab.</summary>
    readonly Dictionary<ShopItemCategory, Vector2> _positions = [];
    ShopItemCategory _shown;

    public override void Initialize()
    {
        RegisterPresenter(model => model.TabBar, _tabs);
        _keeper.Room = () => _list.FreeRoom;
        Register<ShopGroupHeader, ShopGroupHeaderPresenter>(_header);
        Register<ShopItemBase, LoneShopOfferPresenter>(_loneItem, item => item.Layout == ShopSectionLayout.SINGLE_COLUMN);
        Register<ShopItemBase, OneItemShopOfferPresenter>(_item);
        Register<ShopWideScrollItem, WideScrollShopOfferPresenter>(_wideItem);
        Register<ShopSectionGallery, ShopSectionGalleryPresenter>(_gallery);
        Register<ShopPrimeSection, ShopPrimeSectionPresenter>(_prime);
        Register<ShopSubscriptionItem, ShopSubscriptionItemNewPresenter>(_subscription);
        Register<ShopPrimeItem, ShopPrimeItemPresenter>(_primeItem);
        Register<ShopFirstPurchase, ShopFirstPurchasePresenter>(_firstPurchase);
        Register<ShopBattlePassOfferItem, BattlePassOfferPresenter>(_battlePass);
        Register<ShopTermsSection, ShopTermsSectionPresenter>(_terms);
        foreach (var row in _offers.Rows)
            _presenterMap.Register<ShopSpecialOfferItem>(new PresenterFactory<OfferRowPresenter>(_templates.Get(row), Object), item => item.Kind.Row == row);
        _list.SetPresenters(_presenterMap, keepEqual: true);
    }

    void Register<TModel, TPresenter>(Template template, Func<TModel, bool>? predicate = null) where TModel : class where TPresenter : Component, IPresenter =>
        _presenterMap.Register(new PresenterFactory<TPresenter>(template, Object), predicate);

    protected override void BindModel()
    {
        _bundles.HoldBundle(Art, this, CancelOnUnbind()).Forget();
        DisposeOnUnbind(new GenericDisposable(() => _bundles.ReleaseBundle(Art, this)));
        _layout.ApplyLayout();
        Follow(Model, Refresh);
    }

    protected override void UnbindModel()
    {
        _positions[_shown] = _list.Content.AnchoredPosition;
        _shown = ShopItemCategory.UNDEFINED;
        _list.Clear();
    }

    public override async Task Show(IPresenter? previous, CancellationToken cancel)
    {
        await base.Show(previous, cancel);
        await _loop.NextFrame(cancel); // the list has its places then
        if (HasModel) GoToItem();
    }

    void Refresh()
    {
        var before = _shown;
        if (before != Model.ActiveCategory) _positions[before] = _list.Content.AnchoredPosition;
        _shown = Model.ActiveCategory;
        _purse.Object.SetActive(Model.Purse != null);
        _purse.SetParameters([Model.Purse ?? ""]);
        _list.SetContent(Model.Items.Where(CanShow).ToList(), item => item.Key);
        if (before != _shown)
        {
            _list.ScrollView!.StopMoving();
            _list.Content.AnchoredPosition = _positions.GetValueOrDefault(_shown);
        }
        if (Object.Active) GoToItem();
    }

    void GoToItem() => _list.GoTo(Model.TakeInitialItem());

    /// <summary>A newer server may offer what this client can't draw.</summary>
    bool CanShow(IShopListed item)
    {
        if (_presenterMap.Draws(item)) return true;
        _log.Warn($"The shop has no presenter for {item.Key} ({item.GetType().Name})");
        return false;
    }
}
