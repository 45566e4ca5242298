using System.Globalization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Panels;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Net.Messages;

namespace Thornvale.Client.Services.Shop;

/// <summary>The store, which sells packages and subscriptions for money. The server's own one takes play money.</summary>
public sealed class PurchaseService(StoreGetProductsMessage getProducts, StoreBuyMessage buy, StoreEndSubscriptionMessage endSubscription, WindowStack windows,
    ProcessingPanelHelper processing, LocalizationManager texts, SignalBus signals, Gamestate gamestate, GameConfig config) : IInitialize
{
    StoreGetProductsMessage.Response _offers = new();

    /// <summary>The store has opened, closed, or sells other things.</summary>
    public event Action? Changed;

    public StoreState State { get; private set; }

    /// <summary>Packages of promotions that it has asked for: it may not sell them all.</summary>
    HashSet<string> _promoted = [];

    /// <summary>What is sold changes with the configuration, and with what is promoted. A new month fills the purse, a subscription empties it, and another account has its own.</summary>
    public void Initialize()
    {
        signals.Subscribe<OnConfigChangedSignal>(() => Connect().Forget());
        signals.Subscribe<OnNewDaySignal>(() => Connect().Forget());
        signals.Subscribe<OnConnectionStateChangedSignal>(signal =>
        {
            if (signal.Connected) Connect().Forget();
        });
        signals.Subscribe<OnGamestateChangedSignal>(() =>
        {
            if (State == StoreState.READY && !Promoted.All(_promoted.Contains)) Connect().Forget();
        });
    }

    IEnumerable<string> Promoted => gamestate.ActiveCrmPromotions.GetPackages().OfType<InAppPurchasePackage>().Select(package => package.Id);

    async Task Connect()
    {
        _promoted = [.. Promoted];
        if (State != StoreState.READY) SetState(StoreState.CONNECTING, _offers);
        var answer = await getProducts.SendAsync(new());
        if (answer is { Success: true, Response.IsOpen: true }) SetState(StoreState.READY, answer.Response);
        else SetState(StoreState.UNAVAILABLE, new());
    }

    public void SetState(StoreState state, StoreGetProductsMessage.Response offers)
    {
        (State, _offers) = (state, offers);
        Changed?.Invoke();
    }

    /// <summary>The play money that is left this month, as players write it.</summary>
    public string Purse => Format(_offers.Purse);

    /// <returns>Nothing for what is not sold now.</returns>
    public StoreProduct? Find(string id) =>
        _offers.Prices.TryGetValue(id, out var price) ? new(id, Format(price), price, _offers.Currency) : null;

    string Format(decimal price)
    {
        var format = (NumberFormatInfo)texts.GetCultureInfo().NumberFormat.Clone();
        format.CurrencySymbol = _offers.CurrencySign;
        return price.ToString("C", format);
    }

    /// <summary>Asks the player, and keeps his hands off until the question comes, and while the payment runs.</summary>
    /// <returns>Whether he has bought it. Changing one's mind is no failure.</returns>
    public async Task<Result<bool>> Buy(string productId)
    {
        if (Find(productId) is not { } product) return new("STORE_UNAVAILABLE", texts.GetText("store.unavailable"), 0);
        var now = await getProducts.DecideAsync(new()); // the player may have bought something elsewhere
        if (!now.Success) return new(now, false);
        var (isTrial, left) = (config.SubscriptionsConfig.Exists(offer => offer.TrialId == productId), now.Response!.Purse);
        if (!isTrial && product.Price > left)
        {
            await WindowsHelper.PushInfoWindow(windows, "store.declined.title", "store.declined", product.PriceLabel, Format(left));
            return new(false);
        }
        var question = ConfirmWindow2.Create(windows, "store.question.title", isTrial ? "store.question.trial" : "store.question.message",
            ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"),
            new() { Label = "store.question.buy", Appearance = ButtonConfig.AppearanceType.PURCHASE });
        question.MessageParameters = [product.PriceLabel, Format(left)];
        if (await windows.Ask(question) != ConfirmWindow2.ActionType.OPTION_2) return new(false);
        var bought = await Pay(() => buy.SendAsync(new() { ProductId = productId }));
        if (bought.Success) Connect().Forget(); // less is left
        return new(bought, true);
    }

    /// <summary>For the statistics.</summary>
    public static string StatusOf(Result<bool> purchase) => !purchase.Success ? "PAYMENT_FAILED" : purchase.Data ? "SUCCESS" : "CANCELLED";

    /// <summary>It lasts until its days are over.</summary>
    public async Task<Result> EndSubscription(string productId) => await Pay(() => endSubscription.SendAsync(new() { ProductId = productId }));

    Task<MessageResult> Pay(Func<Task<MessageResult>> request) => processing.During(request, ProcessingPanel.AnimationType.TRANSACTION);
}
