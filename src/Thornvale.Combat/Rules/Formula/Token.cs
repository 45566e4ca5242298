/*
 * Carries the pieces of a formula from Lexer to Parser, which keeps operator tokens in the tree.
 */
namespace Thornvale.Combat.Rules;

/// <summary>A piece of a formula's text.</summary>
public readonly record struct Token(TokenType Type, string Value)
{
    public override string ToString() => $"({Type}, {Value})";
}

/// <summary>
/// The order matters: the lexer tests the range ADD to DIV, the parser LESS to NOT_EQUAL and ANY to
/// TOTAL.
/// </summary>
public enum TokenType
{
    UNDEFINED,
    AND,
    OR,
    STEP,
    MODULO,
    LESS,
    LESS_EQ,
    GREATER,
    GREATER_EQ,
    EQUAL,
    NOT_EQUAL,
    ADD,
    SUB,
    MUL,
    DIV,
    NOT,
    NUM,
    BOOL,
    VAR,
    LPARENT,
    RPARENT,
    ANY,
    ALL,
    HIGHEST,
    LOWEST,
    TOTAL,
    ENUMERATOR,
    EOS,
}
