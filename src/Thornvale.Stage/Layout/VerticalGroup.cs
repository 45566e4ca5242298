namespace Thornvale.Stage;

/// <summary>Children one below the other.</summary>
public sealed class VerticalGroup : LineGroup { private protected override int Main => 1; }
