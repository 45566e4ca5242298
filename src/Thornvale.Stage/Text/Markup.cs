using System.Globalization;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>How a stretch of a text differs from the rest.</summary>
sealed record TextStyle
{
    public static readonly TextStyle Plain = new();
    public SKColor? Color { get; init; }
    /// <summary>A factor of the text's own size, or (Units) a size in units.</summary>
    public float Size { get; init; } = 1;
    public bool Units { get; init; }
    public FontRole? Font { get; init; }
    public bool Slanted { get; init; }
    public bool Underlined { get; init; }
    public bool Struck { get; init; }
    public string? Link { get; init; }
    public string? Picture { get; init; }

    public float SizeIn(float size) => Units ? Size : size * Size;
}

/// <summary>A stretch of the plain text with one style.</summary>
readonly record struct Span(int Start, int Length, TextStyle Style);

/// <summary>
/// A text with its tags taken out. In square brackets here: [color=gold] or [#ffe08a], [size=46] or [size=120%], [b], [i], [u],
/// [s], [font=Title], [link=name], each closed by its name with a slash; [sprite name="star"], [br].
/// What is no such tag stays as it is written.
/// </summary>
sealed class Markup
{
    /// <summary>Stands in the plain text for a picture.</summary>
    public const char Object = '\ufffc';
    static readonly string[] Names = ["color", "size", "b", "i", "u", "s", "font", "link"];

    Markup(string text, IReadOnlyList<Span> spans) => (Text, Spans) = (text, spans);

    public string Text { get; }
    public IReadOnlyList<Span> Spans { get; }

    public static Markup Plain(string text) => new(text, text.Length == 0 ? [] : [new(0, text.Length, TextStyle.Plain)]);

    /// <summary>The first characters and dots behind them.</summary>
    public Markup Cut(int length)
    {
        if (length > 0 && char.IsHighSurrogate(Text[length - 1])) length--;
        var spans = Spans.Where(s => s.Start < length).Select(s => s with { Length = Math.Min(s.Length, length - s.Start) }).ToList();
        var last = spans.Count > 0 ? spans[^1].Style with { Picture = null } : TextStyle.Plain;
        string text = Text[..length].TrimEnd();
        spans.RemoveAll(s => s.Start >= text.Length);
        if (spans.Count > 0) spans[^1] = spans[^1] with { Length = text.Length - spans[^1].Start };
        spans.Add(new(text.Length, 1, last));
        return new(text + "…", spans);
    }

    public static Markup Parse(string source)
    {
        if (!source.Contains('<') && !source.Contains('&')) return Plain(source);
        var text = new System.Text.StringBuilder();
        var spans = new List<Span>();
        var open = new List<(string Name, TextStyle Before)>();
        var style = TextStyle.Plain;
        int from = 0;
        void Close() { if (text.Length > from) spans.Add(new(from, text.Length - from, style)); from = text.Length; }

        for (int i = 0; i < source.Length; i++)
        {
            if (source[i] == '&')
            {
                if (source.AsSpan(i).StartsWith("&lt;")) { text.Append('<'); i += 3; continue; }
                if (source.AsSpan(i).StartsWith("&amp;")) { text.Append('&'); i += 4; continue; }
            }
            int end = source[i] == '<' ? source.IndexOf('>', i) : -1;
            if (end < 0) { text.Append(source[i]); continue; }
            string tag = source[(i + 1)..end];
            if (tag == "br") text.Append('\n');
            else if (tag.StartsWith('/') && open.FindLastIndex(o => o.Name == tag[1..]) is >= 0 and var at)
            {
                Close();
                style = open[at].Before;
                open.RemoveRange(at, open.Count - at);
            }
            else if (Opened(tag, style) is var (name, next))
            {
                Close();
                if (next.Picture != null)
                {
                    text.Append(Object);
                    spans.Add(new(from++, 1, next));
                }
                else
                {
                    open.Add((name, style));
                    style = next;
                }
            }
            else if (tag.StartsWith('/') && Names.Contains(tag[1..])) { } // closes what was never opened
            else { text.Append('<'); continue; }
            i = end;
        }
        Close();
        return new(text.ToString(), spans);
    }

    static (string, TextStyle)? Opened(string tag, TextStyle style)
    {
        if (tag.StartsWith('#')) return Palette.Find(tag) is { } hex ? ("color", style with { Color = hex }) : null;
        if (tag.StartsWith("sprite", StringComparison.Ordinal))
            return (Attribute(tag, "name") ?? Value(tag)) is { Length: > 0 } picture ? ("sprite", style with { Picture = picture }) : null;
        string name = tag.Split('=')[0].Trim(), value = Value(tag) ?? "";
        return name switch
        {
            "b" => (name, style with { Font = FontRole.Value }),
            "i" => (name, style with { Slanted = true }),
            "u" => (name, style with { Underlined = true }),
            "s" => (name, style with { Struck = true }),
            "link" => (name, style with { Link = value }),
            "color" when Palette.Find(value) is { } color => (name, style with { Color = color }),
            "font" when Enum.TryParse<FontRole>(value, true, out var role) => (name, style with { Font = role }),
            "size" when value.EndsWith('%') && Number(value[..^1]) is { } percent => (name, style with { Size = percent / 100, Units = false }),
            "size" when Number(value) is { } size => (name, style with { Size = size, Units = true }),
            _ => null,
        };
    }

    static string? Value(string tag) => tag.IndexOf('=') is >= 0 and var i ? tag[(i + 1)..].Trim().Trim('"', '\'') : null;

    static string? Attribute(string tag, string name)
    {
        int i = tag.IndexOf(name + "=", StringComparison.Ordinal);
        return i < 0 ? null : tag[(i + name.Length + 1)..].Trim().Trim('"', '\'');
    }

    static float? Number(string text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float n) && n > 0 ? n : null;
}
