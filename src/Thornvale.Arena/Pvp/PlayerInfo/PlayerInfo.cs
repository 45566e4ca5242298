using Thornvale.Client.Contracts.Profile;

namespace Thornvale.Arena.Pvp;

/// <summary>The way to another player's team.</summary>
public sealed class PlayerInfo(RootSceneHelper rootSceneHelper, PlayerInfoPanel panel) : NavigationElementBase
{
    public override Task StartUp(object? parameters)
    {
        panel.OpponentInfo = ((PlayerInfoParameters)parameters!).OpponentInfo;
        return rootSceneHelper.SetupDefault(panel, showBack: true, BottomBar.Button.NONE, showTopBar: false, isPlusVisible: true);
    }
}
