namespace Thornvale.Combat.Rules;

/// <summary>
/// Supplies a formula's variables and enumerations. A truth value is the number 1 or 0; a number counts as true when it is greater than 0.
/// </summary>
public interface IInterpreterContext
{
    /// <summary>The reader of a variable, or none when the path is unknown. It is asked once, when the formula is compiled.</summary>
    Func<float>? ResolveVariable(string variableName);

    /// <summary>
    /// Goes to the first element of the named enumeration each time it is called. There is one enumeration at a time. It is asked once, when the formula is
    /// compiled.
    /// </summary>
    Action ResolveEnumerator(string? enumerator);

    /// <summary>Goes to the next element, if there is one.</summary>
    bool MoveNext();

    /// <summary>Marks the running evaluation as failed and returns 0. It still runs to its end, and its value means nothing.</summary>
    float Fail(string error);
}
