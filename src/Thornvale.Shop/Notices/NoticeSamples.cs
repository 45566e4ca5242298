using Thornvale.Client.Ui.Gallery;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Notices;

[GallerySamples]
static class NoticeSamples
{
    public static SimpleNotificationWindow Notice(Func<SimpleNotificationMessage, SimpleNotificationWindow> create) =>
        create(new()
        {
            Title = "offer.notice_theatre.title", Description = "offer.notice_theatre.description", BackgroundImage = "bundle://notice_stage",
            BottomImage = "bundle://offer_present",
        });

    public static NewHeroesWindow NewHeroes(Func<NewHeroMessage, NewHeroesWindow> create) => create(new()
    {
        Title = "offer.notice_new_faces.title", Description = "offer.notice_new_faces.description", Banner = "bundle://notice_faces", Boost = true,
        Heroes = [["rook", "kaito"], ["ser-aldous", "quill", "tansy", "snorri"], ["nobody"]],
    });

    public static HeroesSpotlightWindow HeroesSpotlight(Func<HeroesSpotlightMessage, HeroesSpotlightWindow> create) => create(new()
    {
        Title = "offer.notice_spotlight.title", RibonTitle = "offer.notice_spotlight.ribbon",
        Heroes = [new() { Color = TileColor.GREEN, Ascension = 3, HeroId = "robin-thistle" }, new() { Color = TileColor.BLUE, Ascension = 2, HeroId = "snorri" }],
    });

    public static RateUsWindow RateUs(Func<RateUsMessage, RateUsWindow> create) => create(new() { HeroAsset = "bundle://notice_stage" });

    public static MarketOfferWindow MarketOffer(Func<MarketOfferMessage, MarketOfferWindow> create) => create(new()
    {
        Texts = new() { ["redirect_label"] = "offer.notice_market.redirect_label" }, Assets = new() { ["market_offer_window_background"] = "bundle://notice_market" },
    });
}
