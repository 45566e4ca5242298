using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Rules;
using Thornvale.Server.Players;
using Thornvale.Server.Summoning;

namespace Thornvale.Server.Routes.Summoning;

/// <summary>Calls one of the heroes of a season.</summary>
sealed class SummonSpecialGacha(Purse purse, Summons summons) : Route<SummonSpecialGachaMessage.Request, SummonSpecialGachaMessage.Response>
{
    protected override SummonSpecialGachaMessage.Response Handle(PlayerRequest player, SummonSpecialGachaMessage.Request request)
    {
        var summon = SpecialSummons.All(player.Config, player.State).FirstOrDefault(summon => summon.Id == request.GachaId && summon.Runs(player.Now))
            ?? throw new RequestRefused(ServerError.NOT_ALLOWED, "These guests have moved on.");
        purse.Pay(player, summon.OpenCost);
        return summons.OpenSpecial(player, summon);
    }
}

/// <summary>The player knows what the new season brings.</summary>
sealed class SpecialGachaSeen : Route<SpecialGachaSeenMessage.Request>
{
    protected override void Handle(PlayerRequest player, SpecialGachaSeenMessage.Request request)
    {
        if (SpecialSummons.All(player.Config, player.State).All(summon => summon.Id != request.GachaId))
            throw new RequestRefused(ServerError.NOT_FOUND, "There are no such guests.");
        var running = SpecialSummons.All(player.Config, player.State).Select(summon => summon.Id).ToArray();
        player.Change(nameof(Gamestate.SpecialGachasSeen));
        player.State.SpecialGachasSeen = [.. player.State.SpecialGachasSeen.Where(running.Contains).Append(request.GachaId).Distinct()];
    }
}
