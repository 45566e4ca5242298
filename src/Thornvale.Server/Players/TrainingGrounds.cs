using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Rules;
using Thornvale.Core.Shared;
using Thornvale.Server.Routes;
using Thornvale.Server.World;

namespace Thornvale.Server.Players;

/// <summary>Heroes train by themselves, each in a place of his own, and learn as long as he is there.</summary>
public sealed class TrainingGrounds(GameWorld world, HeroRecords heroes, Purse purse)
{
    /// <summary>Whoever collects a level late has gone on learning meanwhile, but not for ever.</summary>
    const long LongestStay = 12 * 3600;

    /// <summary>Heroes who have something else to do.</summary>
    static readonly CapturingFeature[] Busy = [CapturingFeature.TRAINING_ARENA, CapturingFeature.PVP_DEFENDER, CapturingFeature.GUILD_WAR_TEAM];

    ArenaSlotsConfig Config => world.Config.ArenaSlotsConfig;

    /// <summary>The first place is free for everybody.</summary>
    public void Prepare(PlayerRequest player)
    {
        if (player.State.Arena.ArenaSlots.Count >= Config.SlotsUnlockConfig.Count) return;
        var slots = player.Change(s => s.Arena).ArenaSlots;
        while (slots.Count < Config.SlotsUnlockConfig.Count) slots.Add(new() { SlotLevel = 1, Unlocked = slots.Count == 0 });
    }

    public void Assign(PlayerRequest player, int slotId, int heroId)
    {
        var (slot, hero) = (Find(player, slotId), player.State.HeroCollection.GetItem(heroId) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This hero is not yours."));
        Require(slot.Unlocked, "This place is still closed.");
        if (slot.TrainingInProgress && slot.HeroId == heroId) return;
        Require(!hero.LockedBy.Any(Busy.Contains), "This hero has something else to do.");
        Require(CostOf(hero) > 0, "This hero has nothing more to learn here.");
        if (slot.TrainingInProgress) Leave(player, slot);
        heroes.Change(player, heroId, changed => changed.LockedBy = [.. changed.LockedBy, CapturingFeature.TRAINING_ARENA]);
        (slot.TrainingInProgress, slot.HeroId) = (true, heroId);
        Begin(player, slot, player.Now);
    }

    /// <summary>A hero takes his new level and goes on, or leaves with what he has learnt.</summary>
    public void Collect(PlayerRequest player, int slotId, bool goesOn)
    {
        var slot = Find(player, slotId);
        Require(slot.TrainingInProgress, "Nobody trains there.");
        if (!goesOn)
        {
            Leave(player, slot);
            return;
        }
        Require(slot.GetJobState(player.Now) == ArenaSlot.JobState.FINISHED, "He is not done yet.");
        var end = slot.EndTimestamp;
        Learn(player, slot);
        if (player.State.HeroCollection.GetItem(slot.HeroId) is { } hero && CostOf(hero) > 0) Begin(player, slot, Math.Max(end, player.Now - LongestStay));
        else Leave(player, slot);
    }

    public void CollectHero(PlayerRequest player, int heroId)
    {
        var slot = player.State.Arena.ArenaSlots.FindIndex(slot => slot.TrainingInProgress && slot.HeroId == heroId);
        Require(slot >= 0, "He does not train.");
        Collect(player, slot, goesOn: false);
    }

    public void Unlock(PlayerRequest player, int slotId)
    {
        var slot = Find(player, slotId);
        Require(!slot.Unlocked && player.State.Arena.ArenaSlots[slotId - 1].Unlocked, "Another place comes first.");
        purse.Pay(player, Config.SlotsUnlockConfig[slotId].CostToUnlock);
        slot.Unlocked = true;
    }

    /// <summary>Whoever trains there keeps what he has learnt, and learns faster from now on.</summary>
    public void Upgrade(PlayerRequest player, int slotId)
    {
        var slot = Find(player, slotId);
        var next = Config.SlotsUpgradeConfig.Find(upgrade => upgrade.SlotLevel == slot.SlotLevel + 1);
        Require(slot.Unlocked && next != null, "This place can't get better.");
        purse.Pay(player, next!.CostToUpgrade);
        var isDone = slot.GetJobState(player.Now) == ArenaSlot.JobState.FINISHED;
        if (slot.TrainingInProgress && !isDone) Learn(player, slot);
        slot.SlotLevel++;
        if (slot.TrainingInProgress && !isDone) Begin(player, slot, player.Now);
    }

    static ArenaSlot Find(PlayerRequest player, int slotId) =>
        player.Change(s => s.Arena).ArenaSlots.ElementAtOrDefault(slotId) ?? throw new RequestRefused(ServerError.NOT_FOUND, "There is no such place.");

    void Leave(PlayerRequest player, ArenaSlot slot)
    {
        Learn(player, slot);
        if (player.State.HeroCollection.ContainsKey(slot.HeroId))
            heroes.Change(player, slot.HeroId, hero => hero.LockedBy = [.. hero.LockedBy.Where(feature => feature != CapturingFeature.TRAINING_ARENA)]);
        (slot.TrainingInProgress, slot.HeroId, slot.BeginTimestamp, slot.EndTimestamp) = (false, 0, 0, 0);
    }

    /// <summary>No more than the level that he trains for.</summary>
    void Learn(PlayerRequest player, ArenaSlot slot)
    {
        if (player.State.HeroCollection.GetItem(slot.HeroId) is not { } hero) return;
        var missing = CostOf(hero) - hero.Experience;
        var learnt = player.Now >= slot.EndTimestamp ? missing : TrainingRules.GetExperience(GainOf(player, slot, hero), player.Now - slot.BeginTimestamp);
        if (Math.Min(learnt, missing) is > 0 and var experience) heroes.Learn(player, hero.Id, experience);
    }

    void Begin(PlayerRequest player, ArenaSlot slot, long start)
    {
        var hero = player.State.HeroCollection.GetItem(slot.HeroId)!;
        (slot.BeginTimestamp, slot.EndTimestamp) = (start, start + TrainingRules.GetSeconds(GainOf(player, slot, hero), CostOf(hero) - hero.Experience));
    }

    float GainOf(PlayerRequest player, ArenaSlot slot, Creature hero) => Config.GetHourlyGain(slot.SlotLevel, hero.Ascension,
        faster: world.Switches.ActiveFeatures.Contains(Features.FASTER_TRAINING_PRIME) && player.State.Commander.VipBoost is { Active: true });

    /// <summary>What leads to the next level; 0 at the highest one.</summary>
    int CostOf(Creature hero) => hero.Level >= world.Config.AscensionMaxLevelConfig.GetMaxLevelForAscension(hero.Ascension) ? 0
        : world.Config.CreatureUpgradeCostsConfig.GetUpgradeCost(hero.Ascension, hero.Level);

    static void Require(bool condition, string otherwise)
    {
        if (!condition) throw new RequestRefused(ServerError.NOT_ALLOWED, otherwise);
    }
}

/// <summary>Also for players who came before there were such places.</summary>
sealed class TrainingRenewal(TrainingGrounds grounds) : Renewal
{
    public override void Renew(PlayerRequest player) => grounds.Prepare(player);
}
