using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Social.Library;

/// <summary>The way to the library.</summary>
public sealed class LibraryScene(LibraryPanel panel, RootSceneHelper rootSceneHelper, SoundsManager sounds, NotificationSideBar sideBar) : NavigationElementBase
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
        return Task.CompletedTask;
    }
}
