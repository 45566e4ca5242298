using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Services.Referrals;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers.Prime;

/// <summary>A word about prime, where it is sold, or about friends.</summary>
public sealed class SimpleInfoOpener(ApplicationNavigation navigation, WindowStack windows, ActiveFeaturesService switches,
    Func<ReferralsInviteWindow> createInvitation) : IPromotionOpener
{
    public Type Content => typeof(SimpleInfoMessage);

    public Task Open(CrmPromotion promotion) => (SimpleInfoMessage)promotion.Content switch
    {
        { MessageType: SimpleInfoMessage.Type.REFERRALS } => windows.Ask(createInvitation()),
        var word when switches.IsFeatureActive(Features.SUBSCRIPTIONS) => windows.Ask(new PrimeWindow(navigation, windows, word.Texts)),
        _ => Task.CompletedTask,
    };
}

/// <summary>The same with pictures, and a way there.</summary>
public sealed class RedirectInfoOpener(ApplicationNavigation navigation, WindowStack windows) : IPromotionOpener
{
    public Type Content => typeof(RedirectInfoMessage);
    public Task Open(CrmPromotion promotion) => windows.Ask(new RedirectInfoWindow(windows, navigation, (RedirectInfoMessage)promotion.Content));
}
