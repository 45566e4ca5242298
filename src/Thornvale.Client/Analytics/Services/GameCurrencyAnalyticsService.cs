using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Analytics;

/// <summary>What the player wins and spends: currencies, resources and shards.</summary>
public sealed class GameCurrencyAnalyticsService(Gamestate gamestate, GameConfig config, AnalyticsManager analytics, NavigationManager navigation, SignalBus signalBus)
    : ChangeAnalyticsService(signalBus)
{
    static readonly HashSet<GameItemCategory> TrackCategories =
    [
        GameItemCategory.SOFT_CURRENCY, GameItemCategory.PREMIUM_CURRENCY, GameItemCategory.EXPERIENCE, GameItemCategory.APPLE, GameItemCategory.ASCENSION,
        GameItemCategory.SCROLL, GameItemCategory.SKILLBOOK, GameItemCategory.AWAKE, GameItemCategory.RESOURCE_WITH_STARS, GameItemCategory.RESOURCE,
        GameItemCategory.SACRIFICE,
    ];

    Dictionary<string, int> _resources = [], _shards = [];

    IEnumerable<GameItem> Resources => gamestate.GameItems.Where(item => TrackCategories.Contains(config.GameItemsConfig.GetCategory(item.Name)));

    protected override void Remember()
    {
        _resources = Resources.ToDictionary(item => item.Name, item => item.Amount);
        _shards = gamestate.ShardCollection.AllItemsEnumerable.DistinctBy(shard => shard.RelatedGameItem)
            .ToDictionary(shard => shard.RelatedGameItem, shard => shard.Amount);
    }

    protected override void Report(string command)
    {
        var events = analytics.GamePreparationEvents;
        foreach (var item in Resources)
            if (Change(_resources, item.Name, item.Amount) is not 0 and var change)
                analytics.Send(events.ResourceChange(command, navigation.CurrentElementName ?? "", item.Name, change));
        foreach (var shard in gamestate.ShardCollection.AllItemsEnumerable)
            if (Change(_shards, shard.RelatedGameItem, shard.Amount) is not 0 and var change)
                analytics.Send(events.ShardsChange(change, shard.RelatedGameItem));
    }

    static int Change(Dictionary<string, int> known, string name, int amount)
    {
        var before = known.GetValueOrDefault(name);
        known[name] = amount;
        return amount - before;
    }
}
