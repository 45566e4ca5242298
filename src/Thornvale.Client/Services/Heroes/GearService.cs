using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Services.Heroes;

/// <summary>What players do with their gear.</summary>
public sealed class GearService(GameConfig config, GearSellMessage gearSellMessage)
{
    /// <summary>What a merchant pays; nothing when he does not want it.</summary>
    public Price? GetSellPrice(Gear gear) =>
        config.GearPriceConfig.GetPrice(gear.Rarity, gear.Stars) is { } price ? new(price, "coin") : null;

    public async Task<Result> GearSell(List<int> gearIds) => new(await gearSellMessage.SendAsync(new() { Ids = gearIds }));
}
