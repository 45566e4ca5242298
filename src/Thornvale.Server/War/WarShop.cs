using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>What a guild buys together for its wars, with the coins that its members give.</summary>
public sealed class WarShop(GameWorld world, GuildBook guilds)
{
    public const string OwnCoin = "guild_coin";
    const string CommonCoin = "common_guild_coin";
    const int KeptDonations = 100;

    /// <summary>So many are sold together.</summary>
    const int TrapStep = 5;

    GuildWarConfig Limits => world.Config.GuildWarConfig;

    public static void Give(GuildRecord guild, int member, int amount, long now)
    {
        ItemOf(guild).Amount += amount;
        guild.Details.DonationHistory = [.. guild.Details.DonationHistory.TakeLast(KeptDonations - 1), new() { MemberId = member, Donation = amount, Timestamp = now }];
    }

    static GameItem ItemOf(GuildRecord guild)
    {
        var items = guild.Details.GameItems;
        if (items.Find(item => item.Name == CommonCoin) is { } coins) return coins;
        items.Add(new() { Name = CommonCoin });
        return items[^1];
    }

    /// <summary>A computed leader has the guild learn what it can afford, and then takes some of everything until the coins or the room are used up.</summary>
    public void Spend(Consequences what, GuildRecord guild)
    {
        var (machines, traps) = (world.Config.GuildWarSiegeBoostersConfig.Keys, world.Config.GuildWarTrapConfig.Select(trap => trap.Id));
        Action[] wishes =
        [
            .. machines.Select<string, Action>(id => () => UnlockMachine(what, guild, id)), .. traps.Select<string, Action>(id => () => UnlockTrap(what, guild, id)),
            .. machines.Select<string, Action>(id => () => BuyMachines(what, guild, id, 1)), .. traps.Select<string, Action>(id => () => BuyTraps(what, guild, id, TrapStep)),
        ];
        while (wishes.Count(IsGranted) > 0) { }

        static bool IsGranted(Action wish)
        {
            try { wish(); }
            catch (RequestRefused) { return false; }
            return true;
        }
    }

    public void BuyTraps(Consequences what, GuildRecord guild, string id, int amount)
    {
        var (trap, castle) = (world.Config.GuildWarTrapConfig.GetConfig(id) ?? throw Unknown(), guild.Details.WarData);
        RequireOpen(castle);
        WarBook.Require(!castle.IsTrapLocked(id), "Your guild does not know yet how to make these.");
        WarBook.Require(amount > 0 && amount % TrapStep == 0, "They are sold by the crate.");
        var here = castle.TrapsCollection.GetItem(id) ?? new();
        RequireRoom(here.Total + amount <= Limits.MaxTrapsPerType && castle.TrapsCollection.AllItems.Sum(kind => kind.Total) + amount <= Limits.MaxTrapsCount);
        Pay(guild, trap.CostToBuy, amount);
        here.Total += amount;
        castle.TrapsCollection.SetItem(id, here);
        guilds.Save(what, guild);
    }

    public void UnlockTrap(Consequences what, GuildRecord guild, string id)
    {
        var castle = guild.Details.WarData;
        Unlock(what, guild, castle.LockedTraps, id, (world.Config.GuildWarTrapConfig.GetConfig(id) ?? throw Unknown()).CostToUnlock);
    }

    public void BuyMachines(Consequences what, GuildRecord guild, string id, int amount)
    {
        var (machine, castle) = (world.Config.GuildWarSiegeBoostersConfig.GetValueOrDefault(id) ?? throw Unknown(), guild.Details.WarData);
        RequireOpen(castle);
        WarBook.Require(!castle.IsSiegeBoosterLocked(id), "Your guild does not know yet how to build this.");
        WarBook.Require(amount > 0, "Buy one at least.");
        var here = castle.SiegeBoosters.GetValueOrDefault(id);
        RequireRoom(here + amount <= Limits.MaxSiegeBoostersPerType && castle.SiegeBoosters.Values.Sum() + amount <= Limits.MaxTotalSiegeBoosters);
        Pay(guild, machine.CostToBuy, amount);
        castle.SiegeBoosters[id] = here + amount;
        guilds.Save(what, guild);
    }

    public void UnlockMachine(Consequences what, GuildRecord guild, string id)
    {
        var castle = guild.Details.WarData;
        Unlock(what, guild, castle.LockedSiegeBoosters, id, (world.Config.GuildWarSiegeBoostersConfig.GetValueOrDefault(id) ?? throw Unknown()).CostToUnlock);
    }

    void Unlock(Consequences what, GuildRecord guild, List<string> locked, string id, Price cost)
    {
        RequireOpen(guild.Details.WarData);
        WarBook.Require(locked.Contains(id), "Your guild knows how to make it already.");
        Pay(guild, cost, 1);
        locked.Remove(id);
        guilds.Save(what, guild);
    }

    /// <summary>The stock that a guild takes along is settled before its squads are placed for the last time.</summary>
    static void RequireOpen(GuildWarDetails castle) =>
        WarBook.Require(castle.Phase is >= WarPhase.UNAVAILABLE and <= WarPhase.PREPARATION, "The shop is closed until the war is over.");

    static void RequireRoom(bool hasRoom)
    {
        if (!hasRoom) throw new RequestRefused(ServerError.LIMIT_REACHED, "There is no room for so many.");
    }

    static void Pay(GuildRecord guild, Price price, int amount)
    {
        var coins = ItemOf(guild);
        if (coins.Amount < (long)price.Cost * amount) throw new RequestRefused(ServerError.NOT_ENOUGH_RESOURCES, "Your guild has too few coins.");
        coins.Amount -= price.Cost * amount;
    }

    static RequestRefused Unknown() => new(ServerError.NOT_FOUND, "Nobody sells that.");
}
