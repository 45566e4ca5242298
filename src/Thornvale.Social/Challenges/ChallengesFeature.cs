using Thornvale.Client.Contracts.Events;
using Thornvale.Social.Lessons;

namespace Thornvale.Social.Challenges;

/// <summary>The way to the challenges. Without a line of their own they open where the player was last.</summary>
public sealed class ChallengesFeature(ChallengesMainPanel panel, RootSceneHelper rootSceneHelper, SoundsManager sounds, FirstWordsHandlers lessons)
    : NavigationElementBase
{
    public override async Task StartUp(object? parameters)
    {
        sounds.PlayMusic(Music.Menu);
        if (parameters is ChallengesPanelParameters { StartTab: var tab }) panel.OnTabRequest((ChallengesCategory)tab);
        await rootSceneHelper.SetupDefault(panel, showBack: true, BottomBar.Button.NONE,
            showTopBar: false, isPlusVisible: false, CurrencyType.COIN, CurrencyType.GOLD);
        lessons.Begin(this);
    }

    public override Task TearDown()
    {
        lessons.End();
        return Task.CompletedTask;
    }
}
