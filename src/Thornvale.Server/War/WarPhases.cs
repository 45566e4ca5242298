using Thornvale.Server.Company;

namespace Thornvale.Server.War;

/// <summary>Leads a war from the sign-up to its end.</summary>
public sealed class WarPhases(GameWorld world, WarStore wars, WarMeeting meeting, WarMuster muster, WarCourse course, WarEnds ends, CastleFields fields)
{
    /// <summary>So many seconds are left for second thoughts when all squads and traps are where they belong.</summary>
    const int LastLook = 60;

    public void Renew(Consequences what, WarRecord war)
    {
        if (war.Phase < WarPhase.WAR && !wars.GuildsOf(war).SelectMany(WarParticipants.Active).Any())
        {
            wars.Remove(what, war.Id); // all who were to fight in it have left
            return;
        }
        var isChanged = war.Phase == WarPhase.WAR && course.GoOn(what, war);
        if (war.Phase < WarPhase.WAR && war.Sides.RemoveAll(IsDeserted) > 0)
            (war.Phase, war.PhaseEnd) = (WarPhase.POST_SIGN_UP, what.Now); // the others meet somebody else at once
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
        if (war.Phase == WarPhase.PLANNING && war.PhaseEnd > what.Now + LastLook && IsPlanned(war)) (war.PhaseEnd, isChanged) = (what.Now + LastLook, true);
        if (isChanged) wars.Save(what, war);
    }

    /// <summary>Its last people have left before anybody had come to the war with them.</summary>
    bool IsDeserted(WarSide side) => side.Players.Count == 0 && wars.GuildOf(side) == null;

    /// <summary>There is one person on both sides, and nothing left for him to do.</summary>
    bool IsPlanned(WarRecord war) => wars.GuildsOf(war).All(fields.AreReady)
        && wars.GuildsOf(war).SelectMany(WarParticipants.Active).Count(member => !ComputedPlayers.Has(member)) == 1;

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
    }
}
