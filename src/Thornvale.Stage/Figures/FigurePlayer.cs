namespace Thornvale.Stage;

/// <summary>Plays animations on numbered tracks. A higher track takes over the joints that its animation moves.</summary>
public sealed class FigurePlayer(FigureData data)
{
    readonly SortedList<int, FigureTrack> _tracks = [];
    readonly FigurePose _part = new(data.Bones.Length), _old = new(data.Bones.Length);

    /// <summary>Blending between animations that have no time of their own, in seconds.</summary>
    public float DefaultMix { get; set; } = .08f;
    public float TimeScale { get; set; } = 1;
    /// <summary>The events of all tracks, by name.</summary>
    public event Action<string>? Event;

    public FigureTrack? Current(int track = 0) => _tracks.GetValueOrDefault(track);

    /// <summary>Plays at once, instead of what the track played and had waiting.</summary>
    public FigureTrack Set(int track, FigureAnimation animation, bool loop)
    {
        var before = Current(track);
        var entry = new FigureTrack(animation, loop);
        Follow(entry, before);
        return _tracks[track] = entry;
    }

    /// <summary>Plays when what the track plays and has waiting has ended; a loop ends with its current round.</summary>
    public FigureTrack Queue(int track, FigureAnimation animation, bool loop, float delay = 0)
    {
        if (Current(track) is not { } current) return Set(track, animation, loop);
        var last = current.Next.LastOrDefault() ?? current;
        float mix = MixInto(animation);
        double rounds = last.Loop ? Math.Floor(last.Time / last.Duration) + 1 : 1;
        var entry = new FigureTrack(animation, loop) { MixDuration = mix, Begin = rounds * last.Duration - mix + delay };
        current.Next.Enqueue(entry);
        return entry;
    }

    public void Clear(int track) => _tracks.Remove(track);
    public void Clear() => _tracks.Clear();

    public void Advance(float dt)
    {
        dt *= TimeScale;
        foreach (int track in _tracks.Keys.ToArray())
        {
            if (Current(track) is not { } entry) continue; // an event has cleared it
            entry.Advance(dt, Event);
            if (entry.Next.TryPeek(out var next) && _tracks.GetValueOrDefault(track) == entry && entry.Time >= next.Begin) Begin(track, entry);
        }
    }

    void Begin(int track, FigureTrack entry)
    {
        var next = entry.Next.Dequeue();
        while (entry.Next.TryDequeue(out var later)) next.Next.Enqueue(later);
        float mix = next.MixDuration;
        Follow(next, entry);
        next.MixDuration = mix;
        _tracks[track] = next;
    }

    void Follow(FigureTrack entry, FigureTrack? before)
    {
        if (before == null) return;
        entry.MixDuration = MixInto(entry.Animation);
        entry.From = before;
        before.From = null; // only the last two are blended
    }

    float MixInto(FigureAnimation animation) => animation.Mix > 0 ? animation.Mix : DefaultMix;

    /// <summary>Another number whenever the pose is another one: toys move in small steps, and between them nothing has to be done.</summary>
    internal int Moment
    {
        get
        {
            var hash = new HashCode();
            for (int i = 0; i < _tracks.Count; i++)
            {
                var entry = _tracks.Values[i];
                hash.Add(entry);
                hash.Add(entry.Shown(0));
                hash.Add(Math.Min(entry.MixTime, entry.MixDuration));
            }
            return hash.ToHashCode();
        }
    }

    /// <summary>Writes the pose of this moment, or of one a little ahead.</summary>
    public void Pose(FigurePose pose, float ahead = 0)
    {
        pose.Clear();
        for (int i = 0; i < _tracks.Count; i++)
        {
            var entry = _tracks.Values[i];
            entry.Animation.Sample(entry.Shown(ahead), _part);
            if (entry.From is { } from && entry.MixTime + ahead < entry.MixDuration)
            {
                from.Animation.Sample(from.Shown(0), _old);
                _old.Blend(_part, (entry.MixTime + ahead) / entry.MixDuration);
                _part.Clear();
                _part.Blend(_old, 1);
            }
            if (i == 0) pose.Blend(_part, 1);
            else pose.Overlay(_part, entry.Animation);
        }
    }
}
