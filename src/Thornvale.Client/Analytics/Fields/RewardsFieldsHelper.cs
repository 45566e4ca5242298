namespace Thornvale.Client.Analytics;

/// <summary>Rewards as amounts by name, with those of one name summed.</summary>
public static class RewardsFieldsHelper
{
    public static OrderedDictionary<string, int> PrepareRewardsMap(IEnumerable<RewardItem> rewards) => Sum(rewards.Select(r => (r.Name, r.Amount)));
    public static OrderedDictionary<string, int> PrepareRewardsMap(IEnumerable<GameItem> rewards) => Sum(rewards.Select(r => (r.Name, r.Amount)));

    static OrderedDictionary<string, int> Sum(IEnumerable<(string Name, int Amount)> rewards)
    {
        var map = new OrderedDictionary<string, int>();
        foreach (var (name, amount) in rewards) map[name] = map.GetValueOrDefault(name) + amount;
        return map;
    }
}
