using System.Text;
using System.Text.RegularExpressions;
using static System.Globalization.UnicodeCategory;

namespace Thornvale.Server.Players;

/// <summary>Which names players may give themselves, their guilds and their teams.</summary>
static class Names
{
    /// <summary>Who bears one of these would pass for somebody of the house, or insult the others.</summary>
    static readonly string[] Refused = ["moderator", "administra", "thornvale", "idiot", "stupid", "hitler", "neonazi", "nazism", "nazist"];

    /// <summary>
    /// The same, but Nazim, observers and "Mad Minions" have their letters, too: these are refused as words of their own, and wherever signs or digits stand
    /// between all their letters.
    /// </summary>
    static readonly Regex RefusedWords =
        new(string.Join('|', new[] { "admin", "support", "official", "server", "nazi" }.Select(PatternOf)), RegexOptions.CultureInvariant);

    static string PatternOf(string word)
    {
        const string edge = @"(?:(?<!\p{L})|(?!\p{L})|(?<=\p{Ll})(?=\p{Lu}))"; // "GameServer" has two words
        return $@"{edge}{With(@"\P{L}*")}(?i:s?){edge}|{With(@"[^\p{L}\s]+")}";

        string With(string between) => $"(?i:{string.Join(between, word.AsEnumerable())})";
    }

    /// <summary>Letters and symbols that fonts draw as nothing.</summary>
    const string Blank = "\u115F\u1160\u2800\u3164\uFFA0";

    /// <summary>Names stand inside texts, where "&lt;" would change how they look.</summary>
    public static bool IsAllowed(string name, int shortest, int longest) =>
        name.Length >= shortest && name.Length <= longest && name == name.Trim()
        && !name.Any(sign => char.IsControl(sign) || sign == '<') && (name.Length == 0 || IsVisible(name))
        && !Refused.Any(string.Concat(name.Where(char.IsLetter)).ToLowerInvariant().Contains) && !RefusedWords.IsMatch(name);

    /// <summary>Somebody can see any of its signs.</summary>
    public static bool IsVisible(string text) => text.EnumerateRunes().Any(sign =>
        !Rune.IsWhiteSpace(sign) && !Blank.Contains(sign.ToString(), StringComparison.Ordinal)
        && Rune.GetUnicodeCategory(sign) is not (Control or Format or NonSpacingMark or EnclosingMark or OtherNotAssigned or PrivateUse));
}
