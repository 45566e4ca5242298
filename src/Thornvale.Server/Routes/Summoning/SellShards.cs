using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Summoning;

/// <summary>Buys pieces of a hero from the player, at the price of the hero's rarity.</summary>
sealed class SellShards(Prizes prizes) : Route<SellShardsMessage.Request, SellShardsMessage.Response>
{
    public override string Name => "shards/Sell";

    protected override SellShardsMessage.Response Handle(PlayerRequest player, SellShardsMessage.Request request)
    {
        var id = Array.Find(player.State.ShardCollection.Keys, key => player.State.ShardCollection.GetItem(key)!.RelatedGameItem == request.ShardId);
        if (request.Amount < 1 || player.State.ShardCollection.GetItem(id) is not { } owned || owned.Amount < request.Amount)
            throw new RequestRefused(ServerError.BAD_REQUEST, "You don't have so many of these shards.");
        var rarity = player.Config.CreaturesConfig.GetCreatureConfig(request.ShardId)?.Rarity;
        if (player.Config.ShardsConversionFactorsConfig.Find(factor => factor.Rarity == rarity) is not { } price)
            throw new RequestRefused(ServerError.NOT_ALLOWED, "Nobody buys these shards.");
        player.ChangeItem(s => s.ShardCollection, id).Amount -= request.Amount;
        prizes.Give(player, [new() { Name = price.Currency, Amount = price.Factor * request.Amount }]);
        return new() { Currency = price.Currency, Profit = price.Factor * request.Amount };
    }
}
