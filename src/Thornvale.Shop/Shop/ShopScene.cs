using Thornvale.Client.Contracts.Shop;
using static Thornvale.Client.Contracts.Shop.ShopSceneParameters;

namespace Thornvale.Shop.Shop;

/// <summary>Opens the shop where it sells what the player came for.</summary>
public sealed class ShopScene(RootSceneHelper rootSceneHelper, ShopPanel panel, SoundsManager sounds, WindowNotificationsManager news,
    ActiveFeaturesService switches) : NavigationElementBase
{
    public override Task StartUp(object? parameters)
    {
        news.AllowedNotification = [NotificationType.SUBSCRIPTION_PROBLEM, NotificationType.FIRST_PURCHASE_REWARD];
        sounds.PlayMusic(Music.Menu);
        Open(parameters as ShopSceneParameters ?? new());
        return rootSceneHelper.SetupDefault(panel, showBack: true, BottomBar.Button.NONE, showTopBar: false, isPlusVisible: false,
            CurrencyType.COIN, CurrencyType.GOLD, CurrencyType.APPLE);
    }

    /// <summary>Who lacks gems for an offer is led here from here.</summary>
    public override Task Restart(object? parameters)
    {
        if (parameters is ShopSceneParameters wanted) Open(wanted);
        return Task.CompletedTask;
    }

    void Open(ShopSceneParameters parameters)
    {
        var (category, item) = switches.IsFeatureActive(Features.DISABLE_SHOP) ? PlaceOf(Mode.ENERGY)
            : parameters.Tab is { } tab ? (tab, "") : PlaceOf(parameters.OpenMode);
        panel.Open(category, item);
    }

    static (ShopItemCategory Category, string Item) PlaceOf(Mode mode) => mode switch
    {
        Mode.HARD_CURRENCY => (ShopItemCategory.BANK, "gems_6"),
        Mode.SOFT_CURRENCY => (ShopItemCategory.BANK, "coins_1"),
        Mode.FREE_SCROLLS => (ShopItemCategory.PACKS, "free_bronze_scroll"),
        Mode.PLATINUM_SCROLL => (ShopItemCategory.PACKS, "platinum_scroll_pack"),
        Mode.ENERGY or Mode.BOOSTS => (ShopItemCategory.GEMS, "energy_refill"),
        Mode.APPLES => (ShopItemCategory.GEMS, "apples_1"),
        Mode.ORBS => (ShopItemCategory.GEMS, "orb_red_1"),
        Mode.SPECIAL_OFFERS => (ShopItemCategory.SPECIAL, ""),
        Mode.SUBSCRIPTIONS => (ShopItemCategory.SUBSCRIPTIONS, ""),
        _ => (ShopItemCategory.BANK, "gems_1"), // from its beginning
    };
}
