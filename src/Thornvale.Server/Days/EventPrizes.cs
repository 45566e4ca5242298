namespace Thornvale.Server.Days;

/// <summary>What events bring: for points, for single steps, and for a place in a tournament.</summary>
public sealed class EventPrizes(Prizes prizes)
{
    /// <returns>What the player has received.</returns>
    public RewardItem Claim(PlayerRequest player, int id, int index)
    {
        var running = player.ChangeItem(s => s.EventsCollection, id);
        var prize = running.Data.Prizes.ElementAtOrDefault(index) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This event has no such prize.");
        Require(!running.State.RewardsClaimedForPoints.Contains(prize.Points), "You have had this prize.");
        Require(prize.Points <= running.CurrentPoints, "You need more points for this prize.");
        running.State.RewardsClaimedForPoints.Add(prize.Points);
        if (running.State.Status == EventState.EventCurrentState.STARTED && running.State.RewardsClaimedForPoints.Count == running.Data.Prizes.Count)
            running.State.Status = EventState.EventCurrentState.COMPLETED;
        return Give(player, prize.Reward);
    }

    /// <inheritdoc cref="Claim"/>
    public RewardItem ClaimPlace(PlayerRequest player, int id, int index)
    {
        var over = player.ChangeItem(s => s.EventsCollection, id);
        Require(over.State.CanClaimTournamentPrizesPerPlace, "The tournament goes on.");
        Require(over.PrizeOfPlace is { } prize && over.Data.TournamentPrizes.IndexOf(prize) == index, "This prize is for another place.");
        Require(!over.IsPlaceClaimed, "You have had this prize.");
        over.State.TournamentRewardsClaimedForPoints.Add(over.PrizeOfPlace!.Points);
        return Give(player, over.PrizeOfPlace.Reward);
    }

    /// <summary>All that waits for one step.</summary>
    /// <inheritdoc cref="Claim"/>
    public RewardItem ClaimStep(PlayerRequest player, int id, int index)
    {
        var running = player.ChangeItem(s => s.EventsCollection, id);
        var step = running.SubEvents.ElementAtOrDefault(index) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This event has no such task.");
        Require(step.WaitingRewardCounter > 0, "Nothing waits here.");
        var waiting = WaitingFor(running, step);
        step.WaitingRewardCounter = 0;
        return Give(player, waiting);
    }

    /// <summary>What the player has earned and not taken.</summary>
    public static IEnumerable<RewardItem> Left(Event over) =>
    [
        .. over.Data.Prizes.Where(prize => prize.Points <= over.CurrentPoints && !over.State.RewardsClaimedForPoints.Contains(prize.Points))
            .Select(prize => prize.Reward),
        .. over.SubEvents.Where(step => step.WaitingRewardCounter > 0).Select(step => WaitingFor(over, step)),
        .. over.State.CanClaimTournamentPrizesPerPlace && !over.IsPlaceClaimed && over.PrizeOfPlace is { } prize ? [prize.Reward] : Array.Empty<RewardItem>(),
    ];

    static RewardItem WaitingFor(Event running, SubEvent step)
    {
        var prize = running.SubEventPrizes.Find(prize => prize.Id == step.Id)!.Reward.Clone();
        prize.Amount *= step.WaitingRewardCounter;
        return prize;
    }

    RewardItem Give(PlayerRequest player, RewardItem prize) => prizes.Give(player, [prize.Clone()], WaitingRewardType.EVENT)[0];

    static void Require(bool condition, string otherwise)
    {
        if (!condition) throw new RequestRefused(ServerError.NOT_ALLOWED, otherwise);
    }
}
