namespace Thornvale.Social.Inbox;

/// <summary>The way into the inbox and out of it. Who has been there has seen what is new.</summary>
public sealed class InboxScene2(Inbox2Panel panel, RootSceneHelper rootSceneHelper, SoundsManager sounds, WindowNotificationsManager windowNotifications,
    InGameNotificationsService notifications) : NavigationElementBase
{
    public override Task StartUp(object? parameters)
    {
        sounds.PlayMusic(Music.Menu);
        windowNotifications.AllowedNotification = [];
        return rootSceneHelper.SetupDefault(panel, panel.BottomBar, showTopBar: false, isPlusVisible: true,
            CurrencyType.COIN, CurrencyType.GOLD, CurrencyType.DEFAULT_ENERGY);
    }

    public override Task TearDown()
    {
        panel.InboxRewards.Reset();
        notifications.ClearNotification<InboxNotificationDetails>();
        return Task.CompletedTask;
    }
}
