using Thornvale.Client.Services.Notifications;

namespace Thornvale.Client.Services.Heroes;

/// <summary>The player's relics: what they do, whom they suit, and what players do with them.</summary>
public sealed class RelicsService(Gamestate gamestate, GameConfig config, InGameNotificationsService notifications, EquipRelicMessage equipMessage,
    TakeOffRelicMessage takeOffMessage, UpgradeRelicMessage upgradeMessage, SellRelicMessage sellMessage)
{
    RelicsCollection Owned => gamestate.RelicsCollection;

    /// <summary>Those that nobody wears.</summary>
    public int UnusedCount => Owned.UnusedCount;
    public int Capacity => Owned.Capacity;

    /// <returns>Nothing for a relic that the player doesn't have, or that is not known any more.</returns>
    public RelicData? GetRelic(int id) => Owned.GetItem(id) is { } relic ? GetRelic(relic) : null;
    public List<RelicData> GetRelics() => [.. Owned.AllItemsEnumerable.Select(GetRelic).OfType<RelicData>()];

    public bool CanHeroEquipRelic(Creature hero) => config.RelicsConfig.CanWearRelics(hero);
    /// <summary>Whether the relic suits the hero, however strong he is.</summary>
    public bool IsAvailable(RelicData relic, Creature hero) =>
        config.CreaturesConfig.GetCreatureConfig(hero.CreatureConfigId) is { } kind && relic.Config.Suits(kind);

    /// <returns>Nothing at the highest level.</returns>
    public Price? GetUpgradePrice(RelicData relic) => relic.Level < relic.MaxLevel ? config.RelicsLevelCostConfig.GetUpgradePrice(relic.Rarity, relic.Level) : null;
    /// <returns>Nothing for a relic that nobody wants.</returns>
    public RewardItem? GetSellReward(RelicData relic) => config.RelicsSellRewardConfig.GetReward(relic.Rarity, relic.Level);

    public HashSet<int> GetNewRelics() => [.. gamestate.NotificationCollection.GetNotifications<RelicListNotificationDetails>().Values.Select(news => news.RelicId)];
    public void SetRelicAsSeen(int relicId) => notifications.ClearNotification<RelicListNotificationDetails>(news => news.RelicId == relicId);

    public async Task<Result> EquipRelic(int heroId, int relicId) =>
        await equipMessage.DecideAsync(new() { HeroId = heroId, RelicId = relicId });
    public async Task<Result> TakeOffRelic(int heroId) => await takeOffMessage.DecideAsync(new() { HeroId = heroId });
    public async Task<Result> UpgradeRelic(int relicId) => await upgradeMessage.DecideAsync(new() { RelicId = relicId });

    public async Task<Result<List<RewardItem>>> SellRelics(params List<int> relicIds)
    {
        var reply = await sellMessage.DecideAsync(new() { RelicIds = relicIds });
        return new(reply, reply.Response.Rewards);
    }

    RelicData? GetRelic(Relic relic) =>
        config.GetRelicData(relic.ConfigId, relic.Level) is { } data ? data with { UsedBy = relic.UsedBy, CollectionId = relic.Id } : null;
}
