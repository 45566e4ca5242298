namespace Thornvale.Core.Model.Battle;

/// <summary>The figures of a finished battle by which the server checks its result. The names are those of the protocol.</summary>
public struct BattleScoreEU
{
    public int movesHeroes { get; set; }
    public int movesEnemies { get; set; }
    public double avgHPheroes { get; set; }
    public double avgBlockPoints { get; set; }
}
