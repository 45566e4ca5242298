using Thornvale.Core.Shared;
using Thornvale.Server.Company;
using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>What a guild buys together for its wars, with the coins that its members give.</summary>
public sealed class WarShop(GameWorld world)
{
    public const string OwnCoin = "guild_coin";
    const string CommonCoin = "common_guild_coin";
    const int KeptDonations = 100;

    GuildWarConfig Limits => world.Config.GuildWarConfig;
    GuildWarSiegeBoostersConfig Machines => world.Config.GuildWarSiegeBoostersConfig;
    GuildWarTrapsConfig Traps => world.Config.GuildWarTrapConfig;

    /// <summary>So many are sold together.</summary>
    int TrapStep => world.Switches.ActiveFeatures.Contains(Features.MINIMUM_TRAPS_PURCHASE_LIMIT) ? 5 : 1;

    /// <summary>Whether a new guild knows how to make only the first kinds.</summary>
    bool MustLearn => world.Switches.ActiveFeatures.Contains(Features.NEW_TRAPS_AND_MACHINES);

    public static void Give(GuildRecord guild, int member, int amount, long now)
    {
        CoinsOf(guild).Amount += amount;
        var gift = new GuildCoinsDonation { MemberId = member, Donation = amount, Timestamp = now };
        var known = guild.Details.DonationHistory;
        guild.Details.DonationHistory = [.. known.Where((old, place) => place > known.Count - KeptDonations || CountsForChest(old)), gift];

        // However many companions give something each morning.
        bool CountsForChest(GuildCoinsDonation old) => !ComputedPlayers.Has(old.MemberId) && old.Timestamp > guild.War.LastWarEnded;
    }

    static GameItem CoinsOf(GuildRecord guild)
    {
        var items = guild.Details.GameItems;
        if (items.Find(item => item.Name == CommonCoin) is { } coins) return coins;
        items.Add(new() { Name = CommonCoin });
        return items[^1];
    }

    /// <summary>
    /// What a computed leader buys: some of everything. As long as there is something to learn, he saves half of what has been given for this war.
    /// </summary>
    public void Spend(GuildRecord guild)
    {
        var (castle, coins) = (guild.Details.WarData, CoinsOf(guild).Amount);
        var given = guild.Details.DonationHistory.Where(gift => gift.Timestamp > guild.War.LastWarEnded).Sum(gift => gift.Donation);
        var canLearn = MustLearn && castle.LockedSiegeBoosters.Count + castle.LockedTraps.Count > 0;
        Stock(guild, canLearn ? Math.Min(given / 2, coins) : coins);
        if (canLearn) Learn(guild);
    }

    /// <summary>One machine and one crate of traps of each kind, and again, as long as there are coins and room.</summary>
    void Stock(GuildRecord guild, int coins)
    {
        var castle = guild.Details.WarData;
        for (var before = -1; before != coins;)
        {
            before = coins;
            foreach (var (id, machine) in Machines)
            {
                if (machine.CostToBuy.Cost > coins || MustLearn && castle.IsSiegeBoosterLocked(id) || !HasRoomForMachines(castle, id, 1)) continue;
                BuyMachines(guild, id, 1);
                coins -= machine.CostToBuy.Cost;
            }
            foreach (var trap in Traps)
            {
                if (trap.CostToBuy.Cost * TrapStep > coins || MustLearn && castle.IsTrapLocked(trap.Id) || !HasRoomForTraps(castle, trap.Id, TrapStep)) continue;
                BuyTraps(guild, trap.Id, TrapStep);
                coins -= trap.CostToBuy.Cost * TrapStep;
            }
        }
    }

    void Learn(GuildRecord guild)
    {
        var (castle, coins) = (guild.Details.WarData, CoinsOf(guild));
        foreach (var (id, machine) in Machines)
            if (castle.IsSiegeBoosterLocked(id) && machine.CostToUnlock.Cost <= coins.Amount) UnlockMachine(guild, id);
        foreach (var trap in Traps)
            if (castle.IsTrapLocked(trap.Id) && trap.CostToUnlock.Cost <= coins.Amount) UnlockTrap(guild, trap.Id);
    }

    public void BuyTraps(GuildRecord guild, string id, int amount)
    {
        var (trap, castle) = (TrapOf(id), guild.Details.WarData);
        RequireOpen(castle);
        WarBook.Require(!MustLearn || !castle.IsTrapLocked(id), "Your guild does not know yet how to make these.");
        WarBook.Require(amount > 0 && amount % TrapStep == 0, "They are sold by the crate.");
        RequireRoom(HasRoomForTraps(castle, id, amount));
        Pay(guild, trap.CostToBuy, amount);
        var stock = castle.TrapsCollection.GetItem(id) ?? new();
        stock.Total += amount;
        castle.TrapsCollection.SetItem(id, stock);
    }

    public void BuyMachines(GuildRecord guild, string id, int amount)
    {
        var (machine, castle) = (MachineOf(id), guild.Details.WarData);
        RequireOpen(castle);
        WarBook.Require(!MustLearn || !castle.IsSiegeBoosterLocked(id), "Your guild does not know yet how to build this.");
        WarBook.Require(amount > 0, "Buy one at least.");
        RequireRoom(HasRoomForMachines(castle, id, amount));
        Pay(guild, machine.CostToBuy, amount);
        castle.SiegeBoosters[id] = castle.SiegeBoosters.GetValueOrDefault(id) + amount;
    }

    public void UnlockTrap(GuildRecord guild, string id) => Unlock(guild, guild.Details.WarData.LockedTraps, id, TrapOf(id).CostToUnlock);

    public void UnlockMachine(GuildRecord guild, string id) => Unlock(guild, guild.Details.WarData.LockedSiegeBoosters, id, MachineOf(id).CostToUnlock);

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

    bool HasRoomForTraps(GuildWarDetails castle, string id, int amount)
    {
        var traps = castle.TrapsCollection;
        return (traps.GetItem(id)?.Total ?? 0) + amount <= Limits.MaxTrapsPerType && traps.AllItems.Sum(kind => kind.Total) + amount <= Limits.MaxTrapsCount;
    }

    bool HasRoomForMachines(GuildWarDetails castle, string id, int amount)
    {
        var machines = castle.SiegeBoosters;
        return machines.GetValueOrDefault(id) + amount <= Limits.MaxSiegeBoostersPerType && machines.Values.Sum() + amount <= Limits.MaxTotalSiegeBoosters;
    }

    static void RequireRoom(bool hasRoom)
    {
        if (!hasRoom) throw new RequestRefused(ServerError.LIMIT_REACHED, "There is no room for so many.");
    }

    static void Pay(GuildRecord guild, Price price, int amount)
    {
        var coins = CoinsOf(guild);
        if (coins.Amount < (long)price.Cost * amount) throw new RequestRefused(ServerError.NOT_ENOUGH_RESOURCES, "Your guild has too few coins.");
        coins.Amount -= price.Cost * amount;
    }

    GuildWarTrapConfig TrapOf(string id) => Traps.GetConfig(id) ?? throw Unknown();
    GuildWarSiegeBoosterConfig MachineOf(string id) => Machines.GetValueOrDefault(id) ?? throw Unknown();

    static RequestRefused Unknown() => new(ServerError.NOT_FOUND, "Nobody sells that.");
}
