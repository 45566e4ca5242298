using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>Lets a leader choose how many pieces the guild buys.</summary>
/// <param name="limit">So many more may it have.</param>
public sealed class GuildWarBuyItemWindow(WindowStack windowStack, GuildWarBattleItemsTab shop, WarGood item, DetailCard card, int limit)
{
    public string TitleIds => shop.TitleIds;
    public DetailCard Card => card;
    public ValueSelector Amount { get; } = new(Math.Min(shop.Step, limit), limit, shop.Step);
    public Price Price => item.Cost with { Cost = item.Cost.Cost * Amount.CurrentValue };

    /// <summary>If not, a click tells why.</summary>
    public bool CanAfford => shop.Check(item, Amount.CurrentValue) == BuyAvailability.AVAILABLE;

    public async Task<Result> Buy()
    {
        var bought = await shop.Buy(item, Amount.CurrentValue);
        if (bought is { Success: true, Data: true }) await windowStack.Close(this);
        return bought;
    }

    public Task Close() => windowStack.Close(this);
}
