namespace Thornvale.Combat.Tests.Rules;

public class ThornvaleScriptTests
{
    [Theory]
    [InlineData("30%", 0.3f)]
    [InlineData("-2.5", -2.5f)]
    [InlineData(".5", 0.5f)]
    [InlineData("7.", 7)]
    [InlineData("5.5.5", 5.5f)]
    [InlineData("x - 1", 4)]
    [InlineData("x -1", 5)]
    [InlineData("2 + 3 * 4", 14)]
    [InlineData("( 2 + 3 ) * 4", 20)]
    [InlineData("10 - 3 - 2", 5)]
    [InlineData("7 STEP 2", 3)]
    [InlineData("-7 STEP 2", -4)]
    [InlineData("7 STEP 0", float.PositiveInfinity)]
    [InlineData("7 MODULO 3", 1)]
    [InlineData("-7 MODULO 3", -1)]
    [InlineData("7 MODULO -3", 1)]
    [InlineData("5.5 MODULO 2", 0)]
    [InlineData("4.5 MODULO 3", 1)]
    [InlineData("5 MODULO 0", 5)]
    [InlineData("-3000000000 MODULO -1", 0)]
    [InlineData("TRUE + TRUE", 2)]
    [InlineData("TOTAL:three(element)", 6)]
    [InlineData("TOTAL:three(5)", 15)]
    [InlineData("HIGHEST:three(element)", 3)]
    [InlineData("LOWEST:three(0 - element)", -3)]
    [InlineData("TOTAL(5)", 5)]
    [InlineData("TOTAL:(5)", 5)]
    public void Calculates(string formula, float expected) => Assert.Equal(expected, Evaluate(formula));

    [Theory]
    [InlineData("5<x", false)]
    [InlineData("3<=x", true)]
    [InlineData("10 / 0 > 5", true)]
    [InlineData("0 / 0 == 0", false)]
    [InlineData("0 / 0 != 0", true)]
    [InlineData("0.3 == 0.3005", true)]
    [InlineData("0.3 == 0.302", false)]
    [InlineData("0.0001", true)]
    [InlineData("NOT 0.5", false)]
    [InlineData("NOT -1", true)]
    [InlineData("NOT NOT TRUE", true)]
    [InlineData("NOT x > 3", false)]
    [InlineData("TRUE OR TRUE AND FALSE", false)]
    [InlineData("3 > 2 > 1", false)]
    [InlineData("ANY:three(element == 2)", true)]
    [InlineData("ALL:three(element == 2)", false)]
    [InlineData("ALL:three(element > 0)", true)]
    public void Decides(string formula, bool expected) => Assert.Equal(expected, ThornvaleScript.IsTrue(Evaluate(formula)));

    [Theory]
    [InlineData("", "Unexpected token: (EOS, )")]
    [InlineData("  ", "Unexpected token: (EOS, )")]
    [InlineData("a>5", "Tokens sequence contains UNDEFINED token!")]
    [InlineData("a > 10 AND", "Unexpected token: (EOS, )")]
    [InlineData("(a > 1", "Expected token ')' but found: (EOS, )")]
    [InlineData("ANY:all creature.alive", "Expected token ')' but found: (VAR, creature.alive)")]
    [InlineData("ORDER", "Unexpected token: (OR, OR)")]
    [InlineData(".5.5", "Unexpected token: (NUM, .5.5)")]
    public void Refuses_what_it_cannot_read(string formula, string message) =>
        Assert.Equal(message, Assert.ThrowsAny<Exception>(() => ThornvaleScript.Parse(formula)).Message);

    [Theory]
    [InlineData("a > 1", true)]
    [InlineData("a > 1 b", false)]
    [InlineData("5 -3", false)]
    public void Tells_whether_the_whole_text_was_used(string formula, bool complete) => Assert.Equal(complete, ThornvaleScript.Parse(formula).Complete);

    [Fact]
    public void Evaluates_both_sides_and_every_element()
    {
        var context = new Context();
        ThornvaleScript.Compile(ThornvaleScript.Parse("FALSE AND x OR ANY:three(element > 0)"), context)();
        Assert.Equal(["x", "element", "element", "element"], context.Reads);
    }

    [Fact]
    public void An_unknown_variable_fails_the_evaluation()
    {
        var context = new Context();
        ThornvaleScript.Compile(ThornvaleScript.Parse("TRUE OR unknown"), context)();
        Assert.Equal("Context error: method not found for unknown", context.Error);
    }

    static float Evaluate(string formula)
    {
        var context = new Context();
        var value = ThornvaleScript.Compile(ThornvaleScript.Parse(formula), context)();
        Assert.Null(context.Error);
        return value;
    }

    /// <summary>Knows the variable x, which is 5, and the enumeration of 1, 2 and 3.</summary>
    sealed class Context : IInterpreterContext
    {
        int _element;
        int _count;

        public List<string> Reads { get; } = [];
        public string? Error { get; private set; }

        public Func<float>? ResolveVariable(string variableName) => variableName switch
        {
            "x" => () => Read(variableName, 5),
            "element" => () => Read(variableName, _element),
            _ => null,
        };

        float Read(string name, float value)
        {
            Reads.Add(name);
            return value;
        }

        public Action ResolveEnumerator(string? enumerator) => () =>
        {
            _element = 1;
            _count = enumerator == "three" ? 3 : 0;
        };

        public bool MoveNext() => _element < _count && _element++ < _count;

        public float Fail(string error)
        {
            Error ??= error;
            return 0;
        }
    }
}
