using BenchmarkDotNet.Attributes;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.State;
using Thornvale.Server.Players;

namespace Thornvale.Benchmarks.Altar;

/// <summary>A scroll opens, and a hero enters the stage, or ten cards appear and float. No frame should take more than 8 ms.</summary>
public class SummonFrameBenchmark : GameFrames
{
    [Params(1, 10)]
    public int Heroes { get; set; }

    protected override void Prepare()
    {
        Game.OnServer(player => Game.Server.Get<Prizes>().Give(player, [new RewardItem { Name = "scroll_bronze", Amount = 1 }], announce: false));
        Game.Do(() => Game.App.Get<ApplicationNavigation>().OpenAltar());
        Game.Run(1);
        Game.Click("Bronze Scroll");
        Game.Run(1);
        Game.Click("Summon"); // one more than is measured: players get the program compiled, but here that happens at the first use
        Game.Run(10);
        DrawFrame();
        Game.Click(Heroes == 1 ? "Summon" : $"Summon {Heroes}");
    }
}
