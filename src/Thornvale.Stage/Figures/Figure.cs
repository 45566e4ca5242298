using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>
/// A creature on the stage. Its feet stand on the pivot of its rectangle, whose size does not matter. It breathes by itself,
/// plays named animations, and shows frames that were drawn ahead.
/// </summary>
public sealed class Figure : Graphic, IUpdate
{
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    /// <summary>Above all that others play.</summary>
    const int BlinkTrack = 100;

    /// <summary>Nobody sees anything of a smaller one.</summary>
    const float Smallest = .001f;

    FigureData? _data, _look;
    FigurePose? _pose, _ahead;
    FigurePainter? _painter, _shownPainter;
    PixelCache.Pixels? _frame;
    SKRectI _reach;
    int _moment;
    float _scale, _opacity = 1, _untilBlink = Random.Shared.NextSingle() * 4;
    MaterialValues? _material;

    /// <summary>The creature. A new one stands still at first, then does what its first animation says.</summary>
    public FigureData? Data
    {
        get => _data;
        set
        {
            if (_data == value) return;
            _data = value;
            _look = null;
            _frame = null;
            _painter = null;
            Player = value == null ? null : new(value);
            _pose = value == null ? null : new(value.Bones.Length);
            _ahead = value == null ? null : new(value.Bones.Length);
            if (Player != null)
            {
                Player.Event += name => Event?.Invoke(name);
                // Each figure breathes at its own phase.
                Player.Set(0, value!.Animations[0], loop: true).Time = Random.Shared.NextSingle() * value.Animations[0].Duration;
            }
            Changed();
        }
    }

    /// <summary>The boards of another creature of the same body kind, on this one's skeleton.</summary>
    public FigureData? Look
    {
        get => _look ?? _data;
        set
        {
            if (value != null && value.Body != _data?.Body)
                throw new ArgumentException($"{value.Name} is no {_data?.Body}, so {_data?.Name} cannot look like it");
            _look = value;
            _painter = null;
        }
    }

    public FigurePlayer? Player { get; private set; }
    /// <summary>The events of the animations: "strike" is the moment when an attack lands.</summary>
    public event Action<string>? Event;

    /// <summary>Values by name that change how it is drawn: "_Color", "_Black", "_Progress" (it dissolves) and others.</summary>
    public MaterialValues Material => _material ??= new(Changed);
    /// <summary>How dark its shadow lies on the ground.</summary>
    public float Shadow { get; set { if (field != value) { field = value; Changed(); } } } = 1;

    /// <summary>Plays an animation once or looped and returns it, or nothing when there is none of that name.</summary>
    public FigureTrack? Play(string animation, bool loop = false, int track = 0) =>
        _data?.Find(animation) is { } found ? Player!.Set(track, found, loop) : null;

    /// <summary>Plays an animation after the current one.</summary>
    public FigureTrack? Queue(string animation, bool loop = false, int track = 0) =>
        _data?.Find(animation) is { } found ? Player!.Queue(track, found, loop) : null;

    /// <summary>The figure at rest, in the space of its rectangle. Bars and texts are placed by it.</summary>
    public Box Bounds
    {
        get
        {
            if (_data is not { Bounds: [var left, var top, var right, var bottom], Scale: var s }) return default;
            return new(left * s, -bottom * s, (right - left) * s, (bottom - top) * s);
        }
    }

    /// <summary>Where a named place ("hand", "head", "chest") is right now, in the space of its rectangle; the feet when it has none.</summary>
    public Vector2 Point(string name)
    {
        if (_data == null || !_data.Points.TryGetValue(name, out var p)) return default;
        var at = _pose!.Place(_data.Bones)[p.Bone].MapPoint(p.X, p.Y);
        return new Vector2(at.X, -at.Y) * _data.Scale;
    }

    public void Update(float dt)
    {
        if (Player == null) return;
        Player.Advance(dt);
        if ((_untilBlink -= dt * Player.TimeScale) > 0) return;
        _untilBlink = 1.5f + Random.Shared.NextSingle() * 4;
        if (Play("blink", track: BlinkTrack) is { } blink) blink.Completed = () => Player.Clear(BlinkTrack);
    }

    protected internal override bool Hits(Vector2 local) => Bounds.Contains(local);

    protected internal override SKRectI Prepare(in Matrix3x2 toPixels, SKColor tint)
    {
        if (_data == null) return default;
        var scale = MathF.Sqrt(MathF.Abs(toPixels.GetDeterminant()));
        if (scale < Smallest) return default; // it is still to grow out of nothing
        Choose(scale);
        int moment = Player!.Moment;
        if (moment != _moment || _painter != _shownPainter || _frame?.Use() != true) Pose(moment);
        return _frame == null ? default : Outer(toPixels, Covered());
    }

    /// <summary>Takes the frame of this moment, or keeps the last one until it is drawn, and asks for the next ones.</summary>
    void Pose(int moment)
    {
        Player!.Pose(_pose!);
        if (_opacity != _pose!.Opacity) { _opacity = _pose.Opacity; Changed(); }
        var studio = Game.Figures;
        if (studio.Frame(_painter!, _pose, _pose.Round()) is { } frame)
        {
            _moment = moment;
            if (frame != _frame)
            {
                (_frame, _shownPainter) = (frame, _painter);
                _reach = _painter!.Reach(_pose.At(_data!.Bones));
                Changed();
            }
        }
        else if (_frame?.Use() == false) _frame = null;
        for (int i = 1; i <= 3; i++)
        {
            Player.Pose(_ahead!, i / FigureTrack.LivelyFrames);
            studio.Frame(_painter!, _ahead!, _ahead!.Round());
        }
    }

    /// <summary>Takes frames of the window's scale. While the scale is moving the old ones serve, drawn larger or smaller.</summary>
    void Choose(float scale)
    {
        bool settled = MathF.Abs(scale - _scale) < .001f;
        _scale = scale;
        if (_painter != null && !settled) return;
        _painter = Game.Figures.Painter(_data!, Look!, scale);
    }

    /// <summary>What the frame and the shadow cover, in the space of the rectangle.</summary>
    Box Covered()
    {
        float k = _data!.Scale / _shownPainter!.Scale, foot = 34 * _data.Scale;
        float left = _reach.Left * k, top = _reach.Top * k, right = _reach.Right * k, bottom = MathF.Max(_reach.Bottom * k, foot);
        var floor = ShadowWidth;
        left = MathF.Min(left, 8 - floor);
        right = MathF.Max(right, 8 + floor);
        return new(left, -bottom, right - left, bottom - top);
    }

    /// <summary>What has no base hangs in the air and throws none.</summary>
    float ShadowWidth => _data!.Boards.FirstOrDefault(b => b.Base > 0) is { } board ? (board.Base * 1.22f + 14) * _data.Scale : 0;

    protected internal override void Draw(SKCanvas c, SKPaint paint, in DrawItem item)
    {
        if (_frame is not { } frame) return;
        float alpha = item.Alpha * item.Tint.Alpha / 255 * _opacity;
        if (alpha <= 0) return;
        var m = item.ToPixels;
        DrawShadow(c, m, alpha);
        float progress = _material?.Progress ?? 1;
        if (progress <= 0) return;
        if (progress < 1) c.SaveLayer(item.Visible, null);
        DrawFrame(c, paint, frame.Image, m, alpha, item.Tint);
        if (progress >= 1) return;
        Dissolve.Cut(c, paint, item.Bounds, progress);
        c.Restore();
    }

    void DrawFrame(SKCanvas c, SKPaint paint, SKImage image, in Matrix3x2 m, float alpha, SKColor tint)
    {
        using var filter = MaterialValues.Filter(_material, tint);
        paint.Color = SKColors.White.WithAlpha((byte)(alpha * 255 + .5f));
        paint.ColorFilter = filter;
        float k = _data!.Scale / _shownPainter!.Scale;
        if (Upright(m) && MathF.Abs(m.M11 * k - 1) < .002f)
            c.DrawImage(image, MathF.Round(m.M31) + _reach.Left, MathF.Round(m.M32) + _reach.Top, SKSamplingOptions.Default, paint);
        else
        {
            c.Save();
            c.Concat(m.ToSkia());
            c.Scale(k, -k);
            c.DrawImage(image, _reach.Left, _reach.Top, Smooth, paint);
            c.Restore();
        }
        paint.ColorFilter = null;
    }

    void DrawShadow(SKCanvas c, in Matrix3x2 m, float alpha)
    {
        if (Shadow <= 0 || ShadowWidth <= 0) return;
        c.Save();
        c.Concat(m.ToSkia());
        float s = _data!.Scale;
        c.Translate(8 * s, -15 * s);
        c.Scale(ShadowWidth, 30 * s);
        FigureShadow.Draw(c, alpha * Math.Clamp(Shadow, 0, 1));
        c.Restore();
    }
}
