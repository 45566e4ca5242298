namespace Thornvale.Stage;

/// <summary>Children side by side, from left to right.</summary>
public sealed class HorizontalGroup : LineGroup { private protected override int Main => 0; }
