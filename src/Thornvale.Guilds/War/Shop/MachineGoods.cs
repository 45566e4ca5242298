using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

public sealed class MachineGoods(GuildWarService war, GuildsService guilds, GuildDetails guild, GameConfig config, ActiveFeaturesService features, SoundsManager sounds,
    GuildBuySiegeBoosterMessage buy, GuildUnlockSiegeBoosterMessage unlock) : WarGoods(war, guilds, GuildAction.BUY_SIEGE_BOOSTERS)
{
    public override string Kind => "machines";
    public override GuildWarEvents.BuyItemType ReportedAs => GuildWarEvents.BuyItemType.Machine;
    public override int TotalLimit => config.GuildWarConfig.MaxTotalSiegeBoosters;
    public override int LimitPerKind => config.GuildWarConfig.MaxSiegeBoostersPerType;

    public override IEnumerable<WarGood> Items => config.GuildWarSiegeBoostersConfig.Values.Select(machine =>
    {
        var amount = guild.WarData.SiegeBoosters.GetValueOrDefault(machine.Id);
        return new WarGood(machine.Id, machine.Icon, amount, War.CurrentPhase == WarPhase.WAR && War.IsParticipating() ? War.GetSiegeBoosterAmountForPlayer(machine.Id) : amount,
            machine.CostToBuy, machine.CostToUnlock, features.IsFeatureActive(Features.NEW_TRAPS_AND_MACHINES) && guild.WarData.IsSiegeBoosterLocked(machine.Id));
    });

    public override async Task<Result> Buy(string id, int amount) => await buy.SendAsync(new() { SiegeBoosterId = id, Amount = amount });
    public override async Task<Result> Unlock(string id) => await unlock.SendAsync(new() { SiegeBoosterId = id });
    public override void PlaySound(string id) => sounds.PlayMachineSound(id);
}
