namespace Thornvale.Stage.Tests;

public class ParticleEmitterTests
{
    static readonly ParticleEffect Fountain = new()
    {
        Showers = [new() { Pictures = ["drop"], Rate = 40, Time = 1, Life = [.5f, .5f] }],
        Sprites = new Dictionary<string, Sprite> { ["drop"] = Stages.Disc },
    };

    [Fact]
    public void It_runs_out_when_stopped_and_is_gone_when_cleared()
    {
        using var game = new Game();
        var emitter = game.Canvas().At("fountain", 100, 100, 10, 10).Add<ParticleEmitter>();
        emitter.Loop = true;
        emitter.Effect = Fountain;
        Assert.False(emitter.IsAlive);
        emitter.Play();
        for (int i = 0; i < 200; i++) game.Loop.Step(.05f);
        Assert.True(emitter.IsAlive);
        emitter.Stop();
        game.Loop.Step(.2f);
        Assert.True(ParticleEmitter.AnyAlive(emitter.Object.Parent!));
        for (int i = 0; i < 4; i++) game.Loop.Step(.2f);
        Assert.False(emitter.IsAlive);
        emitter.Play();
        game.Loop.Step(.1f);
        emitter.Clear();
        Assert.False(emitter.IsAlive);
    }
}
