using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Notices;

/// <summary>A picture, and a way to what it shows.</summary>
public sealed class MarketOfferWindow(WindowStack windows, ApplicationNavigation navigation, MarketOfferMessage message) : IQuestion<bool>
{
    public MarketOfferMessage Message => message;

    public async Task Redirect()
    {
        await windows.Answer(this, false);
        if (message.RedirectLink.Length > 0) navigation.OpenDeepLink(message.RedirectLink);
    }

    public void Close() => windows.Answer(this, false).Forget();
}
