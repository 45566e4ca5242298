namespace Thornvale.Stage;

/// <summary>
/// Threads that draw one frame together: the caller takes parts of the work too and returns when all are done. They are kept
/// for drawing alone, so that work in the background cannot hold up a frame.
/// </summary>
sealed class Crew
{
    /// <summary>More parts than threads, because some parts of a screen are fuller than others.</summary>
    public const int Parts = 8;
    /// <summary>Below so many pixels one thread is faster than waking others.</summary>
    public const int WorthIt = 40_000;

    static readonly Lazy<Crew> Shared = new(() => new Crew(Math.Clamp(Environment.ProcessorCount / 2, 1, 4) - 1));
    readonly SemaphoreSlim _wake = new(0);
    readonly ManualResetEventSlim _done = new(true, spinCount: 200);
    readonly int _helpers;
    Action<int>? _work;
    int _next = Parts, _left;

    Crew(int helpers)
    {
        _helpers = helpers;
        for (int i = 0; i < helpers; i++) new Thread(Help) { IsBackground = true, Name = "drawing" }.Start();
    }

    /// <summary>Calls the work once for each part from 0 to Parts - 1.</summary>
    public static void Run(Action<int> work)
    {
        var crew = Shared.Value;
        if (!Monitor.TryEnter(crew)) // another game draws, as in tests: this one goes on alone
        {
            for (int i = 0; i < Parts; i++) work(i);
            return;
        }
        try { crew.RunTogether(work); } finally { Monitor.Exit(crew); }
    }

    void RunTogether(Action<int> work)
    {
        _work = work;
        _left = Parts;
        _done.Reset();
        Volatile.Write(ref _next, 0); // from here on a helper that is still awake may begin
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
            int part = Interlocked.Increment(ref _next) - 1;
            if (part >= Parts) return;
            _work!(part);
            if (Interlocked.Decrement(ref _left) == 0) _done.Set();
        }
    }
}
