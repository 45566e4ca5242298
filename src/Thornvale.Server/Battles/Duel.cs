namespace Thornvale.Server.Battles;

/// <summary>What a battle against another player's team is about, as it was agreed when it began.</summary>
public sealed class Duel
{
    public int OpponentId { get; set; }

    /// <summary>The attack that it answers.</summary>
    public string RevengedBattleId { get; set; } = "";
    public int Gain { get; set; }
    public int StreakPoints { get; set; }

    /// <summary>Taken at the start, since a player could end the program in place of losing. A victory gives it back.</summary>
    public int Loss { get; set; }
    public int Streak { get; set; }
}
