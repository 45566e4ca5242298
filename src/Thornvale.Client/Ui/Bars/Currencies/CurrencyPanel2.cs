using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Resources;
using Thornvale.Client.Services.Shop;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Client.Ui.Bars;

/// <summary>What the player has of the currencies that matter on a screen.</summary>
public sealed class CurrencyPanel2(Gamestate gamestate, GameConfig config, SignalBus signalBus, ApplicationNavigation applicationNavigation,
    NavigationManager navigationManager, EnergyRefillPurchaseHelper refills, ToastManager2 toasts, GameResourcesWindow resources,
    AnalyticsManager analytics) : IInitialize, IDisposable, IChanges
{
    IDisposable? _gamestateChanges;

    public event Action? OnChange;

    public IReadOnlyList<CurrencyType> VisibleCurrencies { get; private set; } = [CurrencyType.COIN, CurrencyType.GOLD];
    public bool Interactable { get; private set; } = true;
    public bool IsVisible { get; private set; } = true;

    /// <summary>Offers to buy more.</summary>
    public bool IsPlusVisible { get; set { field = value; OnChange?.Invoke(); } } = true;

    /// <summary>A lesson shows the whole panel.</summary>
    public bool Highlighted { get; set { field = value; OnChange?.Invoke(); } }

    /// <summary>A lesson shows this one, perhaps with an arrow.</summary>
    public CurrencyType? HighlightedCurrency { get; private set; }
    public bool HighlightedArrow { get; private set; }

    public void Initialize() => _gamestateChanges = signalBus.Subscribe<OnGamestateChangedSignal>(() => OnChange?.Invoke());
    public void Dispose() => _gamestateChanges?.Dispose();

    public void SetVisible(IReadOnlyList<CurrencyType> currencies) => Change(() => VisibleCurrencies = [.. currencies]);
    public void SetInteractable(bool interactable) => Change(() => Interactable = interactable);
    public void Hide() => Change(() => IsVisible = false);
    public void Restore() => Change(() => IsVisible = true);

    public void HighlightSingleCurrency(bool highlighted, CurrencyType currency, bool arrowPointed) => Change(() =>
    {
        HighlightedCurrency = highlighted ? currency : null;
        HighlightedArrow = arrowPointed;
    });

    public bool IsCurrencyVisible(CurrencyType currency) => VisibleCurrencies.Contains(currency);

    /// <summary>Energy and tickets are refilled on the spot, others are in the shop. All else has to be earned.</summary>
    public bool CanBuy(CurrencyType currency) => currency is CurrencyType.DEFAULT_ENERGY or CurrencyType.PVP_TICKET
        || ShopShelves.PageOf(currency.ToItemType()) != null && navigationManager.Exists(ApplicationFeatures.SHOP);

    public int GetValue(CurrencyType currency) => currency.ToItemType() is { } item ? gamestate.GameItems.GetAmount(item) : 0;

    public int GetMaxValue(CurrencyType currency) => currency switch
    {
        CurrencyType.TITAN_KEY => config.TitansConfig.KeysForTitan,
        CurrencyType.DEFAULT_ENERGY => gamestate.Regenerators.GetMaxAmountOfRegeneratedGameItem("default_energy"),
        CurrencyType.PVP_TICKET => config.PvpBattleConfig.MaxTicketsAmount,
        _ => int.MaxValue,
    };

    public async Task CurrencyClicked(CurrencyType currency)
    {
        analytics.Send(analytics.ShopEvents.CurrencyPanelClicked(currency));
        if (CanBuy(currency)) await PlusButtonClicked(currency);
        else if (currency is >= CurrencyType.SKILLBOOK_RARE and <= CurrencyType.ASTRALTOME_LEGENDARY) await resources.Open(CardAssetsTab.HERO);
        else if (currency is >= CurrencyType.STARDUST_RED_SMALL and <= CurrencyType.MOONDUST_BIG) await resources.Open(CardAssetsTab.DUSTS);
    }

    /// <summary>The shop opens where it sells the currency.</summary>
    public async Task PlusButtonClicked(CurrencyType currency)
    {
        if (currency == CurrencyType.PVP_TICKET && !gamestate.OnBoardProgress.IsUnlocked(ContentType.PVP_INFO))
        {
            toasts.Show(new Toast { Description = "onboard.content.pvp.locked" });
            return;
        }
        if (currency == CurrencyType.DEFAULT_ENERGY) await refills.ShowEnergyRefillAsync(ShopEvents.EnergyBuySource.CurrencyBar);
        else if (currency == CurrencyType.PVP_TICKET) await refills.ShowPvpTicketRefillAsync(NextTickets, ShopEvents.EnergyBuySource.CurrencyBar);
        else applicationNavigation.OpenShop(ShopShelves.PageOf(currency.ToItemType()) ?? ShopSceneParameters.Mode.DEFAULT);
    }

    long NextTickets() => gamestate.Stamps.Stamps.Find(stamp => stamp.Name == "REFRESH_PVP_TICKETS")?.Timestamp ?? 0;

    void Change(Action change)
    {
        change();
        OnChange?.Invoke();
    }
}
