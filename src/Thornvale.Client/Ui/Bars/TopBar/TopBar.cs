/*
 * Gathers what the top bar shows and handles its clicks. Most properties are computed from the
 * game state and the services on each read; the league id, visibility and source are stored here.
 * Selected subscribes to changes and fetches the league id, and each change raises OnChange, on
 * which the presenter reads the properties again. The boosts are fixed items whose delegates ask
 * for the current state when read. Clicks are reported to the statistics under Source before they
 * navigate, so Source should be set by then.
 */
using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.BattlePass;
using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.Maps;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Services.Shop;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Windows;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Client.Ui.Bars;

/// <summary>Who the player is, how far he has come, and which boosts he has.</summary>
public sealed class TopBar(
    Gamestate gamestate,
    SignalBus signalBus,
    UserDetailsService userDetailsService,
    ApplicationNavigation applicationNavigation,
    RegionService regionService,
    AccountBoostWindow boostWindow,
    ShopShelves shelves,
    WindowStack windowStack,
    IServerClock serverClock,
    AnalyticsManager analytics,
    BattlePassService battlePassService,
    IOnboardingState onboarding,
    FirstCalls firstCalls,
    DragonsTavernService dragonsTavernService) : SelectableModelBase, IChanges
{
    readonly AccountBoostItem _vip = new("VIP", ShopSceneParameters.Mode.SUBSCRIPTIONS, LobbyClick.Prime_icon,
        () => gamestate.Commander.VipBoost, () => shelves.HasSubscriptions);
    readonly AccountBoostItem _xpItem = new("BOOSTER_ITEM", ShopSceneParameters.Mode.BOOSTS, LobbyClick.XP_boost_icon,
        () => gamestate.Commander.XpItemBoost, () => shelves.HasExperienceBoosts);
    /// <summary>
    /// Only Time is set, so this boost counts as active purely by comparison: with an end of 1000
    /// it is active at 999 and over at 1000. It is never offered for sale, and its icon disappears
    /// when it is over instead of turning grey.
    /// </summary>
    readonly AccountBoostItem _freeGearRemoval = new("FREE_GEAR_REMOVE", ShopSceneParameters.Mode.BOOSTS, LobbyClick.Free_removal_icon,
        () => new() { Time = (int)gamestate.GetFreeGearRemovalEnd(serverClock.CurrentServerTime) }, // a promotion may give it, too
        () => false, hiddenWhenOver: true);
    readonly AccountBoostItem _tavernPass = new("TAVERN", ShopSceneParameters.Mode.SPECIAL_OFFERS, LobbyClick.DragonsTavern,
        () =>
        {
            var (active, expiry) = dragonsTavernService.PassStatusAndTime;
            // Perpetual follows Active, so a pass reported as active counts as working whatever
            // its expiry says. With active true and an expiry of 0, IsActive still returns true.
            return new() { Active = active, Perpetual = active, Time = (int)expiry };
        }, () => shelves.Has(TavernRules.Pass));
    /// <summary>
    /// Filled by UserDetailsUpdated and read by Player, which takes everything else from the game
    /// state.
    /// </summary>
    string _leagueId = "";

    public event Action? OnChange;

    /// <summary>Something else needs the place for a while.</summary>
    public bool IsVisible { get; private set; } = true;

    /// <summary>The screen on which the bar is shown, for the statistics.</summary>
    public string Source { get; set; } = "";

    /// <summary>
    /// The presenter creates its icons in this order, and only at its first bind. The items live as
    /// long as this model, so an icon can keep its item.
    /// </summary>
    public IReadOnlyList<AccountBoostItem> Boosts => [_vip, _xpItem, _tavernPass, _freeGearRemoval];
    /// <summary>
    /// Onboarding, or a quiet period for this place, suppresses the dot even when rewards are
    /// waiting.
    /// </summary>
    public bool BattlePassRewardNotification => !onboarding.IsActive && battlePassService.HasAnyUnclaimedRewards && !firstCalls.IsQuiet(FirstCalls.Place.OTHERS);
    public bool HasAnyUnlockedRift => regionService.GetAwakeRiftsUnlockedByPlayer().Count > 0;

    /// <summary>The player as others see him.</summary>
    public UserDetailsBaseInfo Player => gamestate.Commander.ToUserDetailsBaseInfo(gamestate.SpecialItems, _leagueId);

    /// <summary>The share of the way to the next level.</summary>
    public float CurrentXpProgressPercent => gamestate.Commander is { ExperienceNeeded: > 0 } player ? (float)player.Experience / player.ExperienceNeeded : 0;

    public override void Selected()
    {
        // The signal says only that something changed, not what, so listeners must read all they
        // show again. The subscription ends on deselection.
        DisposeOnDeselect(signalBus.Subscribe<OnGamestateChangedSignal>(() => OnChange?.Invoke()));
        userDetailsService.OnUserDetailsUpdated += UserDetailsUpdated;
        // A plain event gives no handle to dispose, so the removal is wrapped in one. Without it
        // each new selection would add another handler.
        DisposeOnDeselect(new GenericDisposable(() => userDetailsService.OnUserDetailsUpdated -= UserDetailsUpdated));
        // Applies the details at once instead of waiting for the next update event. The id passed
        // is the player's own, so the handler's check lets it through.
        UserDetailsUpdated(gamestate.HeroId, userDetailsService.GetUserDetails(gamestate.HeroId, UserDetails.Sections.BaseInfo));
        OnChange?.Invoke();
    }

    /// <summary>Only the league is not in the player's own state.</summary>
    void UserDetailsUpdated(int userId, UserDetails details)
    {
        // The event carries a user id, and details of another user must not overwrite the player's
        // league. BaseInfo has to be present for the player's own details.
        if (userId != gamestate.HeroId) return;
        _leagueId = details.BaseInfo!.CurrentLeagueId;
        OnChange?.Invoke();
    }

    public void Hide() => SetVisible(false);
    public void Restore() => SetVisible(true);

    void SetVisible(bool visible)
    {
        IsVisible = visible;
        OnChange?.Invoke();
    }

    public void AvatarButtonClicked()
    {
        analytics.Send(analytics.GamePreparationEvents.LobbyClickEvent(LobbyClick.PlayerProfile, Source));
        applicationNavigation.OpenPlayerProfile();
    }

    /// <summary>Lists the rifts that the player has opened, and leads there.</summary>
    public Task RiftsClicked()
    {
        analytics.Send(analytics.ShopEvents.LobbyBooster(LobbyClick.Dungeon, ShopEvents.BoostAction.VIEW, Source));
        // The window gets a callback instead of the navigation itself. The chosen map opens on the
        // hex map at normal difficulty.
        return windowStack.Push(new UnlockedAwakeRiftsWindow(windowStack, serverClock, regionService,
            mapId => applicationNavigation.TryOpenFeature(ApplicationFeatures.HEX_MAP, new HexSceneParameters(mapId, Difficulty.NORMAL))));
    }

    /// <summary>Tells what it does, and leads to where it is sold.</summary>
    public async Task BoostClicked(AccountBoostItem boost)
    {
        void Report(ShopEvents.BoostAction action) => analytics.Send(analytics.ShopEvents.LobbyBooster(boost.Click, action, Source));
        Report(ShopEvents.BoostAction.VIEW);
        // State and availability are read at the moment of the click. The window's answer decides
        // the rest: on false only VIEW has been reported and the shop stays closed, on true
        // GO_TO_SHOP follows and the shop opens at the item's page.
        if (!await boostWindow.Open(boost.BoostType, boost.Boost, boost.IsSold)) return;
        Report(ShopEvents.BoostAction.GO_TO_SHOP);
        applicationNavigation.OpenShop(boost.ShopPage);
    }
}
