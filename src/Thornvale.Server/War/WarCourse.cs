namespace Thornvale.Server.War;

/// <summary>What happens by itself while a war is fought, and when it has been decided.</summary>
public sealed class WarCourse(GameWorld world, WarFights fights, WarCompany company, WarLeaders leaders, WarPace pace, WarStandstill standstill)
{
    /// <returns>Whether anything has happened.</returns>
    public bool GoOn(Consequences what, WarRecord war)
    {
        var isLate = fights.EndLate(what, war);
        var hasFought = company.Fight(what, war);
        if (isLate || hasFought) leaders.SendOut(war);
        return pace.Keep(war, what.Now) || isLate || hasFought; // after the fights: fields that they have taken may open soon
    }

    /// <summary>
    /// The last battles may end with the war, and their results come a little later. Whoever fights while his guild loses its last field can still win one back.
    /// </summary>
    public bool IsOver(WarRecord war, long now)
    {
        var isFought = war.Attacks.Values.Any(attack => attack.BattleId.Length > 0);
        return now >= war.PhaseEnd + (isFought ? world.Economy.War.LateResults : 0) || !isFought && WarJudge.IsDecided(war) || standstill.IsDone(war, now);
    }
}
