using static Thornvale.Core.Model.Battle.TileColor;

namespace Thornvale.Combat.Engine;

/// <summary>
/// The colour wheel. Red beats green, green blue, and blue red. Yellow and purple are strong against each other and weak against themselves.
/// </summary>
public static class TileColorExtension
{
    public static bool CanMatchWith(this TileColor color, TileColor other) =>
        color != UNDEFINED && other != UNDEFINED && (color == other || color == ANY || other == ANY);

    public static bool StrongerThan(this TileColor color, TileColor other) => color switch
    {
        RED => other is GREEN or WEAKER,
        GREEN => other is BLUE or WEAKER,
        BLUE => other is RED or WEAKER,
        YELLOW => other is PURPLE or WEAKER,
        PURPLE => other is YELLOW or WEAKER,
        STRONGER => other != STRONGER,
        _ => false,
    };

    public static bool WeakerThan(this TileColor color, TileColor other) => color switch
    {
        RED => other is BLUE or STRONGER,
        GREEN => other is RED or STRONGER,
        BLUE => other is GREEN or STRONGER,
        YELLOW => other is YELLOW or STRONGER,
        PURPLE => other is PURPLE or STRONGER,
        WEAKER => other != WEAKER,
        _ => false,
    };

    /// <summary>1 when the colour is stronger than the other, -1 when it is weaker, 0 when it is neither.</summary>
    public static int AffinityTo(this TileColor color, TileColor other) => color.StrongerThan(other) ? 1 : color.WeakerThan(other) ? -1 : 0;
}
