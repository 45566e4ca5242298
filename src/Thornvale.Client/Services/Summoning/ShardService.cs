using Thornvale.Core.Net.Messages;

namespace Thornvale.Client.Services.Summoning;

/// <summary>How many pieces of a hero, a scroll or a relic the player has, and what they are good for.</summary>
public sealed class ShardService(GameConfig config, Gamestate gamestate, SellShardsMessage sellShardsMessage)
{
    public int GetCurrentAmount(string itemId) => Find(itemId)?.Amount ?? 0;
    public long GetReceiveTimestamp(string itemId) => Find(itemId)?.ReceiveTimestamp ?? 0;
    public int GetRequiredAmount(string itemId) => GetShardConfig(itemId)?.RequiredPieces ?? 0;
    public ShardConfig? GetShardConfig(string itemId) => config.ShardsConfig.Find(shard => shard.ItemId == itemId);

    public List<ShardConfig> GetAvailableHeroShards(long currentTime) => OfCategory(GameItemCategory.HERO).FindAll(shard => shard.IsAvailable(currentTime));
    public List<ShardConfig> GetAvailableRelicShards() => OfCategory(GameItemCategory.RELIC);
    public List<ShardConfig> GetAvailableSkillbookShards() => OfCategory(GameItemCategory.SKILLBOOK);
    public List<ShardConfig> GetAvailableAscensionFoodShards() => OfCategory(GameItemCategory.ASCENSION);

    /// <param name="itemsToDisplay">In this order; without "Always", only where the player has a piece.</param>
    public List<ShardConfig> GetShards(IEnumerable<(string ItemId, bool Always)> itemsToDisplay) =>
    [
        .. from item in itemsToDisplay
           where item.Always || GetCurrentAmount(item.ItemId) > 0
           where config.GameItemsConfig.GetType(item.ItemId) is { IsAvailable: true }
           from shard in config.ShardsConfig
           where shard.ItemId == item.ItemId
           select shard,
    ];

    /// <summary>What the altar pays for one piece of a hero.</summary>
    public ShardConversionFactorConfig? GetConversionForRarity(CreatureRarity rarity) =>
        config.ShardsConversionFactorsConfig.Find(factor => factor.Rarity == rarity);

    public Task<ResponseMessageResult<SellShardsMessage.Response>> SellShards(string shardId, int amount, CreatureRarity rarity) =>
        sellShardsMessage.DecideAsync(new() { ShardId = shardId, Amount = amount, CreatureRarity = rarity });

    Shard? Find(string itemId) => gamestate.ShardCollection.AllItemsEnumerable.FirstOrDefault(shard => shard.RelatedGameItem == itemId);
    List<ShardConfig> OfCategory(GameItemCategory category) => config.ShardsConfig.FindAll(shard => config.GameItemsConfig.GetCategory(shard.ItemId) == category);
}
