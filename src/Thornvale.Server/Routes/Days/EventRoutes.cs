using Thornvale.Core.Model.Messages;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Days;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Days;

/// <summary>The player takes a prize of an event.</summary>
sealed class ClaimEventReward(Events events) : Route<ClaimRewardEventRequest, ClaimRewardEventMessage.Response>
{
    public override string Name => "events/ClaimReward";

    protected override ClaimRewardEventMessage.Response Handle(PlayerRequest player, ClaimRewardEventRequest request) =>
        new() { Prize = events.Claim(player, request.EventId, request.Index).ToGameItem(player.Config.GameItemsConfig) };
}

/// <summary>The player looks at how far he has come.</summary>
sealed class AcceptEventPoints(Events events) : Route<UpdateAcceptedPointsEventRequest>
{
    public override string Name => "event/UpdateAcceptedPoints";

    protected override void Handle(PlayerRequest player, UpdateAcceptedPointsEventRequest request) => events.Accept(player, request.EventId);
}

/// <summary>The player opens the list of events. What he has by then is counted after each request anyway.</summary>
sealed class CheckHeroesForEvents : Route<BaseRequestMsg>
{
    public override string Name => "event/CheckHeroesCollection";

    protected override void Handle(PlayerRequest player, BaseRequestMsg request) { }
}
