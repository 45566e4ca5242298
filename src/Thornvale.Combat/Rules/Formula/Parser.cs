/*
 * Turns the token list into a tree by recursive descent: each level of precedence hands the next
 * tighter one to Operations as its operand, and Factor ends the chain. Parentheses and calls go
 * back to the loosest level, LogicComparison. One position is shared by the whole descent and only
 * moves forward, so each choice rests on the current token alone.
 */
namespace Thornvale.Combat.Rules;

/// <summary>
/// Builds the tree of a formula. From loose to tight: AND and OR; comparisons; sums; products; NOT. Operators of one level are read from left to right.
/// </summary>
public sealed class Parser
{
    readonly IReadOnlyList<Token> _sequence;
    int _position;

    Parser(IReadOnlyList<Token> sequence) => _sequence = sequence;

    Token Current => _position < _sequence.Count ? _sequence[_position] : new Token(TokenType.EOS, "");

    public static DslQuery Parse(IReadOnlyList<Token> tokens)
    {
        if (tokens.Count == 0)
            throw new ArgumentException("Tokens sequence cannot be empty!");
        if (tokens.Any(token => token.Type == TokenType.UNDEFINED))
            throw new ArgumentException("Tokens sequence contains UNDEFINED token!");
        var parser = new Parser(tokens);
        var root = parser.LogicComparison();
        // The token at which reading stopped goes along with the tree; it is EOS when the whole
        // text was used.
        return new DslQuery(root, parser.Current);
    }

    /// <summary>
    /// AND and OR share a level, so a OR b AND c is read as (a OR b) AND c.
    /// </summary>
    IDslNode LogicComparison() => Operations(NumComparison, type => type is TokenType.AND or TokenType.OR);

    IDslNode NumComparison() => Operations(Expr, type => type is >= TokenType.LESS and <= TokenType.NOT_EQUAL);

    IDslNode Expr() => Operations(Term, type => type is TokenType.ADD or TokenType.SUB);

    IDslNode Term() => Operations(Factor, type => type is TokenType.MUL or TokenType.DIV or TokenType.STEP or TokenType.MODULO);

    IDslNode Operations(Func<IDslNode> operand, Predicate<TokenType> isOperator)
    {
        var left = operand();
        // Arguments are evaluated from left to right, so the operator is taken before its right
        // operand is read. Each new node takes the tree so far as its left side: 8 - 3 - 2 becomes
        // (8 - 3) - 2.
        while (isOperator(Current.Type))
            left = new BinaryOperation(left, Take(), operand());
        return left;
    }

    IDslNode Factor()
    {
        switch (Current.Type)
        {
            case TokenType.NOT:
                // NOT takes only the next factor: NOT a == b compares (NOT a) with b.
                return new UnaryOperation(Take(), Factor());
            case TokenType.NUM:
                return new Number(Take());
            case TokenType.BOOL:
                return new Bool(Take().Value == "TRUE");
            case TokenType.VAR:
                return new Variable(Take().Value);
            case TokenType.LPARENT:
                return Parentheses();
            default:
                return Call();
        }
    }

    CallNode Call()
    {
        if (Current.Type is < TokenType.ANY or > TokenType.TOTAL)
            throw new InvalidToken($"Unexpected token: {Current}");
        var call = Take();
        // The colon is cut off; null means that the call names no enumeration.
        var enumerator = Current.Type == TokenType.ENUMERATOR ? Take().Value[1..] : null;
        return new CallNode(call, enumerator, Parentheses());
    }

    IDslNode Parentheses()
    {
        Require(TokenType.LPARENT);
        var inner = LogicComparison();
        Require(TokenType.RPARENT);
        return inner;
    }

    void Require(TokenType type)
    {
        if (Current.Type != type)
            throw new InvalidToken($"Expected token ')' but found: {Current}");
        _position++;
    }

    Token Take()
    {
        var token = Current;
        _position++;
        return token;
    }
}
