using Thornvale.Server.Guilds;
using Thornvale.Server.Quests;
using static Thornvale.Core.Model.State.EventState.EventCurrentState;

namespace Thornvale.Server.Days;

/// <summary>The points of events: from what the player does, and from what his guild does together.</summary>
public sealed class EventPoints(GuildMembers guilds)
{
    public void Count(PlayerRequest player)
    {
        if (player.Feats.Count == 0) return;
        foreach (var running in player.State.EventsCollection.AllItems.Where(running => running.State.Status is STARTED or COMPLETED))
            foreach (var step in running.SubEvents.Where(step => running.StartOf(step) <= player.Now))
                if (player.Config.QuestsConfig.TryGetValue(step.Id, out var quest)
                    && QuestCount.Advance(player, quest, (int)step.CurrentPoints, (int)step.MaxPoints) is var counter && counter != (int)step.CurrentPoints)
                    Advance(player.ChangeItem(s => s.EventsCollection, running.Id), step, counter);
    }

    static void Advance(Event running, SubEvent step, int counter)
    {
        step.CurrentPoints = counter;
        if (counter < step.MaxPoints) return;
        if (step.IsRepeatable) step.CurrentPoints = 0;
        if (running.SubEventPrizes.Exists(prize => prize.Id == step.Id)) step.WaitingRewardCounter++;
        running.CurrentPoints = Math.Min(running.Data.MaxPoints, running.CurrentPoints + step.PointForComplete);
    }

    /// <summary>Whoever has helped shares all that the guild has done.</summary>
    public void CountGuild(PlayerRequest player)
    {
        foreach (var running in player.State.EventsCollection.AllItems
            .Where(running => running.State.Status != PENDING && running.Data.EventSpecialTypes.Contains(InGameEventSpecialType.GUILD)))
        {
            var all = guilds.ContributionsTo(running.Data.EventId, player.PlayerId);
            if (!all.TryGetValue(player.PlayerId, out var own)) continue;
            var points = Math.Clamp(all.Values.Sum(), running.CurrentPoints, running.Data.MaxPoints);
            if (own == (int)running.Contribution && points == running.CurrentPoints) continue;
            var changed = player.ChangeItem(s => s.EventsCollection, running.Id);
            (changed.Contribution, changed.CurrentPoints) = (own, points);
        }
    }
}

sealed class EventsTally(EventPoints points) : Tally
{
    public override void Count(PlayerRequest player) => points.Count(player);
}
