using BenchmarkDotNet.Attributes;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Benchmarks.Altar;

/// <summary>A scroll opens, and a hero enters the stage, or ten cards appear and float. No frame should take more than 8 ms.</summary>
public class SummonFrameBenchmark : GameFrames
{
    [Params(1, 10)]
    public int Heroes { get; set; }

    protected override void Prepare()
    {
        Game.Do(() => Game.App.Get<ApplicationNavigation>().OpenAltar());
        Game.Run(1);
        Game.Click("Bronze Scroll");
        Game.Run(1);
        DrawFrame();
        Game.Click(Heroes == 1 ? "Summon" : $"Summon {Heroes}");
    }
}
