using Thornvale.Client.Services.Attribution;

namespace Thornvale.Maps.Lobby;

/// <summary>A link from outside can carry a code, which is redeemed at home, while nothing else asks for the player's attention.</summary>
public sealed class LobbyCodes(AppsFlyerService links, RedeemCodeHelper codes, NotificationSideBar sideBar, WindowNotificationsManager windowNotifications,
    NavigationManager navigation, MainLoop loop)
{
    public void Enable() => links.SetDeepLinkHandler(code => Redeem(code).Forget());
    public void Disable() => links.SetDeepLinkHandler(null);

    async Task Redeem(string code)
    {
        await loop.Until(() => !navigation.InTransition);
        var allowed = windowNotifications.AllowedNotification;
        sideBar.Block(this);
        windowNotifications.AllowedNotification = [];
        try
        {
            if ((await codes.TryToClaim(code)).Success) links.DeepLinkConsumed();
        }
        finally
        {
            sideBar.Unblock(this);
            if (navigation.CurrentElementName == ApplicationFeatures.LOBBY) windowNotifications.AllowedNotification = allowed;
        }
    }
}
