namespace Thornvale.Combat.Rules;

/// <summary>
/// The language of the conditions and formulas in skills and passive abilities. A text is compiled once for a context and then evaluated many times.
/// </summary>
public static class ThornvaleScript
{
    public static DslQuery Parse(string text) => Parser.Parse(Lexer.Tokenize(text));

    /// <summary>Turns a formula into a function over the context's current state.</summary>
    public static Func<float> Compile(DslQuery query, IInterpreterContext context) => Compile(query.Root, context);

    static Func<float> Compile(IDslNode node, IInterpreterContext context)
    {
        switch (node)
        {
            case Number number:
                return () => number.Value;
            case Bool boolean:
                var constant = ToNumber(boolean.Value);
                return () => constant;
            case Variable variable:
                return context.ResolveVariable(variable.Name) ?? Unknown(variable.Name, context);
            case UnaryOperation not:
                var operand = Compile(not.Right, context);
                return () => ToNumber(!IsTrue(operand()));
            case BinaryOperation operation:
                return Binary(operation.Operator.Type, Compile(operation.Left, context), Compile(operation.Right, context));
            case CallNode call:
                return Call(call, Compile(call.Expression, context), context);
            default:
                throw new ArgumentOutOfRangeException(nameof(node), node, null);
        }
    }

    public static bool IsTrue(float value) => value > 0;

    public static float ToNumber(bool value) => value ? 1 : 0;

    static Func<float> Unknown(string name, IInterpreterContext context) => () => context.Fail($"Context error: method not found for {name}");

    /// <summary>Both operands are always evaluated, the left one first: a random draw on the right happens whatever stands on the left.</summary>
    static Func<float> Binary(TokenType type, Func<float> left, Func<float> right) => type switch
    {
        TokenType.AND => () => ToNumber(IsTrue(left()) & IsTrue(right())),
        TokenType.OR => () => ToNumber(IsTrue(left()) | IsTrue(right())),
        TokenType.LESS => () => ToNumber(left() < right()),
        TokenType.LESS_EQ => () => ToNumber(left() <= right()),
        TokenType.GREATER => () => ToNumber(left() > right()),
        TokenType.GREATER_EQ => () => ToNumber(left() >= right()),
        TokenType.EQUAL => () => ToNumber(AreEqual(left(), right())),
        TokenType.NOT_EQUAL => () => ToNumber(!AreEqual(left(), right())),
        TokenType.ADD => () => left() + right(),
        TokenType.SUB => () => left() - right(),
        TokenType.MUL => () => left() * right(),
        TokenType.DIV => () => left() / right(),
        TokenType.STEP => () => MathF.Floor(left() / right()),
        TokenType.MODULO => () => Modulo(Rounding.ToInt(left()), Rounding.ToInt(right())),
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };

    static bool AreEqual(float left, float right) => Math.Abs((double)left - right) < 0.001;

    /// <summary>Nothing remains of a division by -1; the processor refuses it for the smallest integer.</summary>
    static float Modulo(int left, int right) => right switch
    {
        0 => left,
        -1 => 0,
        _ => left % right,
    };

    /// <summary>The expression is evaluated for every element, and once when there is none.</summary>
    static Func<float> Call(CallNode call, Func<float> expression, IInterpreterContext context)
    {
        var (start, fold) = Folding(call.Call.Type);
        var startEnumeration = context.ResolveEnumerator(call.Enumerator);
        return () =>
        {
            startEnumeration();
            var result = start;
            do
                result = fold(result, expression());
            while (context.MoveNext());
            return (float)result;
        };
    }

    static (double Start, Func<double, float, double> Fold) Folding(TokenType call) => call switch
    {
        TokenType.ANY => (0, (result, value) => IsTrue(value) ? 1 : result),
        TokenType.ALL => (1, (result, value) => IsTrue(value) ? result : 0),
        TokenType.HIGHEST => (double.MinValue, (result, value) => Math.Max(result, value)),
        TokenType.LOWEST => (double.MaxValue, (result, value) => Math.Min(result, value)),
        TokenType.TOTAL => (0, (result, value) => result + value),
        _ => throw new ArgumentOutOfRangeException(nameof(call), call, null),
    };
}
