namespace Thornvale.Combat.Engine;

/// <summary>Lets a scripted battle say how fast its creatures are.</summary>
public interface ICreatureSpeedGainResolver
{
    /// <summary>For a creature that is about to take its place; none when its own speed counts.</summary>
    Func<float>? GetSpeedGain(Creature creature, BattleTeam battleTeam, int position);
}

public sealed class StandardCreatureSpeedGainResolver : ICreatureSpeedGainResolver
{
    public Func<float>? GetSpeedGain(Creature creature, BattleTeam battleTeam, int position) => null;
}
