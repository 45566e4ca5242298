using System.Text;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>What a text is for decides its face.</summary>
public enum FontRole
{
    /// <summary>Values, labels, timers.</summary>
    Value,
    /// <summary>Names, buttons, tabs, big numbers.</summary>
    Name,
    /// <summary>Titles of windows and screens.</summary>
    Title,
    /// <summary>Whole sentences.</summary>
    Sentence,
}

/// <summary>
/// The faces of the game. A text with a letter that its face lacks is set whole in that face's companion, or in the face for values;
/// letters of other scripts come from the faces that were added for them.
/// </summary>
public sealed class Fonts
{
    readonly FontFace?[] _roles = new FontFace?[4];
    readonly Lazy<FontFace>?[] _companions = new Lazy<FontFace>?[4];
    readonly List<Lazy<FontFace>> _others = [];

    /// <summary>For texts that are in no scene yet: they have no size.</summary>
    internal static readonly Fonts None = new();

    /// <summary>Rises when faces or pictures come: texts lay themselves out again.</summary>
    public int Version { get; private set; }
    /// <summary>Finds the pictures that texts name in sprite tags.</summary>
    public Func<string, Sprite?>? Pictures { get; set { field = value; Version++; } }
    /// <summary>Those of the player's language: a face that lacks any leaves all texts to its companion, so that one button looks like the next.</summary>
    public string Letters
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Version++;
        }
    } = "";

    /// <param name="companion">It is read when a text needs it.</param>
    public void Set(FontRole role, SKTypeface typeface, Func<SKTypeface>? companion = null)
    {
        _roles[(int)role] = new FontFace(typeface);
        if (companion != null) _companions[(int)role] = new(() => new FontFace(companion()) { Space = .26f }); // outlines fill their own, which are narrow
        Version++;
    }

    /// <summary>A face for the letters that those before it lack; it is read when one is met.</summary>
    public void AddFallback(Func<SKTypeface> typeface)
    {
        _others.Add(new(() => new FontFace(typeface())));
        Version++;
    }

    /// <summary>Takes all faces and pictures from the assets. Call it again when more have come.</summary>
    public void Load(IAssets assets)
    {
        void Find(FontRole role, string name, string? companion = null)
        {
            if (assets.Has(typeof(SKTypeface), name))
                Set(role, assets.Get<SKTypeface>(name), companion == null ? null : () => assets.Get<SKTypeface>(companion));
        }
        Find(FontRole.Value, "Nunito-Black");
        Find(FontRole.Name, "LilitaOne", "Rubik-ExtraBold");
        Find(FontRole.Title, "Cinzel-Black", "Alegreya-Black");
        Find(FontRole.Sentence, "Nunito-Bold");
        _others.Clear();
        foreach (string name in assets.Names(typeof(SKTypeface)).Where(n => n.StartsWith("Fallback", StringComparison.Ordinal)).Order(StringComparer.Ordinal))
            AddFallback(() => assets.Get<SKTypeface>(name));
        Pictures = name => assets.Has(typeof(Sprite), name) ? assets.Get<Sprite>(name) : null;
    }

    /// <summary>The face that a whole text is set in; none when there are no fonts.</summary>
    internal FontFace? For(FontRole role, string text)
    {
        var face = _roles[(int)role] ?? Value;
        if (face == null || face.HasAll(Letters) && face.HasAll(text)) return face;
        var companion = _companions[(int)role]?.Value ?? Value!;
        return face.HasAll(Letters) && !companion.HasAll(text) && !Lacks(face, companion, text) ? face : companion;
    }

    /// <summary>The face for one letter of a text.</summary>
    internal FontFace For(FontFace face, FontRole role, Rune letter)
    {
        // Lilita One draws the exclamation mark like an I.
        if (letter.Value == '!' && role == FontRole.Name && face == _roles[(int)role] && Value != null) return Value;
        if (face.Has(letter)) return face;
        return _roles.FirstOrDefault(f => f?.Has(letter) == true) ?? _others.Find(f => f.Value.Has(letter))?.Value ?? face;
    }

    FontFace? Value => _roles[(int)FontRole.Value] ?? _roles.FirstOrDefault(f => f != null);

    /// <summary>Whether the companion has a letter of the text that this face lacks.</summary>
    static bool Lacks(FontFace face, FontFace companion, string text)
    {
        foreach (var rune in text.EnumerateRunes()) if (!face.Has(rune) && companion.Has(rune)) return true;
        return false;
    }
}
