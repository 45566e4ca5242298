using Thornvale.Core.Model.State;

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

/// <summary>Lets a scripted battle say how fast its creatures are.</summary>
public interface ICreatureSpeedGainResolver
{
    float GetSpeedGain(CreatureBattleState creature);

    /// <summary>For a creature that is about to take its place; none when its own speed counts.</summary>
    Func<float>? GetSpeedGain(Creature creature, BattleTeam battleTeam, int position);
}

public sealed class StandardCreatureSpeedGainResolver : ICreatureSpeedGainResolver
{
    public float GetSpeedGain(CreatureBattleState creature) => creature.SpeedGainFactor;

    public Func<float>? GetSpeedGain(Creature creature, BattleTeam battleTeam, int position) => null;
}
