namespace Thornvale.Arena.Training;

/// <summary>The way to the training grounds. Who comes the first time is told what they are good for.</summary>
public sealed class ArenaFeature(ArenaPanel panel, SoundsManager sounds, FirstVisit firstVisit) : NavigationElementBase
{
    public override async Task StartUp(object? parameters)
    {
        sounds.PlayMusic(Music.Menu);
        await panel.Open(parameters);
        await firstVisit.Greet(ContentType.ARENA, DialogPanel.NarratorType.KANI, "tutorial.dialogues.arena");
    }

    public override Task Restart(object? parameters) => panel.Open(parameters);
}
