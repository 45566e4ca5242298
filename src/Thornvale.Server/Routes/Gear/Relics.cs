/*
 * Lets heroes wear relics and take them off, and lets the player raise and sell them. The routes
 * that name a relic find it through GetRelic, which refuses when the relic or its config is
 * missing. A relic knows its hero by UsedBy, and the hero carries a Relic of his own, so raising
 * or selling a worn one must also reach the hero.
 */
namespace Thornvale.Server.Routes.Gear;

sealed class EquipRelic(Wardrobe wardrobe) : Route<EquipRelicMessage.Request>
{
    protected override void Handle(PlayerRequest player, EquipRelicMessage.Request request)
    {
        var hero = player.State.HeroCollection.GetItem(request.HeroId) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This hero is not yours.");
        var relic = player.GetRelic(request.RelicId).Config;
        // The hero himself must be able to wear relics, his creature must be in the config, and
        // the relic must suit that creature.
        if (!player.Config.RelicsConfig.CanWearRelics(hero)
            || player.Config.CreaturesConfig.GetCreatureConfig(hero.CreatureConfigId) is not { } config || !relic.Suits(config))
            throw new RequestRefused(ServerError.NOT_ALLOWED, "This hero can't wear this relic.");
        wardrobe.PutOnRelic(player, request.HeroId, request.RelicId);
    }
}

sealed class TakeOffRelic(Wardrobe wardrobe) : Route<TakeOffRelicMessage.Request>
{
    protected override void Handle(PlayerRequest player, TakeOffRelicMessage.Request request) => wardrobe.TakeOffRelic(player, request.HeroId);
}

sealed class UpgradeRelic(HeroRecords heroes, Purse purse) : Route<UpgradeRelicMessage.Request>
{
    protected override void Handle(PlayerRequest player, UpgradeRelicMessage.Request request)
    {
        var (relic, config) = player.GetRelic(request.RelicId);
        // A missing price, missing data and the highest level lead to the same refusal. With a
        // MaxLevel of 10, a relic at 9 can still rise and one at 10 cannot.
        if (player.Config.RelicsLevelCostConfig.GetUpgradePrice(config.Rarity, relic.Level) is not { } price ||
            player.Config.GetRelicData(config.RelicId) is not { } data || relic.Level >= data.MaxLevel)
            throw new RequestRefused(ServerError.LIMIT_REACHED, "This relic can't get any better.");
        // The price is paid before the level rises, so an exception from Pay leaves the relic as
        // it was.
        purse.Pay(player, price);
        player.ChangeItem(s => s.RelicsCollection, relic.Id).Level++;
        // The hero's own Relic holds the level as well and has to follow. The value comes from the
        // relic read at the start, so this relies on ChangeItem having raised that same object.
        if (player.State.HeroCollection.ContainsKey(relic.UsedBy)) heroes.Change(player, relic.UsedBy, hero => hero.Relic!.Level = relic.Level);
    }
}

/// <summary>Buys relics from the player, also off his heroes.</summary>
sealed class SellRelics(Wardrobe wardrobe, Prizes prizes) : Route<SellRelicMessage.Request, SellRelicMessage.Response>
{
    protected override SellRelicMessage.Response Handle(PlayerRequest player, SellRelicMessage.Request request)
    {
        var rewards = new List<RewardItem>();
        // Without Distinct, an id sent twice would be refused the second time, as its relic is
        // already removed.
        foreach (int id in request.RelicIds.Distinct())
        {
            var (relic, config) = player.GetRelic(id);
            rewards.Add(player.Config.RelicsSellRewardConfig.GetReward(config.Rarity, relic.Level)
                ?? throw new RequestRefused(ServerError.NOT_ALLOWED, "Nobody wants to buy this relic."));
            // The relic comes off before it is removed, so that no hero is left wearing one the
            // player no longer has.
            if (player.State.HeroCollection.ContainsKey(relic.UsedBy)) wardrobe.TakeOffRelic(player, relic.UsedBy);
            player.RemoveItem(s => s.RelicsCollection, id);
            player.Withdraw<RelicListNotificationDetails>(notice => notice.RelicId == id);
        }
        return new() { Rewards = prizes.Give(player, rewards) };
    }
}

static class OwnedRelics
{
    /// <summary>
    /// Both parts of the pair are present whenever this returns, so callers need no null checks.
    /// </summary>
    public static (Relic Relic, RelicConfig Config) GetRelic(this PlayerRequest player, int id) =>
        player.State.RelicsCollection.GetItem(id) is { } relic && player.Config.RelicsConfig.GetRelicConfig(relic.ConfigId) is { } config
            ? (relic, config)
            : throw new RequestRefused(ServerError.NOT_FOUND, "This relic is not yours.");
}
