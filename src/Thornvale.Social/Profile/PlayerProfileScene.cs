using Thornvale.Client.Contracts.Profile;

namespace Thornvale.Social.Profile;

/// <summary>The way to the player's own profile.</summary>
public sealed class PlayerProfileScene(PlayerProfilePanel panel, PlayerProfileInfoPanel info, RootSceneHelper rootSceneHelper, SoundsManager sounds,
    NotificationSideBar sideBar, AssetBundleManager bundles) : NavigationElementBase
{
    const string Art = "local_profile";

    public override async Task StartUp(object? parameters)
    {
        sounds.PlayMusic(Music.Menu);
        sideBar.Block(this);
        await bundles.HoldBundle(Art, this);
        info.HighlightChangeNick = parameters is PlayerProfilePanelParameters { HighlightChangeNick: true };
        await rootSceneHelper.SetupDefault(panel, showBack: true, BottomBar.Button.NONE, showTopBar: false, isPlusVisible: true);
    }

    public override Task TearDown()
    {
        sideBar.Unblock(this);
        bundles.ReleaseBundle(Art, this);
        return Task.CompletedTask;
    }
}
