namespace Thornvale.Server.Players;

/// <summary>Where gear gets better: level by level, and by rolling anew what it gives beside its main statistic.</summary>
public sealed class Anvil(GameWorld world, HeroRecords heroes, Purse purse, GearSmith smith, Random random)
{
    /// <summary>Gives a second try.</summary>
    const string Booster = "power_up_upgrade_gear_booster";
    const string Coins = "coin";

    Economy.GearSteps Steps => world.Economy.GearLevels;
    int MaxLevel => Steps.Chances.Length;

    public GearUpgradeInfo GetInfo(PlayerRequest player, Gear gear)
    {
        bool isDone = gear.Level >= MaxLevel;
        int cost = isDone ? 0 : Steps.CostOf(gear.Stars, gear.Level);
        return new()
        {
            UpgradeStatus = isDone ? GearUpgradeStatus.REACHED_MAX_LEVEL
                : player.State.GameItems.GetAmount(Coins) < cost ? GearUpgradeStatus.INSUFFICIENT_COINS : GearUpgradeStatus.AVAILABLE,
            MaxLevel = MaxLevel,
            MainValueNext = world.Config.GearStatsConfig.GetMainValue(gear, gear.Level + 1, MaxLevel),
            MainValueMax = world.Config.GearStatsConfig.GetMainValue(gear, MaxLevel, MaxLevel),
            SuccessRate = isDone ? 0 : Steps.Chances[gear.Level],
            Cost = cost,
            GuaranteeUpgradeCost = [.. Enumerable.Range(0, MaxLevel).Select(level => Steps.CertainCostOf(gear.Stars, level))],
        };
    }

    /// <summary>One paid try.</summary>
    /// <returns>Whether the piece has risen by a level.</returns>
    public bool Upgrade(PlayerRequest player, int gearId, bool isCertain, bool isBoosted)
    {
        var gear = player.ChangeItem(s => s.GearCollection, gearId);
        RefuseWhileRolling(player, gearId);
        if (gear.Level >= MaxLevel) throw new RequestRefused(ServerError.LIMIT_REACHED, "This piece can't get any better.");
        purse.Pay(player, Coins, isCertain ? Steps.CertainCostOf(gear.Stars, gear.Level) : Steps.CostOf(gear.Stars, gear.Level));
        player.Did("upgrade_gear_attempt");
        isBoosted &= !isCertain && Steps.Chances[gear.Level] < 100; // else a second try helps nobody
        if (isBoosted) purse.Pay(player, Booster, 1);
        if (!isCertain && !Succeeds() && !(isBoosted && Succeeds())) return false;

        smith.Improve(gear);
        player.Did("upgrade_artifact", to: gear);
        if (player.State.HeroCollection.ContainsKey(gear.UsedBy)) heroes.Change(player, gear.UsedBy, _ => { });
        return true;

        bool Succeeds() => random.Next(100) < Steps.Chances[gear.Level];
    }

    /// <summary>Rolls other statistics, as many and as high as those of the piece. The player then chooses; until then asking again costs nothing.</summary>
    public LongRunningProcess Roll(PlayerRequest player, int gearId)
    {
        if (FindRoll(player, gearId) is { } waiting) return waiting;
        var gear = player.State.GearCollection.GetItem(gearId) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This piece is not yours.");
        var rules = world.Config.GearRerollConfig;
        if (gear.Level < rules.MinimalGearLevelToSubStatReroll) throw new RequestRefused(ServerError.NOT_ALLOWED, "This piece is not good enough yet.");
        purse.Pay(player, rules.SubStatRerollCost);
        var prepared = player.AddItem(s => s.PreparedGearCollection, id => new()
        {
            Id = id, ConfigId = gear.ConfigId, Level = gear.Level, Rarity = gear.Rarity, Stars = gear.Stars, Set = gear.Set, SlotType = gear.SlotType,
            UsedBy = Gear.FREE, MainStat = gear.MainStat, AdditionalStats = smith.RollStats(gear, gear.AdditionalStats.Length),
        });
        for (int i = gear.AdditionalStats.Sum(stat => stat.Level); i > 0; i--) smith.Raise(gear, prepared.AdditionalStats);
        return player.AddItem(s => s.RunningProcesses, id => new()
        {
            Id = id, ProcessType = ProcessType.GEAR_SUBSTATS_REROLL, Data = new GearRerollLongRunningProcessData { GearId = gearId, LinkedGearId = prepared.Id },
        });
    }

    /// <summary>Ends a roll by the player's choice.</summary>
    public Gear Choose(PlayerRequest player, int processId, bool takeNew)
    {
        if (player.State.RunningProcesses.GetItem(processId)?.Data is not GearRerollLongRunningProcessData roll)
            throw new RequestRefused(ServerError.NOT_FOUND, "There is nothing to choose any more.");
        var gear = player.ChangeItem(s => s.GearCollection, roll.GearId);
        if (takeNew) gear.AdditionalStats = player.State.PreparedGearCollection.GetItem(roll.LinkedGearId)!.AdditionalStats;
        player.RemoveItem(s => s.PreparedGearCollection, roll.LinkedGearId);
        player.RemoveItem(s => s.RunningProcesses, processId);
        if (player.State.HeroCollection.ContainsKey(gear.UsedBy)) heroes.Change(player, gear.UsedBy, _ => { });
        return gear;
    }

    /// <summary>What waits for a choice can't be sold, destroyed or changed meanwhile.</summary>
    public static void RefuseWhileRolling(PlayerRequest player, int gearId)
    {
        if (FindRoll(player, gearId) != null) throw new RequestRefused(ServerError.NOT_ALLOWED, "First choose what this piece gives.");
    }

    static LongRunningProcess? FindRoll(PlayerRequest player, int gearId) =>
        player.State.RunningProcesses.AllItemsEnumerable.FirstOrDefault(process => process.Data is GearRerollLongRunningProcessData roll && roll.GearId == gearId);
}
