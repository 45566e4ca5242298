using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers.Prime;

/// <summary>Tells of something in the words of the server, and leads there.</summary>
public sealed class RedirectInfoWindow(WindowStack windows, ApplicationNavigation navigation, RedirectInfoMessage message) : IQuestion<bool>
{
    public RedirectInfoMessage Message => message;

    public async Task Redirect()
    {
        await windows.Answer(this, false);
        if (message.RedirectLink.Length > 0) navigation.OpenDeepLink(message.RedirectLink);
    }

    public void Close() => windows.Answer(this, false).Forget();
}
