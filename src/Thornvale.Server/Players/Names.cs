using System.Text;
using System.Text.RegularExpressions;
using static System.Globalization.UnicodeCategory;

namespace Thornvale.Server.Players;

/// <summary>Which names players may give themselves, their guilds and their teams.</summary>
static class Names
{
    /// <summary>Who bears one of these would pass for somebody of the house, or insult the others.</summary>
    static readonly string[] Bad =
    [
        "moderator", "moderador", "moderateur", "moderatrice", "модератор", "administra", "amministra", "администра",
        "idiot", "идиот", "stupid", "hitler", "гитлер", "neonazi", "nazism", "nazist", "нацист",
    ];

    /// <summary>The same as words of their own, or with signs between all letters: Nazim, observers and "Mad Minions" have these letters, too.</summary>
    static readonly string[] BadAlone = ["admin", "админ", "support", "official", "server", "nazi"];

    /// <summary>May stand before or behind the name of the game, and makes it no better.</summary>
    const string Office = @"\P{L}*((gm|mod|dev)s?|staff)?\P{L}*";

    static readonly Regex Refused = new(string.Join('|',
    [
        .. Bad.Select(word => Spell(word, @"[^\p{L}\s]*")), .. BadAlone.Select(word => Spell(word, @"[^\p{L}\s]+")),
        .. Bad.Concat(BadAlone).Select(word => $@"(?<!\p{{L}}){Spell(word, @"\P{L}*")}s?(?!\p{{L}})"),
        @"(?<!\p{L})(admin|админ)", @"(admin|админ)(?!\p{L})", // but badminton is a game
        $"^{Office}{Spell("thornvale", @"\P{L}*")}{Office}$", // but a guild may be the guard of Thornvale
    ]));

    static string Spell(string word, string between) => string.Join(between, word.AsEnumerable());

    /// <summary>Letters and symbols that fonts draw as nothing.</summary>
    const string Blank = "\u115F\u1160\u2800\u3164\uFFA0";

    /// <summary>Names stand inside texts, where "&lt;" would change how they look.</summary>
    public static bool IsAllowed(string name, int shortest, int longest) =>
        name.Length >= shortest && name.Length <= longest && name == name.Trim()
        && !name.Any(sign => char.IsControl(sign) || sign == '<') && (name.Length == 0 || IsVisible(name))
        && !IsRefused(name);

    static bool IsRefused(string name)
    {
        var whole = string.Concat(name.EnumerateRunes()); // half a sign could not be taken apart
        var plain = whole.Normalize(NormalizationForm.FormKD).Where(sign => char.GetUnicodeCategory(sign) != NonSpacingMark);
        var words = Regex.Replace(string.Concat(plain), @"(?<=\p{Ll})(?=\p{Lu})", " "); // "GameServer" has two
        return Refused.IsMatch(words.ToLowerInvariant());
    }

    /// <summary>Somebody can see any of its signs.</summary>
    public static bool IsVisible(string text) => text.EnumerateRunes().Any(sign =>
        !Rune.IsWhiteSpace(sign) && !Blank.Contains(sign.ToString(), StringComparison.Ordinal)
        && Rune.GetUnicodeCategory(sign) is not (Control or Format or NonSpacingMark or EnclosingMark or OtherNotAssigned or PrivateUse));
}
