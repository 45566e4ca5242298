namespace Thornvale.Combat.Rules;

/// <summary>A formula that cannot be read.</summary>
public abstract class DslException(string message) : Exception(message);

/// <summary>A token that does not fit where it stands.</summary>
public sealed class InvalidToken(string message) : DslException(message);
