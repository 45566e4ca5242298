namespace Thornvale.Core.Model.Battle;

/// <summary>The colour of tiles, creatures and dragons. The last ones are relations that rules use, not colours.</summary>
public enum TileColor
{
    UNDEFINED,
    RED,
    GREEN,
    BLUE,
    YELLOW,
    PURPLE,
    NEUTRAL,
    ANY,
    STRONGER,
    WEAKER,
    COUNT,
}
