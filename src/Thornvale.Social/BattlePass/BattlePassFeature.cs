using Thornvale.Client.Contracts.Events;

namespace Thornvale.Social.BattlePass;

/// <summary>The way into the mine.</summary>
public sealed class BattlePassFeature(BattlePassPanel panel, RootSceneHelper rootSceneHelper, ApplicationNavigation navigation, AnalyticsManager analytics,
    SoundsManager sounds) : NavigationElementBase
{
    public override Task StartUp(object? parameters)
    {
        sounds.PlayMusic(Music.Menu);
        panel.SetupParameters(parameters as BattlePassSceneParameters);
        // From a celebration there is only one way on: back to where it was.
        if (panel.CameFromNotification)
            return rootSceneHelper.SetupDefault(panel, new CustomActionBottomBar("BattlePass", navigation, analytics), showTopBar: false, isPlusVisible: true);
        return rootSceneHelper.SetupDefault(panel, showBack: true, BottomBar.Button.NONE, showTopBar: false, isPlusVisible: true);
    }
}
