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
        ClickWhenThere("Bronze Scroll");
        ClickWhenThere("Summon"); // one more than is measured: players get the program compiled, but here that happens at the first use
        Game.Run(10);
        DrawFrame();
        ClickWhenThere(Heroes == 1 ? "Summon" : $"Summon {Heroes}");
    }

    /// <summary>A screen appears when its pictures are drawn, which takes real time.</summary>
    void ClickWhenThere(string words)
    {
        Game.Until(() => Game.Texts().Contains(words));
        Game.Run(1);
        Game.Click(words);
    }
}
