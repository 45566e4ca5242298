using Thornvale.Social.Lessons;

namespace Thornvale.Social.PathOfDestiny;

/// <summary>The way to the Path.</summary>
public sealed class PodFeature(PodPanel panel, RootSceneHelper rootSceneHelper, SoundsManager sounds, FirstWordsHandlers lessons) : NavigationElementBase
{
    public override async Task StartUp(object? parameters)
    {
        sounds.PlayMusic(Music.Menu);
        await rootSceneHelper.SetupDefault(panel, showBack: true, BottomBar.Button.NONE, showTopBar: false, isPlusVisible: false,
            CurrencyType.COIN, CurrencyType.GOLD);
        lessons.Begin(this);
    }

    public override Task TearDown()
    {
        lessons.End();
        return Task.CompletedTask;
    }
}
