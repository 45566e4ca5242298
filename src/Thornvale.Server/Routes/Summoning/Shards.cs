using Thornvale.Server.Summoning;

namespace Thornvale.Server.Routes.Summoning;

/// <summary>Puts pieces together: those of a scroll, which opens at once, or those of a hero.</summary>
sealed class UseShards(Summons summons) : Route<OpenShardScrollsMessage.Request, OpenShardScrollsMessage.Response>
{
    protected override OpenShardScrollsMessage.Response Handle(PlayerRequest player, OpenShardScrollsMessage.Request request)
    {
        var id = request.ShardId;
        var category = player.TakeShardsFor(id, GameItemCategory.SCROLL, GameItemCategory.HERO);
        var response = new OpenShardScrollsMessage.Response();
        if (category == GameItemCategory.SCROLL) return summons.Open(player, id, 1, response);
        Summons.CheckRoom(player, 1);
        (response.Prizes, response.Rarity) = (summons.Give(player, [id]), player.Config.CreaturesConfig.GetCreatureConfig(id)!.Rarity);
        return response;
    }
}

/// <summary>Makes relics, skill books and food of their pieces.</summary>
sealed class ForgeShards(Prizes prizes) : Route<ForgeConvertShardsIntoItemMessage.Request>
{
    protected override void Handle(PlayerRequest player, ForgeConvertShardsIntoItemMessage.Request request)
    {
        player.TakeShardsFor(request.ShardId, GameItemCategory.RELIC, GameItemCategory.SKILLBOOK, GameItemCategory.ASCENSION);
        prizes.Give(player, [new() { Name = request.ShardId, Amount = 1 }]);
    }
}

static class ShardExtensions
{
    /// <summary>As many as make one item of these categories.</summary>
    /// <returns>The item's category.</returns>
    public static GameItemCategory TakeShardsFor(this PlayerRequest player, string item, params ReadOnlySpan<GameItemCategory> categories)
    {
        var category = player.Config.GameItemsConfig.GetCategory(item);
        if (!categories.Contains(category) || player.Config.ShardsConfig.Find(shard => shard.ItemId == item) is not { } config || !config.IsAvailable(player.Now))
            throw new RequestRefused(ServerError.NOT_FOUND, "Nothing can be made of these shards now.");
        player.TakeShards(item, config.RequiredPieces);
        return category;
    }

    /// <summary>Of a hero or another item. Who doesn't have so many is refused.</summary>
    public static void TakeShards(this PlayerRequest player, string item, int amount)
    {
        var shards = player.State.ShardCollection;
        var id = Array.Find(shards.Keys, key => shards.GetItem(key)!.RelatedGameItem == item);
        if (amount < 1 || shards.GetItem(id) is not { } owned || owned.Amount < amount)
            throw new RequestRefused(ServerError.BAD_REQUEST, "You don't have so many of these shards.");
        player.ChangeItem(s => s.ShardCollection, id).Amount -= amount;
    }
}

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
