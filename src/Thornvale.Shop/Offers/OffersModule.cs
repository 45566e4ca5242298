using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Promotions;
using Thornvale.Shop.Offers.Banks;
using Thornvale.Shop.Offers.Packs;
using Thornvale.Shop.Offers.Paths;
using Thornvale.Shop.Offers.Presents;
using Thornvale.Shop.Offers.Prime;
using Thornvale.Shop.Offers.Redirects;
using Thornvale.Shop.Offers.Sets;
using Thornvale.Shop.Offers.Variants;

namespace Thornvale.Shop.Offers;

/// <summary>The kinds of offers. Where a package has the tags of several, the first one counts.</summary>
public sealed class OffersModule : IFeatureModule
{
    static readonly OfferKind[] Kinds =
    [
        Special("gear_set_promo_offer", "OfferBlueBox"),
        Special("one_item_promo_offer", "OfferBlueBox", "OfferAmountRow"),
        Special("multi_items_promo_offer", "OfferBlueBox"),
        Special("multi_items_promo_offer_2", "OfferBlueBox"),
        Special("one_hero_six_gear_offer", "OfferBox"),
        Special("animated_prefab", "OfferTroupe"),
        Special("tavern_pass_offer", "OfferBlueBox"),
        new(typeof(CrmContentSpecialFreeOfferMessage)) { Row = "OfferRow", Art = "OfferGreenBox" },
        new(typeof(FirstPurchaseOfferContent)) { Art = "OfferBox" },
    ];

    public void Install(ContainerBuilder services)
    {
        services.Single<OfferFigures>();
        services.RegisterType<SimpleInfoOpener>().As<IPromotionOpener>().SingleInstance();
        services.RegisterType<RedirectInfoOpener>().As<IPromotionOpener>().SingleInstance();
        foreach (var tag in (string[])["starter_pack_promo_offer", "founder_pack_promo_offer"])
            services.Register(context => new PackOffer(tag, context.Resolve<GameConfig>())).As<OfferKind>().SingleInstance();
        foreach (var kind in (Type[])[typeof(BankOffer), typeof(PathOffer), typeof(VariantsOffer), typeof(ChooseSetOffer), typeof(RedirectOffer), typeof(GuildOffer)])
            services.RegisterType(kind).As<OfferKind>().SingleInstance();
        foreach (var kind in Kinds) services.RegisterInstance(kind);
    }

    static OfferKind Special(string tag, string art, string row = "OfferRow") => new(typeof(CrmContentSpecialOfferMessage), tag) { Row = row, Art = art };
}
