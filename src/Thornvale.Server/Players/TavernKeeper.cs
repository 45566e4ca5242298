namespace Thornvale.Server.Players;

/// <summary>Sends heroes on missions, pays those who come back, and always has something new for whoever is free.</summary>
public sealed class TavernKeeper(GameWorld world, GameClock clock, TavernGuests guests, Purse purse, Prizes prizes)
{
    /// <summary>So long may a request have been on its way, in seconds.</summary>
    const long Journey = 5;
    const int Minute = 60;

    DragonsTavernConfig Config => world.Config.DragonsTavernConfig;

    /// <summary>The tavern opens with the dragons. Each morning it has other missions.</summary>
    public void Renew(PlayerRequest player)
    {
        if (!player.State.OnBoardProgress.IsUnlocked(ContentType.DRAGONS)) return;
        var tavern = player.State.DragonsTavern;
        if (tavern.PassActive && tavern.PassExpireTimestamp <= player.Now) EndPass(player);
        if (tavern.AdventureLevel == 0) Open(player);
        foreach (var mission in tavern.Missions.Where(mission => mission.StartTimestamp > player.Now)) // the clock was wrong then
        {
            player.Change(s => s.DragonsTavern);
            (mission.StartTimestamp, mission.EndTimestamp) = (player.Now, player.Now + mission.EndTimestamp - mission.StartTimestamp);
        }
        foreach (var gone in tavern.Missions.Where(mission => world.Config.DragonsTavernMissionsConfig.GetConfig(mission.Id) == null).ToArray())
        {
            SetAway(player, gone.HeroesIds, away: false);
            TavernGuests.Leave(player, player.Change(s => s.DragonsTavern), gone);
            guests.FillSlots(player, tavern);
        }
        if (!clock.IsAhead(tavern.NextMissionsRerollTimestamp)) BeginDay(player);
    }

    void Open(PlayerRequest player)
    {
        var tavern = player.Change(s => s.DragonsTavern);
        (tavern.AdventureLevel, tavern.MissionsSlots) = (1, guests.LevelOf(1).MissionsSlots);
        TavernGuests.Come(player, tavern, 0, TavernRules.FirstMission);
    }

    void BeginDay(PlayerRequest player)
    {
        var tavern = player.Change(s => s.DragonsTavern);
        (tavern.NextMissionsRerollTimestamp, tavern.SkippedMinutes) = (clock.Tomorrow, 0);
        tavern.FreeRerollsLeftCount = tavern.PassActive ? Config.FreeRerollsFromDragonsTavernPass : 0;
        foreach (var mission in tavern.Missions.Where(TavernGuests.IsExchanged).ToArray()) TavernGuests.Leave(player, tavern, mission);
        guests.FillSlots(player, tavern);
    }

    void EndPass(PlayerRequest player)
    {
        var tavern = player.Change(s => s.DragonsTavern);
        (tavern.PassActive, tavern.FreeRerollsLeftCount) = (false, 0);
        while (tavern.Missions.Count > tavern.MissionsSlots && tavern.Missions.FindLast(TavernGuests.IsExchanged) is { } surplus)
            TavernGuests.Leave(player, tavern, surplus);
    }

    /// <returns>False when somebody else has got the mission meanwhile: the offer has gone.</returns>
    public bool Start(PlayerRequest player, string missionId, IReadOnlyList<int> heroesIds)
    {
        if (player.State.DragonsTavern.Missions.Find(offer => offer.Id == missionId && !offer.Active) is not { } mission) return false;
        var config = ConfigOf(mission);
        Creature[] team = [.. heroesIds.Distinct()
            .Select(id => player.State.HeroCollection.GetItem(id) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This hero is not yours."))];
        Require(team.Length == config.RequiredHeroesCount && heroesIds.Count == team.Length, "This mission takes another number of heroes.");
        Require(!team.Any(hero => hero.LockedBy.Contains(CapturingFeature.TAVERN_MISSION)), "One of them is on his way already.");
        var requirements = new TavernMissionRequirements(config.Requirements, world.Config.CreaturesConfig);
        requirements.Update(team);
        player.Change(s => s.DragonsTavern);
        (mission.Active, mission.StartTimestamp, mission.EndTimestamp) = (true, player.Now, player.Now + config.Duration);
        (mission.HeroesIds, mission.BonusPrizesRequirementsFulfilled) = ([.. heroesIds], requirements.Fulfilled);
        SetAway(player, heroesIds, away: true);
        player.Withdraw<DragonsTavernMissionNotificationDetails>(news => news.MissionId == missionId);
        return true;
    }

    /// <summary>All of them have ended, or none is paid.</summary>
    /// <returns>What the player gets, and whether the tavern has grown.</returns>
    public (List<RewardItem> Prizes, bool NewLevel) Finish(PlayerRequest player, IReadOnlyList<string> missionsIds)
    {
        var tavern = player.Change(s => s.DragonsTavern);
        TavernMission[] missions = [.. missionsIds.Distinct().Select(id => FindActive(tavern, id))];
        Require(missions.All(mission => mission.EndTimestamp <= player.Now), "They are not back yet.");
        var (level, won) = (tavern.AdventureLevel, missions.SelectMany(mission => PrizesOf(mission, tavern.PassActive)).ToArray());
        foreach (var mission in missions)
        {
            SetAway(player, mission.HeroesIds, away: false);
            tavern.Missions.Remove(mission);
            Count(tavern);
            if (mission.Id == TavernRules.FirstMission) player.Change(s => s.OnBoardProgress).SetTmpProgress(ContentType.TAVERN, OnBoardProgress.COMPLETE);
        }
        guests.FillSlots(player, tavern);
        return (prizes.Give(player, won.GroupBy(prize => prize.Name, (name, same) => new RewardItem { Name = name, Amount = same.Sum(prize => prize.Amount) })),
            tavern.AdventureLevel > level);
    }

    /// <summary>The heroes come home with nothing, and the mission waits for others.</summary>
    public void Abort(PlayerRequest player, string missionId)
    {
        var mission = FindActive(player.Change(s => s.DragonsTavern), missionId);
        Require(mission.EndTimestamp > player.Now, "They are back already.");
        SetAway(player, mission.HeroesIds, away: false);
        (mission.Active, mission.StartTimestamp, mission.EndTimestamp, mission.HeroesIds, mission.BonusPrizesRequirementsFulfilled) = (false, 0, 0, [], false);
    }

    /// <param name="requested">When the player pressed the button: he pays what he saw.</param>
    public void SpeedUp(PlayerRequest player, string missionId, long requested)
    {
        var tavern = player.Change(s => s.DragonsTavern);
        var mission = FindActive(tavern, missionId);
        if (mission.EndTimestamp <= player.Now) return;
        var left = mission.EndTimestamp - Math.Clamp(requested, Math.Max(mission.StartTimestamp, player.Now - Journey), player.Now);
        purse.Pay(player, Config.SpeedUpMissionPricePerHour.CurrencyItem, Config.SpeedUpPrice(tavern.SkippedMinutes, left));
        tavern.SkippedMinutes += (int)((mission.EndTimestamp - player.Now) / Minute);
        mission.EndTimestamp = player.Now;
    }

    /// <summary>Another mission takes the place.</summary>
    public void Reroll(PlayerRequest player, string missionId)
    {
        var tavern = player.Change(s => s.DragonsTavern);
        var place = tavern.Missions.FindIndex(mission => mission.Id == missionId && TavernGuests.IsExchanged(mission));
        Require(place >= 0, "This mission can't be exchanged.");
        if (tavern is { PassActive: true, FreeRerollsLeftCount: > 0 }) tavern.FreeRerollsLeftCount--;
        else purse.Pay(player, Config.RerollPrice);
        TavernGuests.Come(player, tavern, place, guests.ChooseMission(tavern));
        TavernGuests.Leave(player, tavern, tavern.Missions[place + 1]);
    }

    /// <summary>Enough missions make the tavern larger, and it counts anew.</summary>
    void Count(DragonsTavern tavern)
    {
        var needed = guests.LevelOf(tavern.AdventureLevel).MissionsToLevelUp;
        if (++tavern.CompletedMissionsCount < needed || needed <= 0) return;
        (tavern.AdventureLevel, tavern.CompletedMissionsCount) = (tavern.AdventureLevel + 1, 0);
        tavern.MissionsSlots = guests.LevelOf(tavern.AdventureLevel).MissionsSlots;
    }

    IEnumerable<RewardItem> PrizesOf(TavernMission mission, bool pass)
    {
        var (config, bonus) = (ConfigOf(mission), mission.BonusPrizesRequirementsFulfilled);
        RewardItem[] all = [config.BasePrize, .. bonus ? [config.BaseBonusPrize] : (RewardItem[])[],
            .. pass ? [config.PassPrize] : (RewardItem[])[], .. pass && bonus ? [config.BonusPassPrize] : (RewardItem[])[]];
        return all.Where(prize => !string.IsNullOrEmpty(prize.Name));
    }

    /// <summary>Some may be gone for good meanwhile.</summary>
    static void SetAway(PlayerRequest player, IEnumerable<int> heroesIds, bool away)
    {
        foreach (var id in heroesIds.Where(player.State.HeroCollection.ContainsKey))
        {
            var hero = player.ChangeItem(s => s.HeroCollection, id);
            var others = hero.LockedBy.Where(feature => feature != CapturingFeature.TAVERN_MISSION);
            hero.LockedBy = [.. away ? others.Append(CapturingFeature.TAVERN_MISSION) : others];
        }
    }

    static TavernMission FindActive(DragonsTavern tavern, string id) =>
        tavern.Missions.Find(mission => mission.Id == id && mission.Active) ?? throw new RequestRefused(ServerError.NOT_FOUND, "Nobody is on such a mission.");

    DragonsTavernMissionConfig ConfigOf(TavernMission mission) => world.Config.DragonsTavernMissionsConfig.GetConfig(mission.Id)!;

    static void Require(bool condition, string otherwise)
    {
        if (!condition) throw new RequestRefused(ServerError.NOT_ALLOWED, otherwise);
    }
}

sealed class TavernRenewal(TavernKeeper keeper) : Renewal
{
    public override void Renew(PlayerRequest player) => keeper.Renew(player);
}
