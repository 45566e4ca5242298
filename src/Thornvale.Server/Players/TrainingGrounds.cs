using Thornvale.Core.Shared;

namespace Thornvale.Server.Players;

/// <summary>Heroes train by themselves, each in a place of his own, and learn as long as he is there.</summary>
public sealed class TrainingGrounds(GameWorld world, HeroRecords heroes, Purse purse)
{
    /// <summary>Whoever collects a level late has gone on learning meanwhile, but not for ever.</summary>
    const long LongestStay = 72 * 3600;

    /// <summary>Heroes who have something else to do.</summary>
    static readonly CapturingFeature[] Busy = [CapturingFeature.TRAINING_ARENA, CapturingFeature.PVP_DEFENDER, CapturingFeature.GUILD_WAR_TEAM];

    ArenaSlotsConfig Config => world.Config.ArenaSlotsConfig;

    /// <summary>
    /// Opens the first place, and follows what has changed elsewhere: heroes who were taught or given away, and the player's boost.
    /// Whoever is done is announced.
    /// </summary>
    public void Renew(PlayerRequest player)
    {
        var slots = player.State.Arena.ArenaSlots;
        while (slots.Count < Config.SlotsUnlockConfig.Count) player.Change(s => s.Arena).ArenaSlots.Add(new() { SlotLevel = 1, Unlocked = slots.Count == 0 });
        FollowBoost(player);
        foreach (var slot in slots.Where(slot => slot.TrainingInProgress))
        {
            if (player.State.HeroCollection.GetItem(slot.HeroId) is not { } hero || CostOf(hero) == 0) Leave(player, slot);
            else if (slot.BeginTimestamp > player.Now) Begin(player, slot, player.Now); // the clock was wrong then
            else if (slot.EndTimestamp != EndOf(player, slot, hero)) Begin(player, slot, slot.BeginTimestamp);
            Announce(player, slot);
        }
    }

    /// <summary>All learn faster while the player has his boost. When they are done follows from that.</summary>
    void FollowBoost(PlayerRequest player)
    {
        var (boost, wasFaster) = (player.State.Commander.VipBoost, player.Memory<Pace>().IsFaster);
        var isFaster = boost is { Active: true } && world.Switches.ActiveFeatures.Contains(Features.FASTER_TRAINING_PRIME);
        if (isFaster == wasFaster) return;
        player.Remember<Pace>().IsFaster = isFaster;
        var since = wasFaster && boost != null ? Math.Min(boost.Time, player.Now) : player.Now;
        foreach (var slot in player.Change(s => s.Arena).ArenaSlots.Where(slot => slot.TrainingInProgress && slot.BeginTimestamp < since))
            ChangePace(player, slot, since, isFaster ? Config.PrimeBonusMultiplier : 1 / Config.PrimeBonusMultiplier);
        if (wasFaster) player.Remember<Pace>().SlowerSince = since;
    }

    public void Assign(PlayerRequest player, int slotId, int heroId)
    {
        var slot = Find(player, slotId);
        var hero = player.State.HeroCollection.GetItem(heroId) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This hero is not yours.");
        Require(slot.Unlocked, "This place is still closed.");
        if (slot.TrainingInProgress && slot.HeroId == heroId) return;
        Require(!hero.LockedBy.Any(Busy.Contains), "This hero has something else to do.");
        Require(CostOf(hero) > 0, "This hero has nothing more to learn here.");
        if (slot.TrainingInProgress) Leave(player, slot);
        heroes.Change(player, heroId, changed => changed.LockedBy = [.. changed.LockedBy, CapturingFeature.TRAINING_ARENA]);
        (slot.TrainingInProgress, slot.HeroId) = (true, heroId);
        player.Did("place_hero_on_training");
        Begin(player, slot, player.Now);
    }

    /// <summary>A hero takes all levels that he has earned and goes on, or leaves with what he has learnt.</summary>
    public void Collect(PlayerRequest player, int slotId, bool goesOn)
    {
        var slot = Find(player, slotId);
        Require(slot.TrainingInProgress, "Nobody trains there.");
        if (!goesOn)
        {
            Leave(player, slot);
            return;
        }
        Require(IsDone(player, slot), "He is not done yet.");
        if (!TakeLevels(player, slot)) Leave(player, slot);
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
        var hero = slot.TrainingInProgress ? player.State.HeroCollection.GetItem(slot.HeroId) : null;
        var before = hero == null ? 0 : GainOf(player, slot, hero);
        slot.SlotLevel++;
        if (hero == null) return;
        ChangePace(player, slot, player.Now, GainOf(player, slot, hero) / before);
        Begin(player, slot, slot.BeginTimestamp);
    }

    static ArenaSlot Find(PlayerRequest player, int slotId) =>
        player.Change(s => s.Arena).ArenaSlots.ElementAtOrDefault(slotId) ?? throw new RequestRefused(ServerError.NOT_FOUND, "There is no such place.");

    static bool IsDone(PlayerRequest player, ArenaSlot slot) => slot.GetJobState(player.Now) == ArenaSlot.JobState.FINISHED;

    /// <summary>All that he has learnt goes with him, up to the moment.</summary>
    void Leave(PlayerRequest player, ArenaSlot slot)
    {
        TakeLevels(player, slot);
        if (player.State.HeroCollection.GetItem(slot.HeroId) is { } hero)
        {
            if (CostOf(hero) > 0) heroes.Learn(player, hero.Id, TrainingRules.GetExperience(GainOf(player, slot, hero), player.Now - slot.BeginTimestamp));
            heroes.Change(player, slot.HeroId, hero => hero.LockedBy = [.. hero.LockedBy.Where(feature => feature != CapturingFeature.TRAINING_ARENA)]);
        }
        player.Change(s => s.Arena);
        (slot.TrainingInProgress, slot.HeroId, slot.BeginTimestamp, slot.EndTimestamp) = (false, 0, 0, 0);
        Announce(player, slot);
    }

    /// <summary>Each level has begun when the one before ended.</summary>
    /// <returns>Whether the hero can go on.</returns>
    bool TakeLevels(PlayerRequest player, ArenaSlot slot)
    {
        if (player.State.HeroCollection.GetItem(slot.HeroId) is not { } hero) return false;
        var idle = Math.Max(0, player.Now - LastLesson(player, slot));
        for (; CostOf(hero) > 0 && IsDone(player, slot); idle = 0)
        {
            heroes.Learn(player, hero.Id, CostOf(hero) - hero.Experience);
            player.Did("level_up_hero_in_training");
            if (CostOf(hero) > 0) Begin(player, slot, slot.EndTimestamp + idle);
        }
        return CostOf(hero) > 0;
    }

    /// <summary>
    /// From then on he learns so many times as fast. What he has learnt before stays his: he has begun as long ago as he would have needed for it at the new
    /// pace. So whoever is done stays so until the player takes the level.
    /// </summary>
    static void ChangePace(PlayerRequest player, ArenaSlot slot, long since, float times) =>
        slot.BeginTimestamp = since - (long)((Math.Min(since, LastLesson(player, slot)) - slot.BeginTimestamp) / times);

    /// <summary>What a hero has learnt with the boost stays his, though it would have taken him longer without it.</summary>
    static long LastLesson(PlayerRequest player, ArenaSlot slot) => Math.Max(slot.EndTimestamp + LongestStay, player.Memory<Pace>().SlowerSince);

    void Begin(PlayerRequest player, ArenaSlot slot, long start)
    {
        player.Change(s => s.Arena);
        slot.BeginTimestamp = start;
        slot.EndTimestamp = EndOf(player, slot, player.State.HeroCollection.GetItem(slot.HeroId)!);
        Announce(player, slot);
    }

    long EndOf(PlayerRequest player, ArenaSlot slot, Creature hero) =>
        slot.BeginTimestamp + TrainingRules.GetSeconds(GainOf(player, slot, hero), CostOf(hero) - hero.Experience);

    float GainOf(PlayerRequest player, ArenaSlot slot, Creature hero) => Config.GetHourlyGain(slot.SlotLevel, hero.Ascension, player.Memory<Pace>().IsFaster);

    /// <summary>The player hears of a finished hero until he takes the level.</summary>
    static void Announce(PlayerRequest player, ArenaSlot slot)
    {
        var slotId = player.State.Arena.ArenaSlots.IndexOf(slot);
        var isAnnounced = player.State.NotificationCollection.CheckNotification<ArenaTrainingNotificationDetails>(notice => notice.SlotId == slotId);
        if (isAnnounced == IsDone(player, slot)) return;
        if (isAnnounced) player.Withdraw<ArenaTrainingNotificationDetails>(notice => notice.SlotId == slotId);
        else player.Notify(new ArenaTrainingNotificationDetails { Type = NotificationType.TRAINING_COMPLETE, HeroId = slot.HeroId, SlotId = slotId });
    }

    /// <summary>What leads to the next level; 0 at the highest one.</summary>
    int CostOf(Creature hero) => hero.Level >= world.Config.AscensionMaxLevelConfig.GetMaxLevelForAscension(hero.Ascension) ? 0
        : world.Config.CreatureUpgradeCostsConfig.GetUpgradeCost(hero.Ascension, hero.Level);

    static void Require(bool condition, string otherwise)
    {
        if (!condition) throw new RequestRefused(ServerError.NOT_ALLOWED, otherwise);
    }

    /// <summary>How the player's heroes have learnt since that was last reckoned.</summary>
    [StoredAs("Pace")]
    sealed class Pace
    {
        public bool IsFaster { get; set; }
        /// <summary>When the last boost ended.</summary>
        public long SlowerSince { get; set; }
    }
}

/// <summary>Also for players who came before there were such places.</summary>
sealed class TrainingRenewal(TrainingGrounds grounds) : Renewal
{
    public override void Renew(PlayerRequest player) => grounds.Renew(player);
}
