using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>What a guild buys together for its wars, with the coins that its members give.</summary>
public sealed class WarShop(GameWorld world)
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

    /// <summary>
    /// What a computed leader buys: some of everything. He comes when the shop is about to close, after the members who may do that themselves. As long as there is
    /// something to learn, he saves half of what has been given for this war.
    /// </summary>
    public void Spend(GuildRecord guild)
    {
        var (castle, coins, machines, traps) = (guild.Details.WarData, ItemOf(guild), world.Config.GuildWarSiegeBoostersConfig, world.Config.GuildWarTrapConfig);
        var given = guild.Details.DonationHistory.Where(gift => gift.Timestamp > guild.War.LastWarEnded).Sum(gift => gift.Donation);
        var left = castle.LockedSiegeBoosters.Count + castle.LockedTraps.Count > 0 ? Math.Min(given / 2, coins.Amount) : coins.Amount;
        for (var before = -1; before != left;)
        {
            before = left;
            foreach (var (id, machine) in machines)
            {
                if (machine.CostToBuy.Cost > left || castle.IsSiegeBoosterLocked(id) || !HasRoomForMachines(castle, id, 1)) continue;
                BuyMachines(guild, id, 1);
                left -= machine.CostToBuy.Cost;
            }
            foreach (var trap in traps)
            {
                if (trap.CostToBuy.Cost * TrapStep > left || castle.IsTrapLocked(trap.Id) || !HasRoomForTraps(castle, trap.Id, TrapStep)) continue;
                BuyTraps(guild, trap.Id, TrapStep);
                left -= trap.CostToBuy.Cost * TrapStep;
            }
        }
        foreach (var (id, machine) in machines)
            if (castle.IsSiegeBoosterLocked(id) && machine.CostToUnlock.Cost <= coins.Amount) UnlockMachine(guild, id);
        foreach (var trap in traps)
            if (castle.IsTrapLocked(trap.Id) && trap.CostToUnlock.Cost <= coins.Amount) UnlockTrap(guild, trap.Id);
    }

    public void BuyTraps(GuildRecord guild, string id, int amount)
    {
        var (trap, castle) = (world.Config.GuildWarTrapConfig.GetConfig(id) ?? throw Unknown(), guild.Details.WarData);
        RequireOpen(castle);
        WarBook.Require(!castle.IsTrapLocked(id), "Your guild does not know yet how to make these.");
        WarBook.Require(amount > 0 && amount % TrapStep == 0, "They are sold by the crate.");
        var here = castle.TrapsCollection.GetItem(id) ?? new();
        RequireRoom(HasRoomForTraps(castle, id, amount));
        Pay(guild, trap.CostToBuy, amount);
        here.Total += amount;
        castle.TrapsCollection.SetItem(id, here);
    }

    public void UnlockTrap(GuildRecord guild, string id)
    {
        var castle = guild.Details.WarData;
        Unlock(guild, castle.LockedTraps, id, (world.Config.GuildWarTrapConfig.GetConfig(id) ?? throw Unknown()).CostToUnlock);
    }

    public void BuyMachines(GuildRecord guild, string id, int amount)
    {
        var (machine, castle) = (world.Config.GuildWarSiegeBoostersConfig.GetValueOrDefault(id) ?? throw Unknown(), guild.Details.WarData);
        RequireOpen(castle);
        WarBook.Require(!castle.IsSiegeBoosterLocked(id), "Your guild does not know yet how to build this.");
        WarBook.Require(amount > 0, "Buy one at least.");
        RequireRoom(HasRoomForMachines(castle, id, amount));
        Pay(guild, machine.CostToBuy, amount);
        castle.SiegeBoosters[id] = castle.SiegeBoosters.GetValueOrDefault(id) + amount;
    }

    public void UnlockMachine(GuildRecord guild, string id)
    {
        var castle = guild.Details.WarData;
        Unlock(guild, castle.LockedSiegeBoosters, id, (world.Config.GuildWarSiegeBoostersConfig.GetValueOrDefault(id) ?? throw Unknown()).CostToUnlock);
    }

    static void Unlock(GuildRecord guild, List<string> locked, string id, Price cost)
    {
        RequireOpen(guild.Details.WarData);
        WarBook.Require(locked.Contains(id), "Your guild knows how to make it already.");
        Pay(guild, cost, 1);
        locked.Remove(id);
    }

    /// <summary>The stock that a guild takes along is settled before its squads are placed for the last time.</summary>
    static void RequireOpen(GuildWarDetails castle) =>
        WarBook.Require(castle.Phase is >= WarPhase.UNAVAILABLE and <= WarPhase.PREPARATION, "The shop is closed until the war is over.");

    bool HasRoomForTraps(GuildWarDetails castle, string id, int amount) => (castle.TrapsCollection.GetItem(id)?.Total ?? 0) + amount <= Limits.MaxTrapsPerType
        && castle.TrapsCollection.AllItems.Sum(kind => kind.Total) + amount <= Limits.MaxTrapsCount;

    bool HasRoomForMachines(GuildWarDetails castle, string id, int amount) => castle.SiegeBoosters.GetValueOrDefault(id) + amount <= Limits.MaxSiegeBoostersPerType
        && castle.SiegeBoosters.Values.Sum() + amount <= Limits.MaxTotalSiegeBoosters;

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
