namespace Thornvale.Social.Events;

/// <summary>Takes what events have brought the player.</summary>
public sealed class EventClaims(ClaimRewardEventMessage claimReward, ClaimSubEventRewardEventMessage claimStep, GameConfig config, IServerClock clock,
    ToastMessageCreator toasts, EquipmentObtainAnalyticHelper equipment, AnalyticsManager analytics)
{
    public Task<Result> Claim(Event of, EventReward prize) => Claim(of, of.Data.Prizes.FindIndex(other => other.Points == prize.Points), prize.Reward, "");

    /// <summary>The prize for the player's place in a tournament.</summary>
    public Task<Result> ClaimPlace(Event of) =>
        Claim(of, of.Data.TournamentPrizes.IndexOf(of.PrizeOfPlace!), of.PrizeOfPlace!.Reward, ClaimRewardEventRequest.PLACES);

    async Task<Result> Claim(Event of, int index, RewardItem prize, string list)
    {
        var answer = await claimReward.DecideAsync(new() { EventId = of.Id, Index = index, RewardsList = list });
        if (!answer.Success) return answer;
        var (events, timeLeft) = (analytics.GamePreparationEvents, of.Data.EndTimestamp - clock.CurrentServerTime);
        analytics.Send(events.EventMission(of.Data.EventId, of.Data.Type, GamePreparationEvents.EventAction.CLAIM, index, timeLeft));
        if (answer.Response.Prize is { } given)
        {
            analytics.Send(events.EventPrizes(of.Data.EventId, given, answer.Response.PrizeDetails, config.GameItemsConfig.GetCategory(given.Name), timeLeft));
            if (of.IsTournament) analytics.Send(analytics.TournamentEvents.TournamentClaimEvent(of.State.CompetitionRanking.Standings, of.Data.EventId, [given]));
        }
        return Show(prize);
    }

    public async Task<Result> ClaimStep(Event of, EventStep step)
    {
        var (index, tab) = (of.SubEvents.FindIndex(other => other.Id == step.Id), of.SubEventTabs.FindIndex(tab => tab.SubEventIds.Contains(step.Id)));
        var answer = await claimStep.DecideAsync(new() { EventId = of.Id, TabId = tab, SubEventId = index });
        if (!answer.Success) return answer;
        foreach (var given in answer.Response.Prizes)
            analytics.Send(analytics.GamePreparationEvents.SubEventPrizes(
                of.Data.EventId, given, answer.Response.PrizeDetails, step.Id, index, tab, step.SubEvent.ResetMethod));
        return Show(step.Prize!);
    }

    Result Show(RewardItem prize)
    {
        toasts.CreateRewardAddToast([prize]);
        equipment.Send([prize], EquipmentObtainAnalyticHelper.From.EVENT);
        return Result.Ok;
    }
}
