namespace Thornvale.Social.Library;

/// <summary>The way to the library.</summary>
public sealed class LibraryScene(LibraryPanel panel, RootSceneHelper rootSceneHelper, SoundsManager sounds, NotificationSideBar sideBar, AssetBundleManager bundles)
    : NavigationElementBase
{
    const string Art = "local_library";

    public override async Task StartUp(object? parameters)
    {
        await bundles.HoldBundle(Art, this);
        sounds.PlayMusic(Music.Menu);
        sideBar.Block(this);
        await rootSceneHelper.SetupDefault(panel, showBack: true, BottomBar.Button.NONE, showTopBar: false, isPlusVisible: true);
    }

    public override Task TearDown()
    {
        sideBar.Unblock(this);
        bundles.ReleaseBundle(Art, this);
        return Task.CompletedTask;
    }
}
