using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Services.Promotions.Gifts;
using Thornvale.Client.Services.Shop;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Gifts;

/// <summary>The gifts that one other player can get.</summary>
public sealed class SendGiftPanel(GiftsSendingSceneParameters parameters, SendGiftService gifts, SendGiftOfferHelper helper, OfferSale sale, PurchaseService store,
    UserDetailsService players, SignalBus signals, WebContent help) : SelectableModelBase, IChanges
{
    readonly int _receiverId = parameters.ReceiverId;
    bool _updateAgain;

    public event Action? OnChange;

    public WebContent Help { get; } = help.SetTargetContent(WebViewHelpContent.GIFTS_SENDING);
    public UserDetailsBaseInfo Receiver => players.GetUserDetails(_receiverId, UserDetails.Sections.BaseInfo).BaseInfo ?? UserDetails.Empty(_receiverId).BaseInfo!;
    /// <summary>A link may name anybody.</summary>
    public bool HasReceiver => gifts.CanReceiveGift(_receiverId) && !players.IsNobody(_receiverId);
    public IReadOnlyList<SendGiftOffer> Items { get => HasReceiver ? field : []; private set; } = [];
    public bool UpdateInProgress { get; private set; }

    public override void Selected()
    {
        Update();
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(Update));
        store.Changed += Update;
        players.OnAllUserDetailsUpdated += PlayersUpdated;
        DisposeOnDeselect(new GenericDisposable(() =>
        {
            store.Changed -= Update;
            players.OnAllUserDetailsUpdated -= PlayersUpdated;
        }));
    }

    void PlayersUpdated() => OnChange?.Invoke();

    void Update() => UpdateOffersAsync(CancelOnDeselect()).Forget();

    /// <summary>What changes meanwhile is read afterwards.</summary>
    async Task UpdateOffersAsync(CancellationToken cancel)
    {
        _updateAgain = true;
        if (UpdateInProgress) return;
        UpdateInProgress = true;
        OnChange?.Invoke();
        try
        {
            while (_updateAgain && !cancel.IsCancellationRequested)
            {
                _updateAgain = false;
                var items = new List<SendGiftOffer>();
                foreach (var promotion in gifts.GetSendGiftsPromotions())
                    if (promotion.Content is SendGiftOfferContent gift && sale.Find(gift.PackageId) is { IsSoldOut: false } package
                        && (!gift.IsSpecial || await gifts.CanShowSpecialOffer(_receiverId, promotion.PromotionSeriesId, cancel)))
                        items.Add(new(promotion, package.PriceWithCurrency));
                Items = [.. items.OrderByDescending(item => item.Content.ChestBanner, StringComparer.Ordinal)];
            }
        }
        finally
        {
            UpdateInProgress = false;
            OnChange?.Invoke();
        }
    }

    public Task Open(SendGiftOffer offer) => helper.HandleSendGiftOffer(offer.Promotion, Receiver);
}
