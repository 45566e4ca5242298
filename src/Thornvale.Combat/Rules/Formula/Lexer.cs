using System.Text.RegularExpressions;

namespace Thornvale.Combat.Rules;

/// <summary>
/// Cuts a formula into tokens. It never rejects a text: pieces that fit no token become undefined ones, which the parser refuses.
/// </summary>
public static partial class Lexer
{
    public static List<Token> Tokenize(string text)
    {
        var tokens = new List<Token>();
        for (var match = Piece.Match(text); match.Success; match = match.NextMatch())
        {
            if (TypeOf(match) is { } type)
                tokens.Add(new Token(type, match.Value));
        }
        tokens.Add(new Token(TokenType.EOS, ""));
        return tokens;
    }

    static TokenType? TypeOf(Match match)
    {
        for (var i = 0; i < Types.Length; i++)
        {
            if (match.Groups[i + 1].Success)
                return Types[i];
        }
        return null;
    }

    /// <summary>The types of the pattern's groups. The first group that fits wins, so the order is the priority.</summary>
    static readonly TokenType[] Types =
    [
        TokenType.AND, TokenType.OR, TokenType.STEP, TokenType.MODULO,
        TokenType.EQUAL, TokenType.NOT_EQUAL, TokenType.LESS_EQ, TokenType.LESS, TokenType.GREATER_EQ, TokenType.GREATER,
        TokenType.ADD, TokenType.SUB, TokenType.MUL, TokenType.DIV,
        TokenType.NOT, TokenType.NUM, TokenType.BOOL, TokenType.VAR,
        TokenType.LPARENT, TokenType.RPARENT,
        TokenType.ANY, TokenType.ALL, TokenType.HIGHEST, TokenType.LOWEST, TokenType.TOTAL, TokenType.ENUMERATOR,
        TokenType.UNDEFINED,
    ];

    [GeneratedRegex(
        """
        \G(?:
            (AND) | (OR) | (STEP) | (MODULO) |
            (==) | (!=) | (<=) | (<) | (>=) | (>) |
            ([+](?=\s)) | ([-](?=\s)) | ([*](?=\s)) | ([/](?=\s)) |
            (NOT) | ([-+.]?\d+\.?\d*%?) | (TRUE|FALSE) | ([a-zA-Z][.|_a-zA-Z\d]*(?=\s|$|\))) |
            (\() | (\)) |
            (ANY) | (ALL) | (HIGHEST) | (LOWEST) | (TOTAL) | (:[a-z|_]*) |
            \s+ |
            (\S+\s?)
        )
        """,
        RegexOptions.IgnorePatternWhitespace | RegexOptions.CultureInvariant)]
    static partial Regex Piece { get; }
}
