using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Thornvale.Benchmarks;

/// <summary>
/// What frames cost the thread that leads their drawing, and the dearest of each screen. Its processor time tells much the same on a busy computer as on an
/// idle one; with <c>taskset -c 0,1</c> it works as on the smallest computers that players have.
/// </summary>
public sealed class FrameWork
{
    readonly Dictionary<string, double> _worst = [];

    public void Measure(string screen, Action frame)
    {
        var began = Now;
        frame();
        _worst[screen] = Math.Max(_worst.GetValueOrDefault(screen), Now - began);
    }

    /// <summary>Writes down the dearest ones, and begins anew.</summary>
    public void Tell(int screens)
    {
        foreach (var (screen, time) in _worst.OrderByDescending(pair => pair.Value).Take(screens)) Console.WriteLine($"// {time,6:0.0} ms  {screen}");
        _worst.Clear();
    }

    /// <summary>In milliseconds.</summary>
    static double Now => OperatingSystem.IsLinux() && GetTime(ThreadClock, out var time) == 0 ? time.Seconds * 1e3 + time.Nanoseconds / 1e6
        : Stopwatch.GetTimestamp() * 1e3 / Stopwatch.Frequency;

    const int ThreadClock = 3;

    record struct Moment(long Seconds, long Nanoseconds);

    [DllImport("libc", EntryPoint = "clock_gettime")]
    static extern int GetTime(int clock, out Moment time);
}
