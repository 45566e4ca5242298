using Thornvale.Client.Services.Refresh;
using Thornvale.Shop.Offers;
using Thornvale.Shop.Shop.Items;

namespace Thornvale.Shop.Shop.Rows;

/// <summary>The frame of every offer: a click anywhere buys, the price stands below, and a line tells how long it is sold or when it comes back.</summary>
public sealed class CommonShopOfferComponent : Component
{
    [SceneField] Button _overallButton = null!;
    [SceneField] ActionButton _buyButton = null!, _freeButton = null!;
    [SceneField] SceneObject _bestLabel = null!, _timerLabel = null!, _infoButton = null!;
    [SceneField] LocalizableText _timer = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] RefreshTimer _refreshTimer = null!;

    /// <param name="freeLabel">The words on the button of what costs nothing; empty for the usual ones.</param>
    /// <returns>Disposing it ends the countdown and the clicks.</returns>
    public IDisposable Setup(ShopItemBase item, Func<Task<Result>> buy, string freeLabel = "")
    {
        _bestLabel.SetActive(item.IsBestValue && !item.IsSoldOut);
        _infoButton.SetActive(!item.IsFree
            && (item is ShopSpecialOfferItem || item.Package is MarketPackage || item.Package.Items.Count > 1 || item.GroupId.Length > 0));
        _buyButton.Object.SetActive(!item.IsFree);
        _freeButton.Object.SetActive(item.IsFree);
        _freeButton.Interactable = !item.IsSoldOut;
        (_freeButton.Label, _freeButton.LabelIds) = freeLabel.Length > 0 ? (freeLabel, "") : ("", item.IsSoldOut ? "shop.offer.taken" : "shop.offer.free");
        ShowPrice(item);

        List<IDisposable> subscriptions = [_buyButton.Subscribe(buy), _freeButton.Subscribe(buy), _overallButton.Subscribe(buy)];
        var finish = item.EndTimestamp > 0 ? item.EndTimestamp : item.IsSoldOut ? item.ResetTimestamp : 0;
        _timerLabel.SetActive(finish > 0);
        if (finish > 0) subscriptions.Add(_refreshTimer.AddListener(new()
        {
            Name = "Offer of the shop",
            Condition = now => finish < now,
            OnTick = now => _timer.SetIdsWithParams(
                item.EndTimestamp > 0 ? "shop.offer.timer.ends_in" : "shop.offer.timer.starts_in", [_texts.FormatAsTimer(finish - now, 2)]),
            RemoveOnRefresh = true,
        }, updateOnAdd: true));
        return new GenericDisposable(subscriptions.DisposeAndClear);
    }

    void ShowPrice(ShopItemBase item)
    {
        _buyButton.Off = item.IsSoldOut; // a click tells why
        _buyButton.LabelIds = item.IsSoldOut ? "shop.offer.sold_out" : "";
        (_buyButton.Label, _buyButton.IconValue, _buyButton.Icon) = ("", "", null);
        if (item.IsSoldOut || item.IsFree) return;
        if (item.Package is MarketPackage package) _buyButton.SetIconWithValue(item.PriceFormatted(_texts), package.CurrencyItem);
        else _buyButton.Label = item.PriceFormatted(_texts);
    }
}
