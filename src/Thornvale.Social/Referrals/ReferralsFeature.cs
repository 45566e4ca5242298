namespace Thornvale.Social.Referrals;

/// <summary>The way to the friends. Who has been there has seen who is new.</summary>
public sealed class ReferralsFeature(ReferralsPanel panel, RootSceneHelper rootSceneHelper, SoundsManager sounds, NotificationSideBar sideBar,
    InGameNotificationsService notifications) : NavigationElementBase
{
    public override Task StartUp(object? parameters)
    {
        sounds.PlayMusic(Music.Menu);
        sideBar.Block(this);
        return rootSceneHelper.SetupDefault(panel, showBack: true, BottomBar.Button.NONE, showTopBar: false, isPlusVisible: true);
    }

    public override Task TearDown()
    {
        sideBar.Unblock(this);
        notifications.ClearNotification<NewReferralNotificationDetails>();
        return Task.CompletedTask;
    }
}
