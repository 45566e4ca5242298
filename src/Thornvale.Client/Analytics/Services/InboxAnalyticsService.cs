namespace Thornvale.Client.Analytics;

/// <summary>Rewards that come into the inbox and leave it. The first state of the player only tells what was there.</summary>
public sealed class InboxAnalyticsService(Gamestate gamestate, AnalyticsManager analytics, SignalBus signalBus) : ChangeAnalyticsService(signalBus), IInitialize
{
    OrderedDictionary<int, RewardItem> _inboxRewards = [];

    protected override string Known =>
        $"_inboxRewards ({_inboxRewards.Count}) is [{string.Join(", ", _inboxRewards.Values)}], and rewards count: {gamestate.InboxRewardsCollection.Keys.Length}";

    public override void Initialize()
    {
        Dispose();
        Listen();
    }

    protected override void Remember() => _inboxRewards = new(gamestate.InboxRewardsCollection.AllItemsEnumerable.Select(reward => KeyValuePair.Create(reward.Id, reward.Item)));

    protected override void Report(string command)
    {
        var inbox = gamestate.InboxRewardsCollection;
        foreach (var reward in inbox.AllItemsEnumerable)
            if (_inboxRewards.TryAdd(reward.Id, reward.Item)) Send(GamePreparationEvents.InboxAction.ADD, reward.Item);
        foreach (var (id, item) in _inboxRewards.Reverse().ToArray())
        {
            if (inbox.ContainsKey(id)) continue;
            Send(GamePreparationEvents.InboxAction.REMOVE, item);
            _inboxRewards.Remove(id);
        }
    }

    void Send(GamePreparationEvents.InboxAction action, RewardItem item) =>
        analytics.Send(analytics.GamePreparationEvents.InboxChange(action, item.Name, item.Amount));
}
