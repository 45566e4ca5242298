using Thornvale.Server.Pvp;

namespace Thornvale.Server.Routes.Pvp;

/// <summary>The player enters the arena.</summary>
sealed class SignUp(PvpRecords records) : Route<ArenaPvpSignUpMessage.Request>
{
    protected override void Handle(PlayerRequest player, ArenaPvpSignUpMessage.Request request) => records.SignUp(player);
}

sealed class OlderSignUp(PvpRecords records) : Route<DebugPvpSignupMessage.Request>
{
    protected override void Handle(PlayerRequest player, DebugPvpSignupMessage.Request request) => records.SignUp(player);
}

/// <summary>The player wants to see others.</summary>
sealed class RefreshOpponents(PvpRecords records, Purse purse) : Route<RefreshOpponentsMessage.Request>
{
    protected override void Handle(PlayerRequest player, RefreshOpponentsMessage.Request request) =>
        records.Refresh(player, request.FreeRefresh, () => Pay(player, purse));

    public static void Pay(PlayerRequest player, Purse purse) => purse.Pay(player, player.Config.PvpBattleConfig.OpponentsRefreshCost);
}

sealed class GetAvailableOpponents(PvpRecords records, Purse purse) : Route<BaseRequestMsg, GetAvailableOpponentsMessage.Response>
{
    public override string Name => NameOf<GetAvailableOpponentsMessage>();

    protected override GetAvailableOpponentsMessage.Response Handle(PlayerRequest player, BaseRequestMsg request)
    {
        records.Refresh(player, mustBeFree: false, () => RefreshOpponents.Pay(player, purse));
        return new() { Opponents = player.State.ArenaPvpParticipantData.Opponents };
    }
}
