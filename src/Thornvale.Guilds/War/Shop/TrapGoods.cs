using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

public sealed class TrapGoods(GuildWarService war, GuildsService guilds, GuildDetails guild, GameConfig config, ActiveFeaturesService features, SoundsManager sounds,
    GuildBuyTrapsMessage buy, GuildUnlockTrapMessage unlock) : WarGoods(war, guilds, GuildAction.BUY_TRAPS)
{
    public override string Kind => "traps";
    public override GuildWarEvents.BuyItemType ReportedAs => GuildWarEvents.BuyItemType.Trap;
    public override int TotalLimit => War.GetTotalTrapsLimit();
    public override int LimitPerKind => config.GuildWarConfig.MaxTrapsPerType;
    public override int Step => features.IsFeatureActive(Features.MINIMUM_TRAPS_PURCHASE_LIMIT) ? 5 : 1;

    public override IEnumerable<WarGood> Items => War.GetTraps().Select(trap => new WarGood(trap.Name, trap.Icon, trap.Amount, trap.Amount, trap.CostToBuy, trap.CostToUnlock,
        features.IsFeatureActive(Features.NEW_TRAPS_AND_MACHINES) && guild.WarData.IsTrapLocked(trap.Name)));

    public override async Task<Result> Buy(string id, int amount) => await buy.SendAsync(new() { TrapId = id, Amount = amount });
    public override async Task<Result> Unlock(string id) => await unlock.SendAsync(new() { TrapId = id });
    public override void PlaySound(string id) => sounds.PlayTrapSound(id);
}
