using Thornvale.Server.Quests;

namespace Thornvale.Server.Days;

/// <summary>The Path: each step opens when the prize of the one before it is taken.</summary>
public sealed class PathSteps(Prizes prizes)
{
    /// <summary>For who is new, and when the world has more steps, or fewer.</summary>
    public void Renew(PlayerRequest player)
    {
        if ((player.State.PathOfDestiny.Quests?.Keys.Length ?? 0) == player.Config.PathOfDestinyConfig.Count) return;
        var path = player.Change(s => s.PathOfDestiny);
        var steps = path.Quests ??= new();
        foreach (var gone in steps.Keys.Except(player.Config.PathOfDestinyConfig.Keys).ToArray())
        {
            steps.RemoveItem(gone);
            path.FinishedQuests.Remove(gone);
        }
        foreach (var (id, step) in player.Config.PathOfDestinyConfig)
            if (!steps.ContainsKey(id)) steps.SetItem(id, new() { Id = step.QuestId, Locked = true });
        OpenNext(steps);
    }

    /// <summary>Everything counts from the first day on, so that nobody is asked for what he has just done.</summary>
    public void Count(PlayerRequest player)
    {
        foreach (var step in player.State.PathOfDestiny.Quests?.AllItems ?? [])
        {
            if (step.Claimed || !player.Config.QuestsConfig.TryGetValue(step.Id, out var quest)) continue;
            var counter = QuestCount.Advance(player, quest, step.Counter);
            if (counter == step.Counter) continue;
            player.Change(s => s.PathOfDestiny);
            step.Counter = counter;
        }
    }

    /// <returns>What the player has received.</returns>
    public List<RewardItem> Claim(PlayerRequest player, string id)
    {
        if (player.State.PathOfDestiny.Quests?.GetItem(id) is not { } step || !player.Config.PathOfDestinyConfig.TryGetValue(id, out var plan))
            throw new RequestRefused(ServerError.NOT_FOUND, "The Path has no such step.");
        if (step.Claimed || step.Locked || step.Counter < player.Config.QuestsConfig[step.Id].Target)
            throw new RequestRefused(ServerError.NOT_ALLOWED, step.Claimed ? "You have had this prize." : "You have not come that far yet.");
        var path = player.Change(s => s.PathOfDestiny);
        step.Claimed = true;
        path.FinishedQuests.Add(id);
        if (OpenNext(path.Quests!) is { } next && player.Config.PathOfDestinyConfig.TryGetValue(next, out var following) && following.Tier > plan.Tier)
            player.Notify(new UnlockedPathOfDestinyDifficultyNotificationDetails
            {
                Type = NotificationType.PATH_OF_DESTINY_DIFFICULTY_UNLOCK, Tier = following.Tier,
            });
        return prizes.Give(player, plan.Prizes.ConvertAll(prize => prize.Clone()), WaitingRewardType.PATH_OF_DESTINY);
    }

    static string? OpenNext(QuestsCollection steps)
    {
        var next = steps.Keys.FirstOrDefault(id => !steps.GetItem(id)!.Claimed);
        if (next != null) steps.GetItem(next)!.Locked = false;
        return next;
    }
}

sealed class NewPathSteps(PathSteps path) : Renewal
{
    public override void Renew(PlayerRequest player) => path.Renew(player);
}

sealed class PathTally(PathSteps path) : Tally
{
    public override void Count(PlayerRequest player) => path.Count(player);
}
