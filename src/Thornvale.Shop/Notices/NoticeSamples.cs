using Thornvale.Client.Ui.Gallery;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Notices;

[GallerySamples]
static class NoticeSamples
{
    public static SimpleNotificationWindow Notice(Func<SimpleNotificationMessage, SimpleNotificationWindow> create) =>
        create(new() { Title = "A Word from the Stage", Description = "The curtain has been washed. It is a little shorter now.", BackgroundImage = "bundle://notice_stage",
            BottomImage = "bundle://offer_present" });

    public static NewHeroesWindow NewHeroes(Func<NewHeroMessage, NewHeroesWindow> create) => create(new()
    {
        Title = "New Faces", Description = "They have brought their own chairs.", Banner = "bundle://notice_faces", Boost = true,
        Heroes = [["rook", "kaito"], ["ser-aldous", "quill", "tansy", "snorri"], ["nobody"]],
    });

    public static HeroesSpotlightWindow HeroesSpotlight(Func<HeroesSpotlightMessage, HeroesSpotlightWindow> create) => create(new()
    {
        Title = "On Stage This Week", RibonTitle = "Look who has a new coat",
        Heroes = [new() { Color = TileColor.GREEN, Ascension = 3, HeroId = "robin-thistle" }, new() { Color = TileColor.BLUE, Ascension = 2, HeroId = "snorri" }],
    });

    public static RateUsWindow RateUs(Func<RateUsMessage, RateUsWindow> create) => create(new() { HeroAsset = "bundle://notice_stage" });

    public static MarketOfferWindow MarketOffer(Func<MarketOfferMessage, MarketOfferWindow> create) => create(new()
    {
        Texts = new() { ["redirect_label"] = "To the market" }, Assets = new() { ["market_offer_window_background"] = "bundle://notice_market" },
    });
}
