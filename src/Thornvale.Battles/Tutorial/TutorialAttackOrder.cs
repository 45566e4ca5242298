namespace Thornvale.Battles.Tutorial;

/// <summary>Heroes and enemies take turns, from the first place to the last, whoever they are: the scripts and their boards count on it.</summary>
public sealed class TutorialAttackOrder : ICreatureSpeedGainResolver
{
    public Func<float> GetSpeedGain(Creature creature, BattleTeam battleTeam, int position)
    {
        var speed = GetSpeedGain(battleTeam, position);
        return () => speed;
    }

    static float GetSpeedGain(BattleTeam team, int position) => (team == BattleTeam.HEROES ? 207 : 206.5f) - position;
}
