namespace Thornvale.Core.Model.State;

/// <summary>Levels that strengthen all heroes of a colour, by statistic.</summary>
public class CrystaliumState : Collection<Statistics, CrystaliumLevel>;

public class CrystaliumLevel
{
    public int Red { get; set; }
    public int Green { get; set; }
    public int Blue { get; set; }
    public int Yellow { get; set; }
    public int Purple { get; set; }
    public int Neutral { get; set; }

    public int GetLevel(TileColor color) => color switch
    {
        TileColor.RED => Red,
        TileColor.GREEN => Green,
        TileColor.BLUE => Blue,
        TileColor.YELLOW => Yellow,
        TileColor.PURPLE => Purple,
        TileColor.NEUTRAL => Neutral,
        _ => 0,
    };

    public void SetLevel(TileColor color, int level)
    {
        switch (color)
        {
            case TileColor.RED: Red = level; break;
            case TileColor.GREEN: Green = level; break;
            case TileColor.BLUE: Blue = level; break;
            case TileColor.YELLOW: Yellow = level; break;
            case TileColor.PURPLE: Purple = level; break;
            case TileColor.NEUTRAL: Neutral = level; break;
        }
    }
}
