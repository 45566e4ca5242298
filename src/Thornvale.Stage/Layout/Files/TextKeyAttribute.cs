namespace Thornvale.Stage;

/// <summary>The value is the key of a text: layout files may only name keys that exist.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class TextKeyAttribute : Attribute;
