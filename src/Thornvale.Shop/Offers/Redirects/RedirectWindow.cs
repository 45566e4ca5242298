using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers.Redirects;

/// <summary>Leads to what it sells, before and after.</summary>
public sealed class RedirectWindow(Offer offer, OfferSale sale, ApplicationNavigation navigation) : OfferWindow(offer, sale)
{
    string Link => ((CrmContentCalendarOffer)Content).RedirectLink;

    public bool CanRedirect => Link.Length > 0;

    public override async Task<Result> Buy()
    {
        var answer = await Purchase(Offer.Package.PackageId);
        if (answer is { Success: true, Data: true })
        {
            await Sale.Windows.Answer(this, true);
            if (CanRedirect) navigation.OpenDeepLink(Link);
        }
        else Refresh();
        return answer;
    }

    public async Task Redirect()
    {
        await Sale.Windows.Answer(this, false);
        navigation.OpenDeepLink(Link);
    }
}
