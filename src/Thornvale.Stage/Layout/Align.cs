using System.Numerics;

namespace Thornvale.Stage;

/// <summary>Where content stands in a larger rectangle, for texts and groups. The words are those of "at" in layout files.</summary>
public enum Align { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

public static class AlignExtensions
{
    /// <summary>As a fraction: (0, 0) is the lower left corner.</summary>
    public static Vector2 Anchor(this Align align) => new((int)align % 3 / 2f, 1 - (int)align / 3 / 2f);
}
