using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>
/// Plays an effect around the pivot of its rectangle. Play starts it anew, Stop lets what flies fade out, Clear removes all.
/// </summary>
public sealed class ParticleEmitter : Graphic, IUpdate
{
    static readonly SKSamplingOptions Linear = new(SKFilterMode.Linear);

    readonly List<Particle> _flying = [];
    float[] _owed = [];
    float _time;
    bool _emitting;

    public ParticleEmitter() => Raycast = false;

    public ParticleEffect? Effect { get; set { if (field != value) { field = value; Clear(); } } }
    /// <summary>Starts over until it is stopped.</summary>
    public bool Loop { get; set; }
    /// <summary>Plays whenever it is switched on.</summary>
    public bool PlayOnEnable { get; set; } = true;
    public float Size { get; set; } = 1;

    /// <summary>Whether anything is still to be seen or to come.</summary>
    public bool IsAlive => _emitting || _flying.Count > 0 || StripsRun;

    /// <summary>The same for everything below an object.</summary>
    public static bool AnyAlive(SceneObject root) => root.Get<ParticleEmitter>()?.IsAlive == true || root.Children.Any(AnyAlive);

    /// <summary>It begins when its pictures are decoded: a moment late is better than a frame that waits for them.</summary>
    bool Waits => _time == 0 && !Game.Figures.Immediate && !Effect!.DecodeAhead();

    bool StripsRun => _time >= 0 && Effect?.Strips.Any(s => _time < s.End) == true;

    public void Play()
    {
        _time = 0;
        _emitting = Effect != null;
        _owed = new float[Effect?.Showers.Length ?? 0];
        for (int i = 0; i < _owed.Length; i++) _owed[i] = Effect!.Showers[i].Count;
        Changed();
    }

    /// <summary>No new ones come.</summary>
    public void Stop() => _emitting = false;

    public void Clear()
    {
        _emitting = false;
        _time = -1;
        _flying.Clear();
        Changed();
    }

    protected override void OnEnable()
    {
        if (!Game.Figures.Immediate) Effect?.DecodeAhead();
        if (PlayOnEnable) Play();
    }

    protected override void OnDisable() => Clear();

    public void Update(float dt)
    {
        if (!IsAlive || Waits) return;
        _time += dt;
        if (_emitting) Emit(dt);
        for (int i = _flying.Count - 1; i >= 0; i--)
            if ((_flying[i].Age += dt) >= _flying[i].Life) _flying.RemoveAt(i);
        Changed();
    }

    void Emit(float dt)
    {
        bool more = false;
        for (int i = 0; i < _owed.Length; i++)
        {
            var shower = Effect!.Showers[i];
            float since = _time - shower.Delay;
            more |= since < shower.Time;
            if (since < 0) continue;
            if (since < shower.Time) _owed[i] += shower.Rate * dt;
            for (; _owed[i] >= 1; _owed[i]--)
                if (_flying.Count(p => p.Shower == shower) < shower.Most)
                    _flying.Add(new(shower, Effect.Sprites[shower.Pictures[Random.Shared.Next(shower.Pictures.Length)]]));
        }
        if (more || StripsRun) return;
        if (Loop) Play();
        else _emitting = false;
    }

    /// <summary>Everything drawn, with its place: the picture's middle, its size, its turn and how much of it is seen.</summary>
    IEnumerable<(Sprite Sprite, Vector2 At, float Scale, float Turn, float Alpha, bool Light)> Drawn()
    {
        foreach (var s in Effect!.Strips)
            if (_time >= s.Delay && _time < s.End)
                yield return (s.Frames[Math.Min(s.Frames.Count - 1, (int)((_time - s.Delay) * s.Rate))], new(s.X, s.Y), s.Size, s.Turn, 1, false);
        foreach (var p in _flying) yield return (p.Sprite, p.At, p.Scale, p.Turn, p.Alpha, p.Shower.Light);
    }

    protected internal override SKRectI Prepare(in Matrix3x2 toPixels, SKColor tint)
    {
        if (Effect == null || !IsAlive || Waits) return default;
        var all = SKRectI.Empty;
        foreach (var (sprite, at, scale, _, _, _) in Drawn())
        {
            float r = sprite.Cover(new(0, 0, sprite.Size.X, sprite.Size.Y), stretched: true) is var c ? MathF.Max(c.W, c.H) * scale * .75f * Size : 0;
            var one = Outer(toPixels, new(at.X * Size - r, at.Y * Size - r, 2 * r, 2 * r));
            all = all.IsEmpty ? one : SKRectI.Union(all, one);
        }
        return all;
    }

    protected internal override void Draw(SKCanvas c, SKPaint paint, in DrawItem item)
    {
        if (Effect == null) return;
        c.Save();
        c.Concat(item.ToPixels.ToSkia());
        c.Scale(Size, -Size);
        using var tinted = MaterialValues.Filter(null, item.Tint);
        paint.ColorFilter = tinted;
        foreach (var (sprite, at, scale, turn, alpha, light) in Drawn())
        {
            paint.Color = SKColors.White.WithAlpha((byte)(item.Alpha * item.Tint.Alpha * Math.Clamp(alpha, 0, 1)));
            paint.BlendMode = light ? SKBlendMode.Plus : SKBlendMode.SrcOver;
            c.Save();
            c.Translate(at.X, -at.Y);
            c.RotateDegrees(turn);
            c.Scale(scale);
            var box = sprite.Cover(new(-sprite.Size.X / 2, -sprite.Size.Y / 2, sprite.Size.X, sprite.Size.Y), stretched: true);
            c.DrawImage(sprite.Image, box.ToSkia(), Linear, paint);
            c.Restore();
        }
        paint.BlendMode = SKBlendMode.SrcOver;
        paint.ColorFilter = null;
        c.Restore();
    }
}
