using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>How a picture covers its rectangle.</summary>
public enum ImageType
{
    /// <summary>Stretched.</summary>
    Simple,
    /// <summary>Stretched in the middle; the border keeps its width.</summary>
    Sliced,
    /// <summary>Repeated at its own size.</summary>
    Tiled,
    /// <summary>As high as the rectangle in its middle, with mirror images beside it as far as that is wide: a landscape that fills any window.</summary>
    Mirrored,
}

/// <summary>A picture in a rectangle. Without a sprite it is a plain area of its colour.</summary>
public sealed class Image : Graphic, IContentSize
{
    static readonly SKSamplingOptions Linear = new(SKFilterMode.Linear);
    PixelCache.Pixels? _pixels;
    FillShape? _clip;
    MaterialValues? _material;
    SKRectI _place;
    Vector2 _size;
    int _width, _height;
    uint _tint;
    float _scale;
    bool _direct, _resized, _retinted, _filtered, _live;

    public Sprite? Sprite { get; set { if (field != value) { field = value; Rebake(); Object?.Unsettle(); DecodeAhead(); } } }
    public ImageType Type { get; set { if (field != value) { field = value; Rebake(); } } }
    /// <summary>The largest picture of the right shape that the rectangle holds.</summary>
    public bool PreserveAspect { get; set { if (field != value) { field = value; Rebake(); } } }
    public bool FlipX { get; set { if (field != value) { field = value; Rebake(); } } }
    public bool FlipY { get; set { if (field != value) { field = value; Rebake(); } } }
    /// <summary>Without colour, as what is disabled.</summary>
    public bool Grey { get; set { if (field != value) { field = value; Rebake(); } } }

    /// <summary>How the picture is cut when FillAmount is below 1.</summary>
    public FillKind Fill { get; set { if (field != value) { field = value; Refill(); } } }
    public float FillAmount { get; set { if (field != value) { field = value; Refill(); } } } = 1;
    /// <summary>Where filling begins: a side or a corner. Without one: left, below, or for a full circle above.</summary>
    public Align? FillOrigin { get; set { if (field != value) { field = value; Refill(); } } }
    public bool FillClockwise { get; set { if (field != value) { field = value; Refill(); } } } = true;

    /// <summary>Values by name that change how it is drawn: "_FlashAmount", "_Progress", "_Saturation", "_Color", "_Black" and others.</summary>
    public MaterialValues Material => _material ??= new(Changed);

    public float ContentSize(int axis) => Sprite?.Size.At(axis) ?? 0;

    protected override void OnEnable() => DecodeAhead();

    /// <summary>A new screen's pictures are decoded side by side instead of one after the other in its first frame.</summary>
    void DecodeAhead()
    {
        if (ActiveAndEnabled && !Game.Figures.Immediate) Sprite?.DecodeAhead();
    }

    /// <summary>
    /// Draws the picture in the background, at its present size, so that the first frame that shows it doesn't have to. What stands outside the window is left out.
    /// </summary>
    public Task DrawAhead()
    {
        if (Sprite == null || Game.Figures.Immediate || !((Extent)Cover).To(Rect.World).Touches(new(Vector2.Zero, Game.Size))) return Task.CompletedTask;
        var (size, scale) = (Cover.Size, Game.PixelScale);
        return SpritePixels.GetAhead(Game.Pixels, Look, Pixels(size.X, scale), Pixels(size.Y, scale), scale, (uint)Color.WithAlpha(255));
    }

    /// <summary>The same for all pictures that will be seen when an object is switched on.</summary>
    public static Task DrawAhead(SceneObject hidden) => Task.WhenAll(WithChildren(hidden).Select(part => part.Get<Image>()?.DrawAhead()).OfType<Task>());

    static IEnumerable<SceneObject> WithChildren(SceneObject hidden) => hidden.Children.Where(child => child.ActiveSelf).SelectMany(WithChildren).Prepend(hidden);

    void Rebake()
    {
        _pixels = null;
        Changed();
    }

    void Refill()
    {
        _clip = null;
        Changed();
    }

    /// <summary>What the picture covers, in its own space, with the shadow that reaches over the edge.</summary>
    Box Cover
    {
        get
        {
            var box = Rect.Local;
            if (Sprite is not { } sprite || Type == ImageType.Mirrored) return box;
            if (PreserveAspect && box.W > 0 && box.H > 0)
            {
                float k = MathF.Min(box.W / sprite.Size.X, box.H / sprite.Size.Y);
                var size = sprite.Size * k;
                box = new(box.X + (box.W - size.X) / 2, box.Y + (box.H - size.Y) / 2, size.X, size.Y);
            }
            return sprite.Cover(box, stretched: Type == ImageType.Simple);
        }
    }

    protected internal override Box? Extent => Cover;

    protected internal override SKRectI Prepare(in Matrix3x2 m, SKColor tint)
    {
        var box = Cover;
        bool upright = Upright(m);
        float scale = upright ? m.M11 : MathF.Sqrt(Math.Abs(m.GetDeterminant()));
        // Size from the size alone and place from the place alone: a moving image keeps its pixels.
        int w = Pixels(box.W, scale), h = Pixels(box.H, upright ? -m.M22 : scale);
        _place = SKRectI.Create((int)MathF.Round(box.X * m.M11 + m.M31), (int)MathF.Round((box.Y + box.H) * m.M22 + m.M32), w, h);
        if (Sprite != null) Bake(box.Size, w, h, scale, (uint)tint.WithAlpha(255));
        if (_direct != upright) Changed();
        _direct = upright;
        if (Fill != FillKind.None && FillAmount < 1) _clip = FillShape.For(_clip, this, upright ? w : box.W, upright ? h : box.H);
        else _clip = null;
        return upright ? _place : Outer(m, box);
    }

    /// <summary>
    /// Gets the pixels for this frame. What changes in two frames running is a tween and does not fill the cache: another size or
    /// tint is drawn live, another scale stretches pixels of the window's own scale. What rests is sharp.
    /// </summary>
    void Bake(Vector2 size, int w, int h, float scale, uint tint)
    {
        if (_pixels?.Use() == false) _pixels = null; // unseen for long, they went from the cache
        bool resized = size != _size, retinted = tint != _tint, wasLive = _live, wasFiltered = _filtered;
        float usual = Game.PixelScale;
        bool rests = scale == usual || scale == _scale && !Game.Resizing;
        _live = resized && _resized && _pixels != null;
        _filtered = retinted && _retinted;
        (_size, _resized, _tint, _retinted, _scale, _width, _height) = (size, resized, tint, retinted, scale, w, h);
        if (_live) return;

        // What grows out of nothing must not stretch the one pixel that it was.
        bool fits = _pixels is { } pixels &&
            (rests
                ? pixels.Width == w && pixels.Height == h
                : pixels.Width >= Math.Min(w, Pixels(size.X, usual)) && pixels.Height >= Math.Min(h, Pixels(size.Y, usual)));
        if (fits && !resized && !retinted && !wasFiltered && !wasLive) return;
        if (!rests && scale < usual) (w, h, scale) = (Pixels(size.X, usual), Pixels(size.Y, usual), usual);
        var before = _pixels;
        _pixels = SpritePixels.Get(Game.Pixels, Look, w, h, scale, _filtered ? 0xffffffff : tint);
        if (_pixels != before || wasLive) Changed(); // the frame after a tween looks sharper although nothing moved
    }

    SpriteLook Look => new(Sprite!, Type, FlipX, FlipY, Grey);
    static int Pixels(float units, float scale) => Math.Max(1, (int)MathF.Round(units * scale));

    protected internal override void Draw(SKCanvas c, SKPaint paint, in DrawItem item)
    {
        byte alpha = item.Opacity;
        // Baked pixels have the tint already, and a plain area is drawn in it.
        using var filter = MaterialValues.Filter(_material, Sprite != null && (_filtered || _live) ? item.Tint : SKColors.White);
        float progress = _material?.Progress ?? 1;
        bool dissolves = progress < 1, saved = !_direct || _clip != null || dissolves;
        if (saved) c.Save();
        var place = (SKRect)_place;
        if (!_direct)
        {
            var box = Cover;
            c.Concat(item.ToPixels.ToSkia());
            c.Translate(box.X, box.Y + box.H);
            c.Scale(1, -1);
            place = new(0, 0, box.W, box.H);
        }
        _clip?.Apply(c, place);
        if (dissolves) c.SaveLayer(place, null);

        if (Sprite == null)
        {
            paint.Color = item.Tint.WithAlpha(alpha);
            paint.ColorFilter = filter;
            c.DrawRect(place, paint);
        }
        else if (_live) Look.Draw(c, place, _direct ? _scale : 1, Paint(paint, alpha, filter));
        else if (_pixels!.Image is var image && _direct && image.Width == _width && image.Height == _height)
            c.DrawImage(image, _place.Left, _place.Top, SKSamplingOptions.Default, alpha < 255 || filter != null ? Paint(paint, alpha, filter) : null);
        else
            c.DrawImage(image, place, Linear, Paint(paint, alpha, filter)); // the paint smooths the turned edges
        paint.ColorFilter = null;

        if (dissolves)
        {
            Dissolve.Cut(c, paint, place, progress);
            c.Restore();
        }
        if (saved) c.Restore();
    }

    static SKPaint Paint(SKPaint paint, byte alpha, SKColorFilter? filter)
    {
        paint.Color = SKColors.White.WithAlpha(alpha);
        paint.ColorFilter = filter;
        return paint;
    }
}
