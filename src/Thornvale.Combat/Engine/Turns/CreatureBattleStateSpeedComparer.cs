namespace Thornvale.Combat.Engine;

/// <summary>The slowest first. At equal speed heroes count as faster than enemies, and lower slots as faster than higher ones.</summary>
public sealed class CreatureBattleStateSpeedComparer : IComparer<CreatureBattleState>
{
    public int Compare(CreatureBattleState? l, CreatureBattleState? r)
    {
        ArgumentNullException.ThrowIfNull(l);
        ArgumentNullException.ThrowIfNull(r);
        var speed = l.SpeedGainFactor.CompareTo(r.SpeedGainFactor);
        if (speed != 0)
            return speed;
        return l.Team != r.Team ? r.Team - l.Team : r.Position.CompareTo(l.Position);
    }
}
