using Autofac;
using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;
using Thornvale.Shop.Offers.Banks;
using Thornvale.Shop.Offers.Packs;
using Thornvale.Shop.Offers.Paths;
using Thornvale.Shop.Offers.Presents;
using Thornvale.Shop.Offers.Prime;
using Thornvale.Shop.Offers.Redirects;
using Thornvale.Shop.Offers.Sets;
using Thornvale.Shop.Offers.Variants;
using static Thornvale.Core.Model.Config.ShopItemTags;

namespace Thornvale.Shop.Offers;

/// <summary>The kinds of offers. The first one counts that fits a promotion, and the tag of its package.</summary>
public sealed class OffersModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<OfferFigures>();
        services.RegisterType<SimpleInfoOpener>().As<IPromotionOpener>().SingleInstance();
        services.RegisterType<RedirectInfoOpener>().As<IPromotionOpener>().SingleInstance();

        Add<BankOffer>();
        Add<RedirectOffer>();
        Add<PathOffer>();
        AddPack(STARTER_PACK_PROMO_OFFER);
        AddPack(FOUNDER_PACK_PROMO_OFFER);
        AddSpecial(GEAR_SET_PROMO_OFFER, "OfferBlueBox");
        AddSpecial(ONE_ITEM_PROMO_OFFER, "OfferBlueBox", "OfferAmountRow");
        AddSpecial(MULTI_ITEMS_PROMO_OFFER, "OfferBlueBox");
        AddSpecial(MULTI_ITEMS_PROMO_OFFER_2, "OfferBlueBox");
        Add<VariantsOffer>();
        Add<GuildOffer>();
        Add<ChooseSetOffer>();
        AddSpecial(ONE_HERO_SIX_GEAR_OFFER, "OfferBox");
        AddSpecial(ANIMATED_PREFAB_OFFER, "OfferTroupe");
        AddSpecial(TAVERN_PASS_OFFER, "OfferTavern");
        services.RegisterInstance(new OfferKind(typeof(CrmContentSpecialFreeOfferMessage)) { Row = "OfferRow", Art = "OfferGreenBox" });
        services.RegisterInstance(new OfferKind(typeof(FirstPurchaseOfferContent)) { Art = "OfferBox" });

        void Add<T>() where T : OfferKind => services.RegisterType<T>().As<OfferKind>().SingleInstance();
        void AddPack(string tag) => services.Register(context => new PackOffer(tag, context.Resolve<GameConfig>())).As<OfferKind>().SingleInstance();
        void AddSpecial(string tag, string art, string row = "OfferRow") =>
            services.RegisterInstance(new OfferKind(typeof(CrmContentSpecialOfferMessage), tag) { Row = row, Art = art });
    }
}
