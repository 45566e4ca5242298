using System.Globalization;
using System.Numerics;

namespace Thornvale.Stage;

/// <summary>
/// Reads the places of layout files. x goes right and y up from the named place; a size may be "auto", which fits the content.
/// "topleft x y w h": a fixed size at a corner (topleft, topright, bottomleft, bottomright), a side (top, left ...) or the center.
/// "fill", "fill n", "fill left top right bottom": the parent's rectangle less the insets.
/// "wide-top left right y h": the parent's width less the insets, also wide-center and wide-bottom.
/// "tall-left top bottom x w": the parent's height less the insets, also tall-center and tall-right.
/// </summary>
static class Placement
{
    static readonly Dictionary<string, Vector2> Places = new()
    {
        ["topleft"] = new(0, 1), ["top"] = new(.5f, 1), ["topright"] = new(1, 1), ["left"] = new(0, .5f), ["center"] = new(.5f), ["right"] = new(1, .5f),
        ["bottomleft"] = new(0, 0), ["bottom"] = new(.5f, 0), ["bottomright"] = new(1, 0),
    };

    static readonly string[] OfParent = ["fill", "wide-top", "wide-center", "wide-bottom", "tall-left", "tall-center", "tall-right"];

    /// <summary>Returns which sizes fit the content.</summary>
    public static (bool Width, bool Height) Read(string text, ref RectValues r)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 0) throw new FormatException("a place is missing");
        string word = words[0];
        if (word == "fill")
        {
            var n = words[1..].Select(Number).ToArray();
            if (n.Length is not (0 or 1 or 4)) throw new FormatException("fill takes no number, one, or left top right bottom");
            var (left, top, right, bottom) = Sides.Of(n);
            (r.AnchorMin, r.AnchorMax) = (Vector2.Zero, Vector2.One);
            (r.Size, r.Position) = (new(-left - right, -top - bottom), new((left - right) / 2, (bottom - top) / 2));
            return default;
        }
        bool wide = word.StartsWith("wide-", StringComparison.Ordinal), tall = word.StartsWith("tall-", StringComparison.Ordinal);
        if (!Places.TryGetValue(wide || tall ? word[5..] : word, out var p) || wide && p.X != .5f || tall && p.Y != .5f)
            throw new FormatException($"'{word}' is no place{Suggestion.For(word, [.. Places.Keys, .. OfParent])}");
        string wanted = wide ? "left, right, y and height" : tall ? "top, bottom, x and width" : "x, y, width and height";
        if (words.Length != 5) throw new FormatException($"{word} takes {wanted}");

        bool autoWidth = !wide && words[tall ? 4 : 3] == "auto", autoHeight = !tall && words[4] == "auto";
        float At(int i) => i == 3 && autoWidth && !tall || i == 4 && (autoHeight || autoWidth && tall) ? 0 : Number(words[i]);
        r.Pivot = p;
        if (wide)
        {
            (r.AnchorMin, r.AnchorMax) = (new(0, p.Y), new(1, p.Y));
            (r.Size, r.Position, r.Pivot) = (new(-At(1) - At(2), At(4)), new((At(1) - At(2)) / 2, At(3)), new(.5f, p.Y));
        }
        else if (tall)
        {
            (r.AnchorMin, r.AnchorMax) = (new(p.X, 0), new(p.X, 1));
            (r.Size, r.Position, r.Pivot) = (new(At(4), -At(1) - At(2)), new(At(3), (At(2) - At(1)) / 2), new(p.X, .5f));
        }
        else
        {
            (r.AnchorMin, r.AnchorMax) = (p, p);
            (r.Size, r.Position) = (new(At(3), At(4)), new(At(1), At(2)));
        }
        return (autoWidth, autoHeight);
    }

    /// <summary>"w h", for children of groups.</summary>
    public static (bool Width, bool Height) ReadSize(string text, ref RectValues r)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length != 2) throw new FormatException("size takes width and height");
        r.Size = new(words[0] == "auto" ? 0 : Number(words[0]), words[1] == "auto" ? 0 : Number(words[1]));
        return (words[0] == "auto", words[1] == "auto");
    }

    static float Number(string word) =>
        float.TryParse(word, CultureInfo.InvariantCulture, out float n) ? n : throw new FormatException($"'{word}' is no number");
}
