using System.Globalization;
using Thornvale.Core.Model.State;
using Thornvale.Core.Rules;
using Thornvale.Server.Players;
using Thornvale.Server.Quests;
using Thornvale.Server.Routes;
using Thornvale.Server.World;

namespace Thornvale.Server.Days;

/// <summary>The events that run now. What was earned and not taken waits in the inbox when one is over.</summary>
public sealed class Events(GameWorld world, GameClock clock, Prizes prizes)
{
    public void Renew(PlayerRequest player)
    {
        foreach (var over in player.State.EventsCollection.AllItems.Where(running => running.Data.EndTimestamp <= player.Now)) End(player, over);
        foreach (var next in player.State.EventsCollection.AllItems.Where(next => next.State.Status == EventState.EventCurrentState.PENDING && next.Data.StartTimestamp <= player.Now))
            Open(player, next);
        foreach (var (id, plan) in world.Events)
        {
            var period = plan.AllMonth ? clock.Month(player.Now) : clock.Weekdays(player.Now, plan.Weekday, plan.Days);
            var eventId = string.Create(CultureInfo.InvariantCulture, $"{id}_{period.First:yyyyMMdd}");
            if ((plan.IsAnnounced || period.Start <= player.Now) && player.State.EventsCollection.AllItems.All(running => running.Data.EventId != eventId)) Begin(player, id, eventId, plan, period);
        }
    }

    public void Count(PlayerRequest player)
    {
        if (player.Feats.Count == 0) return;
        foreach (var running in player.State.EventsCollection.AllItems.Where(running => running.State.Status != EventState.EventCurrentState.PENDING))
            foreach (var step in running.SubEvents)
            {
                if (!player.Config.QuestsConfig.TryGetValue(step.Id, out var quest)) continue;
                var counter = QuestCount.Advance(player, quest, (int)step.CurrentPoints);
                if (counter == (int)step.CurrentPoints) continue;
                player.ChangeItem(s => s.EventsCollection, running.Id);
                step.CurrentPoints = counter;
                running.CurrentPoints = Math.Min(running.Data.MaxPoints, running.SubEvents.Where(done => done.CurrentPoints >= done.MaxPoints).Sum(done => done.PointForComplete));
            }
    }

    /// <summary>The player has seen how far he is. The points are always the server's own.</summary>
    public void Accept(PlayerRequest player, int id)
    {
        var running = player.ChangeItem(s => s.EventsCollection, id);
        running.AcceptedPoints = running.CurrentPoints;
        foreach (var step in running.SubEvents) step.AcceptedPoints = step.CurrentPoints;
        player.Withdraw<NewEventNotificationDetails>(news => news.EventId == id);
    }

    /// <returns>What the player has received.</returns>
    public RewardItem Claim(PlayerRequest player, int id, int index)
    {
        var running = player.ChangeItem(s => s.EventsCollection, id);
        if (index < 0 || index >= running.Data.Prizes.Count) throw new RequestRefused(ServerError.NOT_FOUND, "This event has no such prize.");
        var prize = running.Data.Prizes[index];
        if (running.State.RewardsClaimedForPoints.Contains(prize.Points)) throw new RequestRefused(ServerError.NOT_ALLOWED, "You have had this prize.");
        if (prize.Points > running.CurrentPoints) throw new RequestRefused(ServerError.NOT_ALLOWED, "You need more points for this prize.");
        running.State.RewardsClaimedForPoints.Add(prize.Points);
        if (running.State.RewardsClaimedForPoints.Count == running.Data.Prizes.Count) running.State.Status = EventState.EventCurrentState.COMPLETED;
        return prizes.Give(player, [prize.Reward.Clone()], WaitingRewardType.EVENT)[0];
    }

    static void Begin(PlayerRequest player, string id, string eventId, EventPlan plan, Period period)
    {
        var begun = player.AddItem(s => s.EventsCollection, itemId => new()
        {
            Id = itemId,
            State = new() { Status = EventState.EventCurrentState.PENDING },
            Data = new()
            {
                EventId = eventId, Type = id, Name = $"event.{id}.name", Description = $"event.{id}.description", AnalyticsCategory = id, EventGroup = plan.Group,
                StartTimestamp = period.Start, EndTimestamp = period.End, BannerUrl = $"bundle://{plan.Figure}_card", Prizes = plan.Prizes,
                MaxPoints = plan.Prizes[^1].Points, MainRewardMaxPoints = plan.Prizes[^1].Points,
                EventSpecialTypes = plan.Group switch { InGameEventTag.DAILY => [InGameEventSpecialType.DAILY], InGameEventTag.BATTLE_EVENT => [InGameEventSpecialType.BATTLE_EVENT], _ => [] },
                Battles = [.. plan.BattleIds],
            },
            SubEvents = [.. plan.Steps.Index().Select(step => new SubEvent
            {
                Id = EventReader.QuestId(id, step.Index), MaxPoints = player.Config.QuestsConfig[EventReader.QuestId(id, step.Index)].Target, PointForComplete = step.Item.Value,
            })],
        });
        if (period.Start <= player.Now) Open(player, begun);
    }

    /// <summary>While there are battles for some heroes only, gear comes off free, unless it does so for longer already.</summary>
    static void Open(PlayerRequest player, Event begun)
    {
        player.ChangeItem(s => s.EventsCollection, begun.Id).State.Status = EventState.EventCurrentState.STARTED;
        if (begun.Data.Battles.Length > 0 && begun.Data.EndTimestamp > player.State.GetFreeGearRemovalBoostEnd(player.Now))
            player.Change(s => s.Commander).FreeGearRemovalBoost = new() { Active = true, Time = (int)begun.Data.EndTimestamp };
        player.Notify(new NewEventNotificationDetails { Type = NotificationType.EVENT, EventId = begun.Id });
    }

    static void End(PlayerRequest player, Event over)
    {
        foreach (var prize in over.Data.Prizes.Where(prize => prize.Points <= over.CurrentPoints && !over.State.RewardsClaimedForPoints.Contains(prize.Points)))
            Prizes.Send(player, prize.Reward.Clone(), WaitingRewardType.EVENT);
        player.Withdraw<NewEventNotificationDetails>(news => news.EventId == over.Id);
        player.RemoveItem(s => s.EventsCollection, over.Id);
    }
}

sealed class NewEvents(Events events) : Renewal
{
    public override void Renew(PlayerRequest player) => events.Renew(player);
}

sealed class EventsTally(Events events) : Tally
{
    public override void Count(PlayerRequest player) => events.Count(player);
}
