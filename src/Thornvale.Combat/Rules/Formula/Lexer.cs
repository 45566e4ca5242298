namespace Thornvale.Combat.Rules;

/// <summary>
/// Cuts a formula into tokens. It never rejects a text: pieces that fit no token become undefined ones, which the parser refuses. Words have no end of
/// their own, so ORDER begins with OR.
/// </summary>
public static class Lexer
{
    /// <summary>What is tried first, in this order.</summary>
    static readonly Token[] Operators =
    [
        new(TokenType.AND, "AND"), new(TokenType.OR, "OR"), new(TokenType.STEP, "STEP"), new(TokenType.MODULO, "MODULO"),
        new(TokenType.EQUAL, "=="), new(TokenType.NOT_EQUAL, "!="),
        new(TokenType.LESS_EQ, "<="), new(TokenType.LESS, "<"), new(TokenType.GREATER_EQ, ">="), new(TokenType.GREATER, ">"),
        new(TokenType.ADD, "+"), new(TokenType.SUB, "-"), new(TokenType.MUL, "*"), new(TokenType.DIV, "/"),
        new(TokenType.NOT, "NOT"),
    ];

    static readonly Token[] Values = [new(TokenType.BOOL, "TRUE"), new(TokenType.BOOL, "FALSE")];

    /// <summary>What is tried after variables: ANY is a call only when no blank follows.</summary>
    static readonly Token[] Calls =
    [
        new(TokenType.LPARENT, "("), new(TokenType.RPARENT, ")"),
        new(TokenType.ANY, "ANY"), new(TokenType.ALL, "ALL"),
        new(TokenType.HIGHEST, "HIGHEST"), new(TokenType.LOWEST, "LOWEST"), new(TokenType.TOTAL, "TOTAL"),
    ];

    public static List<Token> Tokenize(string text)
    {
        var tokens = new List<Token>();
        for (var position = 0; position < text.Length;)
        {
            if (char.IsWhiteSpace(text[position]))
            {
                position++;
                continue;
            }
            var token = Next(text.AsSpan(position));
            tokens.Add(token);
            position += token.Value.Length;
        }
        tokens.Add(new Token(TokenType.EOS, ""));
        return tokens;
    }

    static Token Next(ReadOnlySpan<char> text) =>
        Find(Operators, text) ??
        Piece(TokenType.NUM, text, NumberLength(text)) ??
        Find(Values, text) ??
        Piece(TokenType.VAR, text, VariableLength(text)) ??
        Find(Calls, text) ??
        Piece(TokenType.ENUMERATOR, text, EnumeratorLength(text)) ??
        new Token(TokenType.UNDEFINED, text[..Run(text, 0, letter => !char.IsWhiteSpace(letter))].ToString());

    static Token? Find(Token[] words, ReadOnlySpan<char> text)
    {
        foreach (var word in words)
        {
            if (text.StartsWith(word.Value, StringComparison.Ordinal) && (!IsArithmetic(word.Type) || IsBlank(text, 1)))
                return word;
        }
        return null;
    }

    /// <summary>These are operators only before a blank: -5 is a number.</summary>
    static bool IsArithmetic(TokenType type) => type is >= TokenType.ADD and <= TokenType.DIV;

    static bool IsBlank(ReadOnlySpan<char> text, int position) => position < text.Length && char.IsWhiteSpace(text[position]);

    static Token? Piece(TokenType type, ReadOnlySpan<char> text, int length) => length > 0 ? new Token(type, text[..length].ToString()) : null;

    /// <summary>A sign or a point, digits, a point, digits, a percent sign; only the first digits must be there.</summary>
    static int NumberLength(ReadOnlySpan<char> text)
    {
        var start = text[0] is '-' or '+' or '.' ? 1 : 0;
        var end = Run(text, start, char.IsAsciiDigit);
        if (end == start)
            return 0;
        if (end < text.Length && text[end] == '.')
            end = Run(text, end + 1, char.IsAsciiDigit);
        return end < text.Length && text[end] == '%' ? end + 1 : end;
    }

    /// <summary>A path, which must end before a blank, a closing parenthesis or nothing.</summary>
    static int VariableLength(ReadOnlySpan<char> text)
    {
        if (!char.IsAsciiLetter(text[0]))
            return 0;
        var end = Run(text, 1, letter => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '_' or '|');
        return end == text.Length || text[end] == ')' || char.IsWhiteSpace(text[end]) ? end : 0;
    }

    static int EnumeratorLength(ReadOnlySpan<char> text) =>
        text[0] == ':' ? Run(text, 1, letter => char.IsAsciiLetterLower(letter) || letter is '_' or '|') : 0;

    /// <summary>Where the letters of a kind end.</summary>
    static int Run(ReadOnlySpan<char> text, int start, Predicate<char> isKind)
    {
        while (start < text.Length && isKind(text[start]))
            start++;
        return start;
    }
}
