using Thornvale.Client.Contracts.Events;
using Thornvale.Social.Calendars.Lessons;

namespace Thornvale.Social.Calendars;

/// <summary>The way to the calendars. Nobody leaves before he has taken what waits for him.</summary>
public sealed class CalendarsScene(CalendarsPanel panel, RootSceneHelper rootSceneHelper, SoundsManager sounds, NotificationSideBar sideBar,
    AssetBundleManager bundles, CalendarsHandlers lessons) : NavigationElementBase
{
    const string Art = "local_calendars";

    public override async Task StartUp(object? parameters)
    {
        sounds.PlayMusic(Music.Menu);
        sideBar.Block(this);
        await bundles.HoldBundle(Art, this);
        Choose(parameters);
        await rootSceneHelper.SetupDefault(panel, panel.BottomBar, showTopBar: false, isPlusVisible: false);
        lessons.Begin(panel);
    }

    public override Task Restart(object? parameters)
    {
        Choose(parameters);
        return Task.CompletedTask;
    }

    void Choose(object? parameters) => panel.Setup((parameters as CalendarsSceneParameters)?.StartCalendarId);

    public override Task TearDown()
    {
        lessons.End();
        sideBar.Unblock(this);
        bundles.ReleaseBundle(Art, this);
        return Task.CompletedTask;
    }
}
