namespace Thornvale.Server.War;

/// <summary>Leads a war from the sign-up to its end, and back to the castle.</summary>
public sealed class WarPhases(GameWorld world, WarStore wars, WarMeeting meeting, WarMuster muster, WarCourse course, WarEnds ends, WarCastles castles)
{
    public void Renew(Consequences what, WarRecord war)
    {
        var isChanged = war.Phase == WarPhase.WAR && course.GoOn(what, war);
        while (war.Phase == WarPhase.WAR ? course.IsOver(war, what.Now) : what.Now >= war.PhaseEnd)
        {
            if (war.Phase == WarPhase.FINISHED)
            {
                Close(what, war);
                return;
            }
            Begin(what, war, war.Phase + 1);
            isChanged = true;
        }
        if (isChanged) wars.Save(what, war);
    }

    void Begin(Consequences what, WarRecord war, WarPhase next)
    {
        var rules = world.Economy.War;
        if (next == WarPhase.PREPARATION && !meeting.FindOpponent(what, war))
        {
            war.PhaseEnd = what.Now + rules.PostSignUp; // they look again
            return;
        }
        var takes = next switch
        {
            WarPhase.PREPARATION => rules.Preparation,
            WarPhase.PLANNING => rules.Planning,
            WarPhase.WAR => rules.War,
            _ => rules.Finished,
        };
        if (next == WarPhase.PLANNING) muster.Announce(what, war);
        if (next == WarPhase.WAR) muster.Begin(what, war);
        if (next == WarPhase.FINISHED) ends.End(what, war);
        (war.Phase, war.PhaseEnd) = (next, Math.Min(war.PhaseEnd, what.Now) + takes);
    }

    /// <summary>Its result stays, and the guilds may sign up for the next one.</summary>
    void Close(Consequences what, WarRecord war)
    {
        (war.Phase, war.State) = (WarPhase.UNAVAILABLE, new());
        wars.Keep(what, war);
        foreach (var guild in wars.GuildsOf(war)) castles.Open(what, guild);
    }
}
