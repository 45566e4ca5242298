namespace Thornvale.Stage;

/// <summary>A mistake in a layout file.</summary>
public sealed record LayoutError(string File, int Line, int Column, string Message)
{
    /// <summary>The form that the build and editors turn into a link.</summary>
    public override string ToString() => $"{File}({Line},{Column}): error LAYOUT: {Message}";
}

public sealed class LayoutException(LayoutError error) : Exception(error.ToString())
{
    public LayoutError Error => error;
}
