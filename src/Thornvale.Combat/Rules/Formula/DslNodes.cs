using System.Globalization;

namespace Thornvale.Combat.Rules;

/// <summary>A part of a parsed formula. Nodes never change, so one tree serves every evaluation.</summary>
public interface IDslNode;

/// <summary>A parsed formula. Text after the first complete formula is ignored; <see cref="Rest"/> is where it begins.</summary>
public sealed record DslQuery(IDslNode Root, Token Rest)
{
    /// <summary>The formula uses its whole text.</summary>
    public bool Complete => Rest.Type == TokenType.EOS;
}

/// <summary>A number, also written as a percentage: 50% is 0.5.</summary>
public sealed record Number(float Value) : IDslNode
{
    const NumberStyles Decimal = NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint;

    public Number(Token token) : this(Parse(token)) { }

    static float Parse(Token token)
    {
        var percent = token.Value.EndsWith('%');
        var digits = percent ? token.Value.AsSpan(0, token.Value.Length - 1) : token.Value;
        if (!float.TryParse(digits, Decimal, CultureInfo.InvariantCulture, out var value))
            throw new InvalidToken($"Unexpected token: {token}");
        return percent ? value / 100 : value;
    }
}

public sealed record Bool(bool Value) : IDslNode;

/// <summary>A path such as target.health, which the context resolves.</summary>
public sealed record Variable(string Name) : IDslNode;

public sealed record BinaryOperation(IDslNode Left, Token Operator, IDslNode Right) : IDslNode;

/// <summary>The negation of a truth value.</summary>
public sealed record UnaryOperation(Token Operator, IDslNode Right) : IDslNode;

/// <summary>One value gathered from an expression that is evaluated for each element of an enumeration.</summary>
public sealed record CallNode(Token Call, string? Enumerator, IDslNode Expression) : IDslNode;
