using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

public sealed class MachineGoods(GuildWarService war, ActiveFeaturesService features, SoundsManager sounds) : IWarGoods
{
    public string Kind => "machines";
    public GuildWarEvents.BuyItemType ReportedAs => GuildWarEvents.BuyItemType.Machine;
    public int TotalCount => war.GetGuildSiegeBoostersTotalCount();
    public int TotalLimit => war.GetGuildSiegeBoostersTotalLimit();
    public int LimitPerKind => war.GetGuildSiegeBoostersLimitPerType();
    public int Step => 1;
    public bool HasPermission => war.HasBuySiegePermission();
    public bool CanBuy => war.IsBuySiegeBoosterActionAvailable();

    public IEnumerable<WarGood> Items => war.GetGuildSiegeBoosters().Select(machine => new WarGood(machine.Name, machine.Config.Icon, machine.Amount,
        war.CurrentPhase == WarPhase.WAR && war.IsParticipating() ? war.GetSiegeBoosterAmountForPlayer(machine.Name) : machine.Amount, machine.Config.CostToBuy,
        machine.Config.CostToUnlock, features.IsFeatureActive(Features.NEW_TRAPS_AND_MACHINES) && war.IsSiegeBoosterLocked(machine.Name)));

    public BuyAvailability Check(string id, int amount) => war.CanBuySiegeBoosters(id, amount);
    public UnlockAvailability CheckUnlock(string id) => war.CanUnlockSiegeBooster(id);
    public Task<Result> Buy(string id, int amount) => war.BuySiegeBoosters(id, amount);
    public Task<Result> Unlock(string id) => war.UnlockSiegeBoosterAsync(id);
    public void PlaySound(string id) => sounds.PlayMachineSound(id);
}
