using Thornvale.Client.Contracts.Events;
using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

namespace Thornvale.Social.Challenges;

/// <summary>The way to the challenges. Without a line of their own they open where the player was last.</summary>
public sealed class ChallengesFeature(ChallengesMainPanel panel, RootSceneHelper rootSceneHelper, SoundsManager sounds) : NavigationElementBase
{
    public override Task StartUp(object? parameters)
    {
        sounds.PlayMusic(Music.Menu);
        if (parameters is ChallengesPanelParameters { StartTab: var tab }) panel.OnTabRequest((ChallengesCategory)tab);
        return rootSceneHelper.SetupDefault(panel, showBack: true, BottomBar.Button.NONE, showTopBar: false, isPlusVisible: false, CurrencyType.COIN, CurrencyType.GOLD);
    }
}
