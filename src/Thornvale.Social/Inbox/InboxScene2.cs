namespace Thornvale.Social.Inbox;

public sealed record InboxParameters(bool OnLetters);

/// <summary>The way into the inbox and out of it. Who has been there has seen what is new.</summary>
public sealed class InboxScene2(Inbox2Panel panel, RootSceneHelper rootSceneHelper, SoundsManager sounds, InGameNotificationsService notifications)
    : NavigationElementBase
{
    static readonly Currency[] Currencies = [CurrencyType.COIN, CurrencyType.GOLD, CurrencyType.DEFAULT_ENERGY];

    public override Task StartUp(object? parameters)
    {
        sounds.PlayMusic(Music.Menu);
        panel.StartsWithLetters = parameters is InboxParameters { OnLetters: true };
        return panel.StartsWithLetters
            ? rootSceneHelper.SetupDefault(panel, showBack: true, BottomBar.Button.NONE, showTopBar: false, isPlusVisible: true, Currencies)
            : rootSceneHelper.SetupDefault(panel, panel.BottomBar, showTopBar: false, isPlusVisible: true, Currencies);
    }

    public override Task TearDown()
    {
        panel.InboxRewards.Reset();
        notifications.ClearNotification<InboxNotificationDetails>();
        return Task.CompletedTask;
    }
}
