namespace Thornvale.Stage;

/// <summary>
/// Threads that draw one frame together: the caller takes parts of the work too and returns when all are done. They are kept
/// for drawing alone, so that work in the background cannot hold up a frame.
/// </summary>
sealed class Crew
{
    /// <summary>Below so many pixels one thread is faster than waking others.</summary>
    public const int WorthIt = 40_000;

    static readonly Lazy<Crew> Shared = new(() => new Crew(Math.Clamp(Environment.ProcessorCount / 2, Math.Min(Environment.ProcessorCount, 2), 4) - 1));
    readonly SemaphoreSlim _wake = new(0);
    readonly ManualResetEventSlim _done = new(true, spinCount: 200);
    readonly int _helpers;
    Action<int>? _work;
    int _waiting, _left;

    Crew(int helpers)
    {
        _helpers = helpers;
        for (int i = 0; i < helpers; i++) new Thread(Help) { IsBackground = true, Name = "drawing" }.Start();
    }

    /// <summary>Calls the work once for each part. There should be more of them than threads, since some take longer than others.</summary>
    public static void Run(int parts, Action<int> work)
    {
        var crew = Shared.Value;
        if (!Monitor.TryEnter(crew)) // another game draws, as in tests: this one goes on alone
        {
            for (int i = 0; i < parts; i++) work(i);
            return;
        }
        try { crew.RunTogether(parts, work); } finally { Monitor.Exit(crew); }
    }

    void RunTogether(int parts, Action<int> work)
    {
        _work = work;
        _left = parts;
        _done.Reset();
        Volatile.Write(ref _waiting, parts); // from here on a helper that is still awake may begin
        if (_helpers > 0) _wake.Release(_helpers);
        Work();
        _done.Wait();
        _work = null;
    }

    void Help()
    {
        while (true)
        {
            _wake.Wait();
            Work();
        }
    }

    void Work()
    {
        while (true)
        {
            int part = Interlocked.Decrement(ref _waiting);
            if (part < 0) return;
            _work!(part);
            if (Interlocked.Decrement(ref _left) == 0) _done.Set();
        }
    }
}
