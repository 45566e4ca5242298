using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>
/// A text in its box. It never leaves it: when it is too long it shrinks to MinSize, then wraps, then ends in dots.
/// Tags change parts of it; <see cref="Markup"/> knows them. Put what players wrote through <see cref="Escape"/>, or set Rich to false.
/// </summary>
public sealed class Text : Graphic, IContentSize
{
    static readonly SKColor Ink = Palette.Ink.WithAlpha(235);
    string _value = "";
    float _fontSize = 32, _lineHeight;
    Markup? _markup;
    TextLayout? _layout;
    TextDrawing? _drawing;
    SKImage? _picture;
    Vector2 _box;
    int _fontsVersion, _x, _y;
    float _lastScale;
    (float For, int Fonts, float Size) _contentWidth, _contentHeight;
    bool _direct;

    public Text() => Raycast = false;

    public string Value { get => _value; set { if (_value != (value ??= "")) { _value = value; _markup = null; Relay(); } } }
    /// <summary>Whether tags count.</summary>
    public bool Rich { get; set { if (field != value) { field = value; _markup = null; Relay(); } } } = true;
    public FontRole Font { get; set { if (field != value) { field = value; Relay(); } } }
    public float FontSize { get => _fontSize; set { if (_fontSize != value) { _fontSize = value; Relay(); } } }
    /// <summary>How far a text that is too long may shrink.</summary>
    public float MinSize { get; set { if (field != value) { field = value; Relay(); } } } = 24;
    public Align Align { get; set { if (field != value) { field = value; Redraw(); } } } = Align.Left;
    /// <summary>Fills several lines before it shrinks. Sentences do unless told otherwise.</summary>
    public bool? Wrap { get; set { if (field != value) { field = value; Relay(); } } }
    /// <summary>Lets it run out of its box at full size.</summary>
    public bool Overflow { get; set { if (field != value) { field = value; Relay(); } } }
    /// <summary>Distance of lines in parts of the size; 0 takes what suits the font.</summary>
    public float LineHeight { get => _lineHeight; set { if (_lineHeight != value) { _lineHeight = value; Relay(); } } }
    /// <summary>The ink around the letters. All but sentences have it unless told otherwise; text on gold has none.</summary>
    public bool? Outline { get; set { if (field != value) { field = value; Redraw(); } } }
    public SKColor OutlineColor { get; set { if (field != value) { field = value; Redraw(); } } } = Ink;
    /// <summary>Looks switched off.</summary>
    public bool Grey { get; set { if (field != value) { field = value; DropPicture(); Changed(); } } }
    /// <summary>Shows only the first characters. See <see cref="TweenShortcuts.RevealTo"/>.</summary>
    public int VisibleCharacters { get; set { if (field != value) { field = value; Redraw(); } } } = int.MaxValue;

    /// <summary>Characters without tags.</summary>
    public int CharacterCount => Markup.Text.Length;
    /// <summary>What is shown, without tags.</summary>
    public string PlainValue => Markup.Text;
    /// <summary>The size that it is drawn with, after shrinking.</summary>
    public float FittedSize => Layout.Size;
    /// <summary>It is too long for its box at any size.</summary>
    public bool EndsInDots => Layout.Text != PlainValue;

    /// <summary>Makes a text of others safe to stand in a rich text: its tags are shown as they are written.</summary>
    public static string Escape(string text) => text.Replace("&", "&amp;").Replace("<", "&lt;");

    /// <summary>What it needs when it may be that wide, at its full size.</summary>
    public Vector2 PreferredSize(float width = float.PositiveInfinity)
    {
        var layout = new TextLayout(Markup, Shape with { Wrap = Shape.Wrap && !float.IsInfinity(width) }, Fonts, width);
        return new(MathF.Ceiling(layout.Width), MathF.Ceiling(layout.Height));
    }

    float IContentSize.ContentSize(int axis)
    {
        float width = axis == 0 ? float.PositiveInfinity : Rect.Size.X;
        ref var known = ref axis == 0 ? ref _contentWidth : ref _contentHeight;
        if (known.For != width || known.Fonts != Fonts.Version) known = (width, Fonts.Version, PreferredSize(width).At(axis));
        return known.Size;
    }

    internal TextLayout Layout
    {
        get
        {
            var box = Rect.Size;
            if (_layout != null && _box == box && _fontsVersion == Fonts.Version) return _layout;
            (_box, _fontsVersion) = (box, Fonts.Version);
            _layout = Overflow || box.X <= 1 ? new(Markup, Shape, Fonts, box.X)
                : TextFitting.Fit(Markup, Shape, Fonts, box.X, box.Y, smallest: Math.Min(MinSize, _fontSize));
            Redraw();
            return _layout;
        }
    }

    Fonts Fonts => Object?.Scene?.Game.Fonts ?? Fonts.None;
    Markup Markup => _markup ??= Rich ? Markup.Parse(_value) : Markup.Plain(_value);
    TextShape Shape => new(Font, _fontSize, _lineHeight > 0 ? _lineHeight : Font == FontRole.Sentence ? 1.32f : 1.2f, Wrap ?? Font == FontRole.Sentence,
        PairsLastWord: Rich); // in a text field, words that stand must not move while somebody writes
    SKColor? InkAround => Outline ?? Font != FontRole.Sentence ? OutlineColor : null;

    SKColor Shown(SKColor color) => Grey ? Palette.TextOff : color.WithAlpha(255);

    void Relay()
    {
        _layout = null;
        _contentWidth = _contentHeight = default;
        Object?.Unsettle();
        Redraw();
    }

    void Redraw()
    {
        _drawing?.Dispose();
        _drawing = null;
        Changed();
    }

    /// <summary>Letters and their ink reach a little over the box.</summary>
    protected internal override Box? Extent
    {
        get
        {
            if (Overflow) return null;
            var box = Rect.Local;
            return new(box.X - _fontSize, box.Y - _fontSize, box.W + 2 * _fontSize, box.H + 2 * _fontSize);
        }
    }

    protected internal override SKRectI Prepare(in Matrix3x2 m, SKColor tint)
    {
        if (_value.Length == 0) return default;
        var layout = Layout;
        var box = Rect.Local;
        // While a tween changes the scale, a drawing of the window's own scale is stretched; when it rests, the text is drawn sharply.
        float scale = MathF.Sqrt(Math.Abs(m.GetDeterminant())), usual = Game.PixelScale;
        bool rests = scale == usual || scale == _lastScale && !Game.Resizing;
        _lastScale = scale;
        if (_drawing == null || !_drawing.Use() || rests && _drawing.Scale != scale && scale > 0)
        {
            _drawing?.Dispose();
            _drawing = new(layout, box.Size, Align, rests && scale > 0 ? scale : Math.Max(scale, usual), VisibleCharacters, Fonts, Game.Pixels);
            DropPicture();
            Changed();
        }
        bool direct = Upright(m) && _drawing.Scale == scale;
        if (direct != _direct) Changed();
        _direct = direct;
        var bounds = _drawing.Bounds;
        if (direct)
        {
            DropPicture();
            (_x, _y) = ((int)MathF.Round(box.X * m.M11 + m.M31), (int)MathF.Round((box.Y + box.H) * m.M22 + m.M32));
            bounds.Offset(_x, _y);
            return bounds;
        }
        _picture ??= _drawing.ToImage(Shown(Color), InkAround);
        float s = _drawing.Scale;
        return Outer(m, new(box.X + bounds.Left / s, box.Y + box.H - bounds.Bottom / s, bounds.Width / s, bounds.Height / s));
    }

    protected internal override void Draw(SKCanvas c, SKPaint paint, in DrawItem item)
    {
        if (_drawing == null) return;
        byte alpha = item.Opacity;
        var color = Shown(item.Tint);
        if (!_direct)
        {
            var box = Rect.Local;
            c.Save();
            c.Concat(item.ToPixels.ToSkia());
            c.Translate(box.X, box.Y + box.H);
            c.Scale(1 / _drawing.Scale, -1 / _drawing.Scale);
            paint.Color = SKColors.White.WithAlpha(alpha);
            c.DrawImage(_picture, _drawing.Bounds.Left, _drawing.Bounds.Top, new SKSamplingOptions(SKFilterMode.Linear), paint);
            c.Restore();
            return;
        }
        if (alpha == 255) { _drawing.Draw(c, paint, _x, _y, color, InkAround); return; }
        // Faded as a whole, so that the ink does not shine through the letters.
        paint.Color = SKColors.White.WithAlpha(alpha);
        c.SaveLayer(SKRect.Create(item.Bounds.Left, item.Bounds.Top, item.Bounds.Width, item.Bounds.Height), paint);
        _drawing.Draw(c, paint, _x, _y, color, InkAround);
        c.Restore();
    }

    void DropPicture()
    {
        _picture?.Dispose();
        _picture = null;
    }

    protected override void OnDisable() => DropPicture();

    /// <summary>A point of its own space, counted from the upper left corner of the box, downwards.</summary>
    internal Vector2 FromCorner(Vector2 local) => new(local.X - Rect.Local.X, Rect.Local.Y + Rect.Local.H - local.Y - Top);
    /// <summary>How far the lines stand below the upper edge of the box.</summary>
    float Top => (Rect.Size.Y - Layout.Height) * (1 - Align.Anchor().Y);
    internal float TopOf(int line) => Top + Layout.Lines[line].Top;
    internal float LineStart(int line) => (Rect.Size.X - Layout.Lines[line].Width) * Align.Anchor().X;

    /// <summary>The link at a point of its own space.</summary>
    internal string? LinkAt(Vector2 local)
    {
        var at = FromCorner(local);
        foreach (ref readonly var piece in Layout.Pieces)
        {
            var line = Layout.Lines[piece.Line];
            var place = new Box(LineStart(piece.Line) + piece.X, line.Top, piece.Width, line.Height);
            if (piece.Style.Link != null && place.Contains(at)) return piece.Style.Link;
        }
        return null;
    }
}
