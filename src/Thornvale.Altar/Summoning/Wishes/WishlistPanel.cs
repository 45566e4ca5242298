using static Thornvale.Client.Analytics.PortalEvents;

namespace Thornvale.Altar.Summoning.Wishes;

/// <summary>All heroes for whom the player can hope. He picks one, and pays for the hope.</summary>
public sealed class WishlistPanel : SelectableModelBase
{
    readonly WishlistService _wishes;
    readonly WindowStack _windowStack;
    readonly NotEnoughResources _resources;
    readonly ApplicationNavigation _navigation;
    readonly ToastManager2 _toasts;
    readonly CreatureWindowManager _creatureWindows;
    readonly AnalyticsManager _analytics;
    readonly CustomButton _choose;

    public WishlistPanel(WishlistService wishes, WindowStack windowStack, NotEnoughResources resources, ApplicationNavigation navigation, ToastManager2 toasts,
        CreatureWindowManager creatureWindows, AnalyticsManager analytics)
    {
        (_wishes, _windowStack, _resources, _navigation) = (wishes, windowStack, resources, navigation);
        (_toasts, _creatureWindows, _analytics) = (toasts, creatureWindows, analytics);
        _choose = new(Choose, new() { Label = "altar.wishlist.bottom_bar_button.label", Appearance = ButtonConfig.AppearanceType.PURCHASE },
            () => _toasts.Show(new Toast { Description = "altar.wishlist.not_selected_toast" }));
        Bar = new("Wishlist", navigation, analytics, _choose);
        RarityFilter.OnRefresh += () => OnChange?.Invoke();
    }

    public event Action? OnChange;

    public CustomActionBottomBar Bar { get; }
    public FilterSection<CreatureRarity> RarityFilter { get; } =
        new("altar.wishlist.filter", [CreatureRarity.LEGENDARY, CreatureRarity.EPIC, CreatureRarity.RARE, CreatureRarity.UNCOMMON, CreatureRarity.COMMON]);
    public IEnumerable<CreatureConfig> Heroes => _wishes.GetPossibleHeroes().Where(hero => RarityFilter.ActiveFilters.Contains(hero.Rarity));
    public CreatureConfig? WishlistHero => _wishes.GetWishlistHero();

    /// <summary>Whom the player has clicked.</summary>
    public CreatureConfig? Picked { get; private set; }

    public override void Selected() => Pick(null);

    public override void Deselected()
    {
        Report(HeroWishlistWindow.WISHLIST, HeroWishlistAction.CLOSE);
        base.Deselected();
    }

    /// <summary>Another click lets him go again.</summary>
    public void OnHeroClick(CreatureConfig hero) => Pick(hero == Picked ? null : hero);

    public void ShowHero(CreatureConfig hero) => _creatureWindows.OpenBasicHeroWindow(hero, CreatureWindowLocation.WISHLIST).Forget();

    public Task<Result> RemoveHero() => Ask(HeroWishlistWindow.REMOVE_CONFIRM, "altar.wishlist.remove_window.title", "altar.wishlist.remove_window.message",
        ButtonConfigHelper.Ok("altar.wishlist.remove_window.button"), () => _wishes.RemoveHero(CancelOnDeselect()));

    public Task OpenInfoWindow() => WishlistInfoWindow.Open(_windowStack, _analytics, _wishes, Picked ?? WishlistHero);

    void Pick(CreatureConfig? hero)
    {
        Picked = hero;
        var price = hero == null ? null : _wishes.GetChangePrice(hero.Rarity);
        (_choose.Config.Enabled, _choose.Config.Price, _choose.Config.Currency) = (hero != null, price?.Cost ?? 0, price?.CurrencyItem ?? "");
        Bar.NotifyChanges();
        OnChange?.Invoke();
    }

    async Task<Result> Choose()
    {
        if (Picked is not { } hero) return Result.Ok;
        if (hero == WishlistHero)
        {
            await WindowsHelper.PushInfoWindow(_windowStack, "altar.wishlist.wishlist_full_message.header", "altar.wishlist.wishlist_full_message.description");
            return Result.Ok;
        }
        var price = _wishes.GetChangePrice(hero.Rarity) ?? default;
        if (!await _resources.Covers(price, "WISHLIST_PANEL")) return Result.Ok;
        if (WishlistHero != null)
            return await Ask(HeroWishlistWindow.REPLACE_CONFIRM, "altar.wishlist.change_window.title", "altar.wishlist.change_window.message",
                ButtonConfigHelper.Buy(price, "altar.wishlist.change_window.button"), () => Set(hero), price.Cost);
        Report(HeroWishlistWindow.WISHLIST, HeroWishlistAction.CONFIRM, price.Cost, hero);
        return await Set(hero);
    }

    Task<Result> Set(CreatureConfig hero) => _navigation.GoBackAfter(() => _wishes.SelectHero(hero.CreatureConfigId, CancelOnDeselect()));

    /// <summary>Whether the player really wants to part with his wish.</summary>
    async Task<Result> Ask(string window, string title, string message, ButtonConfig yes, Func<Task<Result>> act, int cost = 0)
    {
        if (WishlistHero is not { } hero) return Result.Ok;
        Report(window, HeroWishlistAction.VIEW, cost);
        var question = ConfirmWindow2.Create(_windowStack, title, message, ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), yes);
        question.MessageParameters = [LocalizationHelper.CreatureName(hero.CreatureConfigId)];
        var answer = await _windowStack.Ask(question);
        Report(window, answer switch
        {
            ConfirmWindow2.ActionType.OPTION_2 => HeroWishlistAction.CONFIRM,
            ConfirmWindow2.ActionType.OPTION_1 => HeroWishlistAction.CANCEL,
            _ => HeroWishlistAction.CLOSE,
        }, cost, answer == ConfirmWindow2.ActionType.OPTION_2 ? Picked : null);
        if (answer != ConfirmWindow2.ActionType.OPTION_2) return Result.Ok;
        var result = await act();
        OnChange?.Invoke();
        return result;
    }

    void Report(string window, string action, int cost = 0, CreatureConfig? hero = null)
    {
        hero ??= WishlistHero;
        _analytics.Send(_analytics.PortalEvents.HeroWishlistEvent(window, action, hero?.BaseAscension ?? 0, hero?.CreatureConfigId, cost));
    }
}
