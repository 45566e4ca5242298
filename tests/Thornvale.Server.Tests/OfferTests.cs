using Thornvale.Core.Model.Promotions;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Routes;

namespace Thornvale.Server.Tests;

public sealed class OfferTests : IAsyncDisposable
{
    readonly TestPlayer _player = new();

    Gamestate State => _player.State;

    public ValueTask DisposeAsync() => _player.DisposeAsync();

    void Buy(string id) => _player.Ask<object>("store/Buy", new StoreBuyMessage.Request { ProductId = id });
    void Take(string id) => _player.Ask<object>("market/BuyPackage", new MarketBuyPackageRequest { packageId = id });
    Dictionary<string, decimal> Prices => _player.Ask<StoreGetProductsMessage.Response>("store/GetProducts", new { })!.Prices;
    CrmPromotion? Offer(string name) => State.ActiveCrmPromotions.Find(promotion => promotion.PromotionSeriesId == name);
    int News(int promotion) => State.NotificationCollection.GetNotifications<CrmPromotionNotificationDetails>().Count(news => news.Value.PromotionId == promotion);

    void Grow(int level)
    {
        _player.Request().Change(s => s.Commander).Level = level;
        _player.Request();
    }

    void Pass(int days)
    {
        _player.Time.Pass(TimeSpan.FromDays(days));
        _player.Request();
    }

    [Fact]
    public void An_offer_comes_with_its_level_is_sold_once_and_never_returns()
    {
        _player.Request();
        Assert.Null(Offer("starter_pack"));
        Assert.Throws<RequestRefused>(() => Buy("starter_pack"));
        Grow(level: 3);
        var id = Offer("starter_pack")!.PromotionId;
        Assert.Equal((2, 4.99m), (News(id), Prices["starter_pack"])); // it is new, and it pops up
        var gems = State.GameItems.GetAmount("gold");
        Buy("starter_pack");
        Assert.Equal((gems + 150, null, 0), (State.GameItems.GetAmount("gold"), Offer("starter_pack"), News(id)));
        Assert.Throws<RequestRefused>(() => Buy("starter_pack"));
        Pass(days: 30);
        Assert.Null(Offer("starter_pack"));
    }

    [Fact]
    public void What_comes_each_day_is_there_again_after_it_was_taken()
    {
        Grow(level: 3);
        Take("daily_present");
        Assert.Throws<RequestRefused>(() => Take("daily_present"));
        Pass(days: 1);
        Take("daily_present");
        Pass(days: 1);
        var second = Offer("daily_present")!.PromotionId;
        Pass(days: 1); // nobody has taken it
        Assert.NotEqual(second, Offer("daily_present")!.PromotionId);
        Assert.Equal(0, News(second));
    }
}
