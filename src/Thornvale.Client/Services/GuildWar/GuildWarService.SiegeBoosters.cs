namespace Thornvale.Client.Services.GuildWar;

public sealed partial class GuildWarService
{
    public List<SiegeBooster> GetGuildSiegeBoosters() => Describe(Details.SiegeBoosters);

    /// <summary>Those that the player has for this war.</summary>
    public List<SiegeBooster> GetPlayerSiegeBoosters() => Describe(_siegeBoosters);

    List<SiegeBooster> Describe(Dictionary<string, int> amounts) =>
        [.. config.GuildWarSiegeBoostersConfig.Values.Select(kind => new SiegeBooster(kind, kind.Id, amounts.GetValueOrDefault(kind.Id)))];

    public int GetSiegeBoosterTotalCountForPlayer() => _siegeBoosters.Values.Sum();
    public int GetSiegeBoosterAmountForPlayer(string id) => _siegeBoosters.GetValueOrDefault(id);
    public int GetGuildSiegeBoostersTotalCount() => Details.SiegeBoosters.Values.Sum();
    public int GetGuildSiegeBoostersTotalLimit() => config.GuildWarConfig.MaxTotalSiegeBoosters;
    public int GetGuildSiegeBoostersLimitPerType() => config.GuildWarConfig.MaxSiegeBoostersPerType;
    public GuildWarSiegeBoosterConfig? GetSiegeBoosterConfig(string id) => config.GuildWarSiegeBoostersConfig.GetValueOrDefault(id);
    public bool IsSiegeBoosterLocked(string id) => Details.IsSiegeBoosterLocked(id);

    public bool HasBuySiegePermission() => guilds.IsActionPossible(GuildAction.BUY_SIEGE_BOOSTERS);
    public bool IsBuySiegeBoosterActionAvailable() => IsShopOpen && HasBuySiegePermission();

    public BuyAvailability CanBuySiegeBoosters(string id, int amount)
    {
        if (amount < 1) return BuyAvailability.WRONG;
        if (amount + Details.SiegeBoosters.GetValueOrDefault(id) > GetGuildSiegeBoostersLimitPerType()
            || amount + GetGuildSiegeBoostersTotalCount() > GetGuildSiegeBoostersTotalLimit())
            return BuyAvailability.LIMIT_REACHED;
        return CanPay(GetSiegeBoosterConfig(id)?.CostToBuy, amount);
    }

    public UnlockAvailability CanUnlockSiegeBooster(string id) => GetSiegeBoosterConfig(id) is not { } machine ? UnlockAvailability.NOT_AVAILABLE
        : HasCurrency(machine.CostToUnlock) ? UnlockAvailability.AVAILABLE : UnlockAvailability.NOT_ENOUGH_CURRENCY;

    public async Task<Result> BuySiegeBoosters(string id, int amount) =>
        await shopMessages.BuyMachine.DecideAsync(new() { SiegeBoosterId = id, Amount = amount });
    public async Task<Result> UnlockSiegeBoosterAsync(string id) =>
        await shopMessages.UnlockMachine.DecideAsync(new() { SiegeBoosterId = id });
}
