namespace Thornvale.Stage.Tests;

public class MainLoopTests
{
    readonly Game _game = new();
    MainLoop Loop => _game.Loop;

    [Fact]
    public void Awaits_continue_on_the_loop_in_virtual_time() => Loop.Run(async () =>
    {
        int thread = Environment.CurrentManagedThreadId;
        long frame = Loop.Frame;
        await Loop.NextFrame();
        Assert.Equal(frame + 1, Loop.Frame);
        await Task.Run(() => Assert.NotEqual(thread, Environment.CurrentManagedThreadId));
        Assert.Equal(thread, Environment.CurrentManagedThreadId);

        double start = Loop.Time;
        await Loop.Delay(3600);
        Assert.Equal(3600, Loop.Time - start, .1);
    }, limit: 4000);

    [Fact]
    public void Callbacks_between_two_steps_also_continue_on_the_loop()
    {
        int thread = 0;
        async void Work()
        {
            await Task.Run(() => { });
            thread = Environment.CurrentManagedThreadId;
        }
        _game.Input.Back += Work;
        _game.Input.KeyDown(new(Key.Escape));
        for (int i = 0; i < 60_000 && thread == 0; i++) { Thread.Sleep(1); Loop.Step(.01f); }
        Assert.Equal(Environment.CurrentManagedThreadId, thread);
        Assert.NotSame(Loop, SynchronizationContext.Current);
    }

    [Fact]
    public void The_time_scale_stretches_game_time_only() => Loop.Run(async () =>
    {
        Loop.TimeScale = .5f;
        double start = Loop.UnscaledTime;
        await Loop.Delay(1);
        Assert.Equal(2, Loop.UnscaledTime - start, .1);
        Loop.TimeScale = 0;
        await Loop.Delay(1, unscaled: true);
        Assert.Equal(3, Loop.UnscaledTime - start, .1);
    });

    [Fact]
    public void Cancelling_ends_a_wait_at_once() => Loop.Run(async () =>
    {
        using var cancel = new CancellationTokenSource();
        var waits = new[] { Loop.Delay(100, cancel.Token), Loop.Until(() => false, cancel.Token), Loop.Delay(100, cancel.Token, unscaled: true) };
        await Loop.NextFrame();
        cancel.Cancel();
        await Loop.NextFrame();
        Assert.All(waits, w => Assert.True(w.IsCanceled));
        await Assert.ThrowsAnyAsync<OperationCanceledException>(async () => await Loop.NextFrame(cancel.Token));
    });

    [Fact]
    public void A_forgotten_task_reports_its_error_but_not_its_cancellation()
    {
        async Task Work(Exception? e)
        {
            await Loop.NextFrame();
            if (e != null) throw e;
        }
        Loop.Run(async () =>
        {
            Work(new InvalidOperationException("lost")).Forget();
            Work(new OperationCanceledException()).Forget();
            await Task.Run(() => Task.FromException(new InvalidOperationException("must not end the program")).Forget());
            await Loop.Delay(.1);
        });
        Assert.Equal("lost", Assert.Single(_game.Log().Errors).Message);
    }

    [Fact]
    public void Work_that_fails_at_once_tells_why() =>
        Assert.Equal("no", Assert.Throws<InvalidOperationException>(() => Loop.Run(() => throw new InvalidOperationException("no"))).Message);

    [Fact]
    public void Time_stands_still_while_something_real_is_awaited()
    {
        var waits = true; // until the answer is heard here, which is later than it is there
        Loop.WaitsOutside = () => waits;
        Loop.Run(async () =>
        {
            double start = Loop.UnscaledTime;
            var timer = Loop.Delay(1);
            await Task.Delay(50);
            waits = false;
            Assert.Equal(start, Loop.UnscaledTime, .05);
            await timer;
        });
    }

    [Fact]
    public void Clocks_and_time_outs_of_services_follow_virtual_time() => Loop.Run(async () =>
    {
        var clock = new LoopTime(Loop, new(2026, 1, 1, 0, 0, 0, default));
        using var timeOut = new CancellationTokenSource(TimeSpan.FromMinutes(5), clock);
        int ticks = 0;
        using (clock.CreateTimer(_ => ticks++, null, TimeSpan.FromSeconds(1), TimeSpan.FromSeconds(1)))
            await Task.Delay(TimeSpan.FromSeconds(10.5), clock);
        Assert.Equal(10, ticks);
        Assert.Equal(10, clock.GetUtcNow().Second);
        await Loop.Delay(200);
        Assert.False(timeOut.IsCancellationRequested);
        await Loop.Delay(100);
        Assert.True(timeOut.IsCancellationRequested);
        Assert.Equal(10, ticks);
    }, limit: 600);

    [Fact]
    public void Work_that_never_ends_fails_the_test_that_waits_for_it() =>
        Assert.Throws<TimeoutException>(() => Loop.Run(() => Loop.Until(() => false), limit: 5));
}
