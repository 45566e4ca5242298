using Thornvale.Server.Days;

namespace Thornvale.Server.Routes.Days;

/// <summary>The player takes a prize of an event: one for his points, or that for his place in a tournament.</summary>
sealed class ClaimEventReward(EventPrizes prizes) : Route<ClaimRewardEventRequest, ClaimRewardEventMessage.Response>
{
    protected override ClaimRewardEventMessage.Response Handle(PlayerRequest player, ClaimRewardEventRequest request) => new()
    {
        Prize = (request.RewardsList == ClaimRewardEventRequest.PLACES
            ? prizes.ClaimPlace(player, request.EventId, request.Index) : prizes.Claim(player, request.EventId, request.Index))
            .ToGameItem(player.Config.GameItemsConfig),
    };
}

/// <summary>The player takes what a single step has brought.</summary>
sealed class ClaimSubEventReward(EventPrizes prizes) : Route<ClaimSubEventRewardEventRequest, ClaimSubEventRewardEventMessage.Response>
{
    protected override ClaimSubEventRewardEventMessage.Response Handle(PlayerRequest player, ClaimSubEventRewardEventRequest request) =>
        new() { Prizes = [prizes.ClaimStep(player, request.EventId, request.SubEventId).ToGameItem(player.Config.GameItemsConfig)] };
}

/// <summary>The player looks at how far he has come.</summary>
sealed class AcceptEventPoints(Events events) : Route<UpdateAcceptedPointsEventRequest>
{
    protected override void Handle(PlayerRequest player, UpdateAcceptedPointsEventRequest request) => events.Accept(player, request.EventId);
}

/// <summary>The player opens the list of events. What he has by then is counted after each request anyway.</summary>
sealed class CheckHeroesForEvents : Route<BaseRequestMsg>
{
    public override string Name => NameOf<CheckHeroesCollectionEventMessage>();

    protected override void Handle(PlayerRequest player, BaseRequestMsg request) { }
}
