using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Summoning;

/// <summary>Buys pieces of a hero from the player, at the price of the hero's rarity.</summary>
sealed class SellShards(Prizes prizes) : Route<SellShardsMessage.Request, SellShardsMessage.Response>
{
    protected override SellShardsMessage.Response Handle(PlayerRequest player, SellShardsMessage.Request request)
    {
        var rarity = player.Config.CreaturesConfig.GetCreatureConfig(request.ShardId)?.Rarity;
        if (player.Config.ShardsConversionFactorsConfig.Find(factor => factor.Rarity == rarity) is not { } price)
            throw new RequestRefused(ServerError.NOT_ALLOWED, "Nobody buys these shards.");
        player.TakeShards(request.ShardId, request.Amount);
        prizes.Give(player, [new() { Name = price.Currency, Amount = price.Factor * request.Amount }]);
        return new() { Currency = price.Currency, Profit = price.Factor * request.Amount };
    }
}
