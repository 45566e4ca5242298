using Thornvale.Core.Model.Config;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;
using Thornvale.Server.Summoning;

namespace Thornvale.Server.Routes.Summoning;

/// <summary>Puts pieces together: those of a scroll, which opens at once, or those of a hero.</summary>
sealed class UseShards(Summons summons) : Route<OpenShardScrollsMessage.Request, OpenShardScrollsMessage.Response>
{
    public override string Name => "shards/Use";

    protected override OpenShardScrollsMessage.Response Handle(PlayerRequest player, OpenShardScrollsMessage.Request request)
    {
        var (id, category) = (request.ShardId, player.Config.GameItemsConfig.GetCategory(request.ShardId));
        if (category is not (GameItemCategory.SCROLL or GameItemCategory.HERO) || player.Config.ShardsConfig.Find(shard => shard.ItemId == id) is not { } config || !config.IsAvailable(player.Now))
            throw new RequestRefused(ServerError.NOT_FOUND, "Nothing can be made of these pieces now.");
        player.TakeShards(id, config.RequiredPieces);
        var response = new OpenShardScrollsMessage.Response();
        if (category == GameItemCategory.SCROLL) return summons.Open(player, id, 1, response);
        Summons.CheckRoom(player, 1);
        (response.Prizes, response.Rarity) = (summons.Give(player, [id]), player.Config.CreaturesConfig.GetCreatureConfig(id)!.Rarity);
        return response;
    }
}

static class ShardExtensions
{
    /// <summary>Of a hero or another item. Who doesn't have so many is refused.</summary>
    public static void TakeShards(this PlayerRequest player, string item, int amount)
    {
        var shards = player.State.ShardCollection;
        var id = Array.Find(shards.Keys, key => shards.GetItem(key)!.RelatedGameItem == item);
        if (amount < 1 || shards.GetItem(id) is not { } owned || owned.Amount < amount) throw new RequestRefused(ServerError.BAD_REQUEST, "You don't have so many of these shards.");
        player.ChangeItem(s => s.ShardCollection, id).Amount -= amount;
    }
}
