using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Client.Ui.Bars;

/// <summary>What the player has of the currencies that matter on a screen.</summary>
public sealed class CurrencyPanel2(Gamestate gamestate, GameConfig config, SignalBus signalBus, ApplicationNavigation applicationNavigation) : IInitialize, IDisposable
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
    public int GetValue(CurrencyType currency) => currency.ToItemType() is { } item ? gamestate.GameItems.GetAmount(item) : 0;

    public int GetMaxValue(CurrencyType currency) => currency switch
    {
        CurrencyType.TITAN_KEY => config.TitansConfig.KeysForTitan,
        CurrencyType.DEFAULT_ENERGY => gamestate.Regenerators.GetMaxAmountOfRegeneratedGameItem("default_energy"),
        CurrencyType.PVP_TICKET => config.PvpBattleConfig.MaxTicketsAmount,
        _ => int.MaxValue,
    };

    public void CurrencyClicked(CurrencyType currency)
    {
        if (currency is CurrencyType.COIN or CurrencyType.GOLD or CurrencyType.APPLE) PlusButtonClicked(currency);
    }

    /// <summary>The shop opens where it sells this.</summary>
    public void PlusButtonClicked(CurrencyType currency) => applicationNavigation.OpenShop(currency switch
    {
        CurrencyType.COIN => ShopSceneParameters.Mode.SOFT_CURRENCY,
        CurrencyType.GOLD => ShopSceneParameters.Mode.HARD_CURRENCY,
        CurrencyType.APPLE => ShopSceneParameters.Mode.APPLES,
        CurrencyType.DEFAULT_ENERGY => ShopSceneParameters.Mode.ENERGY,
        _ => ShopSceneParameters.Mode.DEFAULT,
    });

    void Change(Action change)
    {
        change();
        OnChange?.Invoke();
    }
}
