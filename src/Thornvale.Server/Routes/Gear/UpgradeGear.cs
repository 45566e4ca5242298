using Thornvale.Core.Model.Config;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Gear;

/// <summary>Tells what the next level of a piece costs and gives.</summary>
sealed class GetGearUpgradeInfo(Anvil anvil) : Route<GetGearUpgradeInfoMessage.Request, GearUpgradeInfo>
{
    protected override GearUpgradeInfo Handle(PlayerRequest player, GetGearUpgradeInfoMessage.Request request) =>
        anvil.GetInfo(player, player.State.GearCollection.GetItem(request.Id) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This piece is not yours."));
}

/// <summary>Tries to raise a piece by one level.</summary>
sealed class UpgradeGear(Anvil anvil) : Route<GearUpgradeMessage.Request, GearUpgradeMessage.Response>
{
    protected override GearUpgradeMessage.Response Handle(PlayerRequest player, GearUpgradeMessage.Request request)
    {
        bool success = anvil.Upgrade(player, request.Id, request.IsGuaranteeUpgradeAvailable, request.IsBoosterActive);
        var gear = player.State.GearCollection.GetItem(request.Id)!;
        var next = anvil.GetInfo(player, gear);
        return new()
        {
            Gear = gear,
            Success = success,
            UpgradeStatus = next.UpgradeStatus,
            MaxLevel = next.MaxLevel,
            MainValueNext = next.MainValueNext,
            MainValueMax = next.MainValueMax,
            SuccessRate = next.SuccessRate,
            Cost = next.Cost,
        };
    }
}
