namespace Thornvale.Stage;

/// <summary>One animation as it plays on a track.</summary>
public sealed class FigureTrack(FigureAnimation animation, bool loop)
{
    /// <summary>Frames a second of loops, and of everything else.</summary>
    internal const float CalmFrames = 20, LivelyFrames = 30;

    public FigureAnimation Animation => animation;
    public bool Loop { get; set; } = loop;
    /// <summary>Seconds since the start; a loop goes on counting, for days.</summary>
    public double Time { get; set; }
    /// <summary>Seconds over which it blends in from what was played before.</summary>
    public float MixDuration { get; set; }
    public float Duration => animation.Duration;
    public bool Complete => !Loop && Time >= Duration;

    public Action? Completed { get; set; }

    internal FigureTrack? From { get; set; }
    internal float MixTime { get; set; }
    /// <summary>The time of the one before it at which a waiting animation begins.</summary>
    internal double Begin { get; init; }
    internal Queue<FigureTrack> Next { get; init; } = new();

    /// <summary>The time whose pose is shown: toys move in small steps, so that a drawn frame serves again.</summary>
    internal float Shown(float ahead)
    {
        float time = (float)(Loop ? (Time + ahead) % Duration : Time + ahead), rate = Loop ? CalmFrames : LivelyFrames;
        return !Loop && time >= Duration ? Duration : MathF.Floor(time * rate) / rate;
    }

    /// <summary>Goes on, and tells the events that were passed. True when it has just ended.</summary>
    internal bool Advance(float dt, Action<string>? onEvent)
    {
        double before = Time;
        bool done = Complete;
        Time += dt;
        MixTime += dt;
        foreach (var e in animation.Events)
            if (Passed(before, Time, e.Time)) onEvent?.Invoke(e.Name);
        if (done || !Complete) return false;
        Completed?.Invoke();
        return true;
    }

    bool Passed(double from, double to, float at)
    {
        if (!Loop) return from <= at && at < to;
        return Math.Floor((to - at) / Duration) > Math.Floor((from - at) / Duration);
    }
}
