using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

public sealed class TrapGoods(GuildWarService war, ActiveFeaturesService features, SoundsManager sounds) : IWarGoods
{
    public string Kind => "traps";
    public GuildWarEvents.BuyItemType ReportedAs => GuildWarEvents.BuyItemType.Trap;
    public int TotalCount => war.GetTrapsCount();
    public int TotalLimit => war.GetTotalTrapsLimit();
    public int LimitPerKind => war.GetTrapsLimitPerType();
    public int Step => features.IsFeatureActive(Features.MINIMUM_TRAPS_PURCHASE_LIMIT) ? GuildWarService.TRAPS_PURCHASE_AMOUNT_STEP : 1;
    public bool HasPermission => war.HasBuyTrapPermission();
    public bool CanBuy => war.IsBuyTrapActionAvailable();

    public IEnumerable<WarGood> Items => war.GetTraps().Select(trap => new WarGood(trap.Name, trap.Icon, trap.Amount, trap.Amount, trap.CostToBuy, trap.CostToUnlock,
        features.IsFeatureActive(Features.NEW_TRAPS_AND_MACHINES) && war.IsTrapLocked(trap.Name)));

    public BuyAvailability Check(string id, int amount) => war.CanBuyTrap(id, amount);
    public UnlockAvailability CheckUnlock(string id) => war.CanUnlockTrap(id);
    public Task<Result> Buy(string id, int amount) => war.BuyTraps(id, amount);
    public Task<Result> Unlock(string id) => war.UnlockTrapAsync(id);
    public void PlaySound(string id) => sounds.PlayTrapSound(id);
}
