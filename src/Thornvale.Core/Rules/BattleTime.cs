namespace Thornvale.Core.Rules;

/// <summary>
/// The time that decides about a battle's stars. Only turns take it, each as much as any other: whoever reads or thinks loses no star, and whoever lets the
/// battle run faster wins none.
/// </summary>
public static class BattleTime
{
    const int SecondsPerTurn = 3;

    public static int Of(int turns) => SecondsPerTurn * turns;

    /// <summary>Players count turns.</summary>
    public static int TurnsIn(int seconds) => seconds / SecondsPerTurn;

    /// <summary>The quicker the victory, the more stars.</summary>
    public static int CountStars(BattleConfig battle, int turns) => Of(turns) <= battle.StarTime3 ? 3 : Of(turns) <= battle.StarTime2 ? 2 : 1;
}
