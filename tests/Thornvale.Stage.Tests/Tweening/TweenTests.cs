using System.Numerics;

namespace Thornvale.Stage.Tests;

public class TweenTests
{
    readonly Game _game = new();
    readonly SceneObject _object;
    readonly RectTransform _rect;
    readonly List<string> _log = [];

    public TweenTests()
    {
        _object = _game.NewScene("test").AddRoot(new SceneObject("thing"));
        _rect = _object.Rect;
        SynchronizationContext.SetSynchronizationContext(_game.Loop);
    }

    void Pass(double seconds, float frame = .05f) { for (int i = 0; i < Math.Round(seconds / frame); i++) _game.Loop.Step(frame); }
    float X => MathF.Round(_rect.AnchoredPosition.X, 2);
    Action Note(string text) => () => _log.Add(text);

    [Fact]
    public void A_tween_starts_from_where_its_target_is_when_its_turn_comes()
    {
        new Sequence().Append(_rect.MoveXTo(100, 1).Ease(Eases.Linear)).Append(_rect.MoveXTo(0, 1).Ease(Eases.Linear));
        Pass(.5);
        Assert.Equal(50, X);
        Pass(1);
        Assert.Equal(50, X);
        Pass(.5);
        Assert.Equal((0, 0), (X, _game.Tweens.Count));
    }

    [Theory]
    [InlineData(LoopKind.Restart, 50, 0.5)]
    [InlineData(LoopKind.Yoyo, 50, 1.5)]
    [InlineData(LoopKind.Incremental, 250, 2.5)]
    public void Loops_repeat_a_tween_and_a_sequence_alike(LoopKind kind, float x, double at)
    {
        _rect.MoveXTo(100, 1).Ease(Eases.Linear).Loops(3, kind);
        Pass(at);
        Assert.Equal(x, X);

        _rect.KillTweens();
        _rect.AnchoredPosition = default;
        new Sequence().Append(_rect.MoveXTo(100, 1).Ease(Eases.Linear)).Loops(3, kind);
        Pass(at);
        Assert.Equal(x, X);
        Pass(3 - at);
        Assert.Equal(kind == LoopKind.Incremental ? 300 : 100, X);
    }

    [Fact]
    public void Steps_run_in_the_order_of_their_times()
    {
        new Sequence().Append(Note("a")).Interval(1).Append(Note("d")).Insert(.5f, Note("b")).Insert(.5f, Note("c")).OnComplete(Note("end"));
        Pass(.9);
        Assert.Equal(["a", "b", "c"], _log);
        Pass(.2);
        Assert.Equal(["a", "b", "c", "d", "end"], _log);
    }

    [Fact]
    public void Callbacks_run_again_in_each_round_and_on_the_way_back()
    {
        new Sequence().Append(Note("0")).Interval(1).Append(Note("1")).Loops(2, LoopKind.Yoyo);
        Pass(2.1);
        Assert.Equal(["0", "1", "0"], _log);

        _log.Clear();
        new Sequence().Append(Note("0")).Interval(1).Append(Note("1")).Loops(2);
        Pass(2.1);
        Assert.Equal(["0", "1", "0", "1"], _log);
    }

    [Fact]
    public void Killing_leaves_the_value_and_completing_jumps_to_the_end_past_the_callbacks()
    {
        var tween = _rect.MoveXTo(100, 1).Ease(Eases.Linear).OnComplete(Note("complete")).OnEnd(Note("end"));
        Pass(.5);
        tween.Kill();
        Pass(1);
        Assert.Equal((50, "end"), (X, string.Join(' ', _log)));

        _log.Clear();
        new Sequence().Id("show").Append(_rect.MoveXTo(0, 1)).Append(Note("passed over")).Append(_rect.ScaleTo(2, 1)).OnComplete(Note("complete"));
        _game.Tweens.Kill("show", complete: true);
        Assert.Equal((0, 2, "complete"), (X, _rect.Scale.X, string.Join(' ', _log)));
    }

    [Fact]
    public void Killing_the_tweens_of_a_target_reaches_into_sequences()
    {
        var other = new SceneObject("other", _object).Rect;
        new Sequence().Append(_rect.MoveXTo(100, 1)).Join(other.MoveXTo(100, 1));
        _rect.KillTweens();
        Pass(1.1);
        Assert.Equal((0, 100), (X, other.AnchoredPosition.X));
    }

    [Fact]
    public void A_sequence_stands_in_another_with_its_own_loops()
    {
        var inner = new Sequence().Append(Note("hop")).Interval(.5f).Loops(3);
        new Sequence().Append(Note("go")).Append(inner).Append(Note("end"));
        Pass(1.4);
        Assert.Equal(["go", "hop", "hop", "hop"], _log);
        Pass(.2);
        Assert.Equal("end", _log[^1]);
    }

    [Fact]
    public void Waiting_always_ends()
    {
        var cancel = new CancellationTokenSource();
        var endless = _rect.RotateTo(360, 1).Loops(-1);
        var killed = _rect.MoveXTo(100, 9).Ease(Eases.Linear);
        var cancelled = _rect.MoveYTo(100, 9);
        var inKilled = _rect.ScaleTo(2, 1);
        var sequence = new Sequence().Interval(9).Append(inKilled);
        Task[] waits =
        [
            new Sequence().Wait(), new Sequence().Loops(-1).Wait(), endless.Wait(), killed.Wait(),
            cancelled.Wait(cancel.Token, complete: true), inKilled.Wait(), sequence.Wait(),
        ];
        bool[] Done() => [.. waits.Select(w => w.IsCompletedSuccessfully)];

        Pass(.1);
        Assert.Equal([true, true, false, false, false, false, false], Done());
        Pass(1);
        Assert.Equal([true, true, true, false, false, false, false], Done());
        killed.Kill();
        cancel.Cancel();
        sequence.Kill();
        Assert.All(Done(), Assert.True);
        Assert.Equal(100, _rect.AnchoredPosition.Y);
        Assert.True(endless.Running);
    }

    [Fact]
    public void A_tween_ends_with_its_target_and_an_error_ends_only_its_own()
    {
        var wait = _rect.MoveXTo(100, 5).Wait();
        var others = new SceneObject("other", _object.Parent).Rect;
        _object.Destroy();
        new Sequence().Append(() => throw new InvalidOperationException("broken"));
        bool went = false;
        new Sequence().Append(() => went = true);
        Pass(.1);
        Assert.True(wait.IsCompletedSuccessfully && went);
    }

    [Fact]
    public void Time_scale_delay_speed_and_real_time_count()
    {
        _game.Loop.TimeScale = .5f;
        _rect.MoveXTo(100, 1).Ease(Eases.Linear).Delay(.25f);
        _rect.MoveYTo(100, 1).Ease(Eases.Linear).Unscaled().Speed(.5f);
        Pass(1);
        Assert.Equal(new Vector2(25, 50), Vector2.Round(_rect.AnchoredPosition));
    }

    [Fact]
    public void A_running_tween_makes_no_garbage()
    {
        new Sequence().Append(_rect.MoveXTo(100, 1)).Join(_rect.Shake(5, 1)).Loops(-1, LoopKind.Yoyo);
        Pass(3);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) _game.Tweens.Run(.05f, .05f);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void Hops_knocks_and_shakes_come_to_rest_in_place()
    {
        _rect.JumpTo(new(100, 0), 50, 2, 1);
        Pass(.25);
        Assert.Equal(new Vector2(25, 50), Vector2.Round(_rect.AnchoredPosition));
        Pass(1);
        _rect.Shake(30, .5f);
        _rect.PunchScale(.2f, .5f);
        Pass(.2);
        Assert.NotEqual(100, X);
        Pass(.4);
        Assert.Equal((100, 1), (X, _rect.Scale.X));
    }

    [Fact]
    public void Every_ease_goes_from_start_to_end_and_curves_pass_through_their_keys()
    {
        foreach (var (name, ease) in Eases.ByName) Assert.True(MathF.Abs(ease(0)) < .001f && MathF.Abs(ease(1) - 1) < .001f, name);
        var curve = AnimationCurve.Parse("0 0, 0.5 1.2, 1 1");
        Assert.Equal([0, 1.2f, 1, 1], [curve.Evaluate(-1), curve.Evaluate(.5f), curve.Evaluate(1), curve.Evaluate(9)]);
    }

    [Fact]
    public void A_path_is_travelled_at_an_even_speed()
    {
        var path = MotionPath.Straight(new(0, 0), new(10, 0), new(10, 90));
        Assert.Equal(new Vector2(10, 40), path.At(.5f));
        var smooth = MotionPath.Smooth([new(0, 0), new(50, 50), new(100, 0)]);
        Assert.Equal((new(0, 0), new(50, 50), new(100, 0)), (smooth.At(0), Vector2.Round(smooth.At(.5f)), smooth.At(1)));
    }
}
