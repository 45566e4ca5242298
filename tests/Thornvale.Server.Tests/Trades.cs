using Thornvale.Server.World;

namespace Thornvale.Server.Tests;

/// <summary>What players can make of what they have, by buying and mixing.</summary>
static class Trades
{
    /// <summary>Prices that come on top of what is mixed are left out, so players get less still.</summary>
    static IEnumerable<(string From, string To, double Rate)> Of(GameWorld world) =>
    [
        .. world.Config.MarketPackagesConfig.Where(package => package.Cost > 0)
        .SelectMany(package => package.Items.Select(item => (package.CurrencyItem, item.Name, (double)item.Amount / package.Cost))),
        .. world.Markets.Values.SelectMany(market => market.Goods).Where(ware => ware.Cost.Cost > 0).Select(ware => (ware.Cost.CurrencyItem, ware.Item.Name, 1.0 / ware.Cost.Cost)),
        .. world.Config.MixersConfig.Select(mixer => (mixer.InputItem.Name, mixer.OutputItem.Name, (double)mixer.OutputItem.Amount / mixer.InputItem.Amount)),
    ];

    public static IEnumerable<string> Currencies(GameWorld world) => Of(world).Select(trade => trade.From).Distinct();

    /// <returns>How much of each item one of these brings at best.</returns>
    public static Dictionary<string, double> Best(GameWorld world, string start)
    {
        var trades = Of(world).ToArray();
        Dictionary<string, double> best = new() { [start] = 1 };
        foreach (var _ in Currencies(world))
            foreach (var (from, to, rate) in trades)
                if (best.TryGetValue(from, out var has) && has * rate > best.GetValueOrDefault(to)) best[to] = has * rate;
        return best;
    }
}
