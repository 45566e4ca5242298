using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Services.Shop;
using Thornvale.Shop.Shop.Categories;
using Thornvale.Shop.Shop.Items;

namespace Thornvale.Shop.Shop;

/// <summary>A tab for each kind of offer, and what the chosen one sells.</summary>
public sealed class ShopPanel(IEnumerable<IShopCategoryModel> categories, ShopCommonModel common, PurchaseService store, Gamestate gamestate, SignalBus signals,
    ToastManager2 toasts, YadService yad, BackButtonManager back, AnalyticsManager analytics) : SelectableModelBase, IChanges
{
    static readonly (ShopItemCategory Category, string Label)[] Tabs =
    [
        (ShopItemCategory.BANK, "shop.tab.bank"), (ShopItemCategory.PACKS, "shop.tab.packs"), (ShopItemCategory.GEMS, "shop.tab.gems"),
        (ShopItemCategory.POTIONS, "shop.tab.potions"), (ShopItemCategory.SPECIAL, "shop.tab.special"), (ShopItemCategory.SUBSCRIPTIONS, "shop.tab.subscriptions"),
    ];

    /// <summary>Other offers, or another tab.</summary>
    public event Action? OnChange;

    public GenericTabBar TabBar => field ??= new(index => SwitchTab(Tabs[index].Category), Tabs.Select(tab => tab.Label));
    public ShopItemCategory ActiveCategory { get; private set; } = ShopItemCategory.BANK;
    public IReadOnlyList<IShopListed> Items { get; private set; } = [];

    /// <summary>Nothing while the store is closed.</summary>
    public string? Purse => store.State == StoreState.READY ? store.Purse : null;

    /// <summary>The offer that the player came for, until he has been led to it.</summary>
    public string InitialItem { get; private set; } = "";

    public void Open(ShopItemCategory category, string item)
    {
        (ActiveCategory, InitialItem) = (category, item);
        Refresh();
    }

    public string TakeInitialItem()
    {
        if (store.State == StoreState.CONNECTING) return ""; // it may come with the prices
        var item = InitialItem;
        InitialItem = "";
        return item;
    }

    public override void Selected()
    {
        Refresh();
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(Refresh));
        store.Changed += Refresh;
        DisposeOnDeselect(new GenericDisposable(() => store.Changed -= Refresh));
    }

    void SwitchTab(ShopItemCategory category)
    {
        if (category != ActiveCategory && category == ShopItemCategory.SPECIAL && GetSections(category).Count == 0)
            toasts.Show(new Toast { Description = "shop.toast.no_special_offer" });
        else
        {
            ActiveCategory = category;
            Refresh();
            back.SetActiveFeature(ApplicationFeatures.SHOP, new ShopSceneParameters { Tab = ActiveCategory }); // who returns finds it as it is
        }
        yad.ReportAction("tab_switch_shop").Forget();
        analytics.Send(analytics.ShopEvents.TabSwitch(ActiveCategory));
    }

    void Refresh()
    {
        Items = GetSections(ActiveCategory);
        var isEmpty = Items.Count == 0 && store.State != StoreState.CONNECTING; // or else it waits for its prices
        if (isEmpty && ActiveCategory != ShopItemCategory.BANK) Items = GetSections(ActiveCategory = ShopItemCategory.BANK);
        foreach (var (button, (category, _)) in TabBar.Buttons.Zip(Tabs))
        {
            // There is always a place for special offers; all others are there when they have something.
            button.Visible = category is ShopItemCategory.BANK or ShopItemCategory.SPECIAL || category == ActiveCategory || GetSections(category).Count > 0;
            button.Notification = gamestate.NotificationCollection.CheckNotification<CrmPromotionNotificationDetails>(
                news => news.Type is NotificationType.NEW_CRM_PROMOTION or NotificationType.FREE_CRM_PROMOTION
                    && category == (news.PromotionId == 0 ? ShopItemCategory.PACKS : ShopItemCategory.SPECIAL));
        }
        TabBar.SelectTab(Array.FindIndex(Tabs, tab => tab.Category == ActiveCategory));
        OnChange?.Invoke();
    }

    IReadOnlyList<IShopListed> GetSections(ShopItemCategory category) =>
        categories.FirstOrDefault(model => model.Category == category)?.GetSections() ?? common.GetSections(category);
}
