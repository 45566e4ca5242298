using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Resources;
using Thornvale.Client.Services.Shop;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Ui.Bars;

/// <summary>What the player has of the currencies that matter on a screen.</summary>
public sealed class CurrencyPanel2(Gamestate gamestate, GameConfig config, SignalBus signalBus, ApplicationNavigation applicationNavigation,
    NavigationManager navigationManager, EnergyRefillPurchaseHelper refills, ToastManager2 toasts, GameResourcesWindow resources,
    AnalyticsManager analytics) : IInitialize, IDisposable, IChanges
{
    const string Energy = "default_energy", PvpTicket = "pvp_ticket";

    IDisposable? _gamestateChanges;

    public event Action? OnChange;

    public IReadOnlyList<Currency> VisibleCurrencies { get; private set; } = [CurrencyType.COIN, CurrencyType.GOLD];
    public bool Interactable { get; private set; } = true;
    public bool IsVisible { get; private set; } = true;

    /// <summary>Offers to buy more.</summary>
    public bool IsPlusVisible { get; set { field = value; OnChange?.Invoke(); } } = true;

    /// <summary>A lesson shows the whole panel.</summary>
    public bool Highlighted { get; set { field = value; OnChange?.Invoke(); } }

    /// <summary>A lesson shows this one, perhaps with an arrow.</summary>
    public Currency? HighlightedCurrency { get; private set; }
    public bool HighlightedArrow { get; private set; }

    public void Initialize() => _gamestateChanges = signalBus.Subscribe<OnGamestateChangedSignal>(() => OnChange?.Invoke());
    public void Dispose() => _gamestateChanges?.Dispose();

    public void SetVisible(IReadOnlyList<Currency> currencies) => Change(() => VisibleCurrencies = [.. currencies]);

    /// <summary>Lights up what the player may spend now, before a window, until the result is disposed of.</summary>
    public IDisposable Light(params Currency[] currencies)
    {
        var shown = VisibleCurrencies;
        SetVisible(currencies);
        Highlighted = true;
        return new GenericDisposable(() =>
        {
            Highlighted = false;
            SetVisible(shown);
        });
    }

    public void SetInteractable(bool interactable) => Change(() => Interactable = interactable);
    public void Hide() => Change(() => IsVisible = false);
    public void Restore() => Change(() => IsVisible = true);

    public void HighlightSingleCurrency(bool highlighted, Currency currency, bool arrowPointed) => Change(() =>
    {
        HighlightedCurrency = highlighted ? currency : default(Currency?);
        HighlightedArrow = arrowPointed;
    });

    public bool IsCurrencyVisible(Currency currency) => VisibleCurrencies.Contains(currency);

    /// <summary>Energy and tickets are refilled on the spot, others are in the shop. All else has to be earned.</summary>
    public bool CanBuy(Currency currency) => currency.Item is Energy or PvpTicket
        || ShopShelves.PageOf(currency.Item) != null && navigationManager.Exists(ApplicationFeatures.SHOP);

    public int GetValue(Currency currency) => gamestate.GameItems.GetAmount(currency.Item);

    public int GetMaxValue(Currency currency) => currency.Item switch
    {
        "titan_key" => config.TitansConfig.KeysForTitan,
        Energy => gamestate.Regenerators.GetMaxAmountOfRegeneratedGameItem(Energy),
        PvpTicket => config.PvpBattleConfig.MaxTicketsAmount,
        _ => int.MaxValue,
    };

    /// <summary>What can't be bought is shown among its like, if it is for heroes.</summary>
    public async Task CurrencyClicked(Currency currency)
    {
        analytics.Send(analytics.ShopEvents.CurrencyPanelClicked(currency));
        if (CanBuy(currency)) await PlusButtonClicked(currency);
        else if (config.GameItemsConfig.GetCategory(currency.Item) == GameItemCategory.SKILLBOOK) await resources.Open(CardAssetsTab.HERO);
        else if (config.GameItemsConfig.GetCategory(currency.Item) == GameItemCategory.AWAKE) await resources.Open(CardAssetsTab.DUSTS);
    }

    /// <summary>The shop opens where it sells the currency.</summary>
    public async Task PlusButtonClicked(Currency currency)
    {
        if (currency.Item == PvpTicket && !gamestate.OnBoardProgress.IsUnlocked(ContentType.PVP_INFO))
        {
            toasts.Show(new Toast { Description = "onboard.content.pvp.locked" });
            return;
        }
        if (currency.Item == Energy) await refills.ShowEnergyRefillAsync(ShopEvents.EnergyBuySource.CurrencyBar);
        else if (currency.Item == PvpTicket) await refills.ShowPvpTicketRefillAsync(NextTickets, ShopEvents.EnergyBuySource.CurrencyBar);
        else applicationNavigation.OpenShop(ShopShelves.PageOf(currency.Item) ?? ShopSceneParameters.Mode.DEFAULT);
    }

    long NextTickets() => gamestate.Stamps.Stamps.Find(stamp => stamp.Name == "REFRESH_PVP_TICKETS")?.Timestamp ?? 0;

    void Change(Action change)
    {
        change();
        OnChange?.Invoke();
    }
}
